/*
 * Moves troops from a territory that the player owns to one where the player may send them, after
 * checking owner, stock, destination and amount in that order.
 */
using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>Flies troops to any territory of the team, even from under a blockade or without a general.</summary>
public sealed class AirTransportAction(long userId, int fromNationId, int toNationId, int troops, int cardId)
    : RouteCardAction(PlayerActionType.AIR_TRANSPORT_ACTION, userId, fromNationId, toNationId, cardId)
{
    public int troops = troops;

    [JsonIgnore] public TransferOutcome? TransferOutcome;

    public AirTransportAction() : this(0, 0, 0, 0, 0) { }

    protected override string? WhyInvalid(Game game, Player player, Card card, Nation from, Nation to) =>
        from.Owner != player ? "fromNation not owned by player"
        : from.Troops < 2 ? "not enough troops in fromNation"
        : !player.CanTransferTroopsTo(to) ? "toNation owner not in the same team as player"
        : troops < 1 ? "fewer than 1 troop"
        : null;

    /// <summary>
    /// At least one troop stays behind: a request for 10 from a territory with 6 moves Math.Min(10,
    /// 5) = 5.
    /// </summary>
    protected override void Play(Game game, Player player, Card card, Nation from, Nation to) =>
        TransferOutcome = game.DoTransfer(player, from, to, Math.Min(troops, from.Troops - 1));
}
