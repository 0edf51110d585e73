/*
 * Turns the two territory ids of a card into nations and hands them to the subclass. The sealed
 * overrides of WhyInvalid and Play do the lookup, and the abstract overloads with two more
 * parameters hold the card's rules and effect.
 */
namespace EmberAndOath.Rules;

/// <summary>A card that leads from one territory to another.</summary>
public abstract class RouteCardAction(PlayerActionType type, long userId, int fromNationId, int toNationId, int cardId)
    : CardAction(type, userId, cardId)
{
    public int fromNationId = fromNationId;
    public int toNationId = toNationId;

    /// <summary>
    /// PlayerAction.IsValid looks up both ids on the map before any rule runs, so WhyInvalid can
    /// rely on both nations existing.
    /// </summary>
    protected override IEnumerable<int> NationIds => [fromNationId, toNationId];

    public Nation GetFromNation(Game game) => game.Map.GetNationWithId(fromNationId);

    public Nation GetToNation(Game game) => game.Map.GetNationWithId(toNationId);

    protected sealed override string? WhyInvalid(Game game, Player player, Card card) =>
        WhyInvalid(game, player, card, GetFromNation(game), GetToNation(game));

    protected sealed override void Play(Game game, Player player, Card card) =>
        Play(game, player, card, GetFromNation(game), GetToNation(game));

    protected abstract string? WhyInvalid(Game game, Player player, Card card, Nation from, Nation to);

    protected abstract void Play(Game game, Player player, Card card, Nation from, Nation to);
}
