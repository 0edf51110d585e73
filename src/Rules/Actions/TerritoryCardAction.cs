/*
 * Resolves the stored territory id to its Nation for both steps of a card, validation and play,
 * and hands it to the overloads that subclasses fill in.
 */
namespace EmberAndOath.Rules;

/// <summary>A card played on one territory.</summary>
public abstract class TerritoryCardAction(PlayerActionType type, long userId, int targetNationId, int cardId)
    : CardAction(type, userId, cardId)
{
    /// <summary>
    /// The initializer reads the constructor parameter; in the members below, the name means this
    /// field.
    /// </summary>
    public int targetNationId = targetNationId;

    protected override IEnumerable<int> NationIds => [targetNationId];

    public Nation GetTarget(Game game) => game.Map.GetNationWithId(targetNationId);

    protected sealed override string? WhyInvalid(Game game, Player player, Card card) =>
        WhyInvalid(game, player, card, GetTarget(game));

    protected sealed override void Play(Game game, Player player, Card card) => Play(game, player, card, GetTarget(game));

    protected abstract string? WhyInvalid(Game game, Player player, Card card, Nation target);

    protected abstract void Play(Game game, Player player, Card card, Nation target);
}
