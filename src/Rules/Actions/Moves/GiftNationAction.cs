/*
 * Gives one of the player's territories to a teammate by changing its owner and the holdings of
 * both players, at the cost of one of the player's available transfers.
 */
namespace EmberAndOath.Rules;

/// <summary>Hands a territory to a living teammate, with everything that stands on it. Once a round.</summary>
public sealed class GiftNationAction(long userId, int targetNationId, long targetPlayerId)
    : PlayerAction(PlayerActionType.GIFT_NATION_ACTION, userId)
{
    public int targetNationId = targetNationId;
    public long targetPlayerId = targetPlayerId;

    public GiftNationAction() : this(0, 0, 0) { }

    protected override IEnumerable<int> NationIds => [targetNationId];

    public Nation GetTarget(Game game) => game.Map.GetNationWithId(targetNationId);

    public Player? GetTargetPlayer(Game game) => game.GetPlayerWithId(targetPlayerId);

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        Player receiver = GetTargetPlayer(game)!;
        // The new owner is entered first, so the territory already belongs to the receiver when
        // LoseNation runs for the player.
        GetTarget(game).Owner = receiver;
        receiver.AddNationOwned(targetNationId);
        player.TerritoryTransfersAvailable--;
        player.LoseNation(targetNationId);
    }

    protected override string? WhyInvalid(Game game, Player player)
    {
        Player? receiver = GetTargetPlayer(game);
        // An unknown player id gives null, which differs from the player's team, so the next check
        // can read receiver without a null test.
        return GetTarget(game).Owner != player ? "target not owned by player"
            : receiver?.TeamId != player.TeamId ? "target player not in the same team as player"
            : receiver.Lost ? "target player already lost"
            : player.TerritoryTransfersAvailable <= 0 ? "no transfer left"
            : null;
    }
}
