/*
 * Resolves the target player's id for cards aimed at a player, so that subclasses work with a
 * Player instead of an id. Both sealed overrides look the target up and pass it to the abstract
 * overload of the same name, which holds the card's own rule or effect.
 */
namespace EmberAndOath.Rules;

/// <summary>A card played against another player.</summary>
public abstract class PlayerCardAction(PlayerActionType type, long userId, long targetPlayerId, int cardId)
    : CardAction(type, userId, cardId)
{
    public long targetPlayerId = targetPlayerId;

    public Player? GetTarget(Game game) => game.GetPlayerWithId(targetPlayerId);

    protected sealed override string? WhyInvalid(Game game, Player player, Card card) =>
        GetTarget(game) is { } target ? WhyInvalid(game, player, card, target) : "target not in the match";

    /// <summary>
    /// Relies on validation having found the target; there is no null check here.
    /// </summary>
    protected sealed override void Play(Game game, Player player, Card card) => Play(game, player, card, GetTarget(game)!);

    protected abstract string? WhyInvalid(Game game, Player player, Card card, Player target);

    protected abstract void Play(Game game, Player player, Card card, Player target);
}
