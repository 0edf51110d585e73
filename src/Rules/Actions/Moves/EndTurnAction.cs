namespace EmberAndOath.Rules;

/// <summary>Ends a player's turn, and the round with the last of them.</summary>
public sealed class EndTurnAction(long userId, bool disconnected) : PlayerAction(PlayerActionType.END_TURN_ACTION, userId)
{
    /// <summary>Set by the server for a player who has left the match.</summary>
    public bool disconnected = disconnected;

    public EndTurnAction() : this(0, false) { }

    public override void Execute(Game game)
    {
        Player player = GetActionOrigin(game)!;
        if (HasLostCommandCenter(game, player))
            player.SetPlayerLost(LostReason.LOST_REASON_COMMAND_CENTER);
        if (disconnected)
            player.SetPlayerLost(LostReason.LOST_REASON_DISCONNECT);

        player.PlayerPhase = PlayerPhase.NOTHING;
        game.EndGameCheck();
        game.EndTurn();
    }

    private static bool HasLostCommandCenter(Game game, Player player) =>
        game.gameSettings.withCommandCenter
        && game.RoundType is (RoundType.FIRST_ATTACK or RoundType.ATTACK)
        && player.CommandCenter is { } commandCenter
        && commandCenter.Owner != player;
}
