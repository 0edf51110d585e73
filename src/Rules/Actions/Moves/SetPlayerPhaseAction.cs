namespace EmberAndOath.Rules;

/// <summary>Tells the other players what this player is doing.</summary>
public sealed class SetPlayerPhaseAction(long userId, PlayerPhase playerPhase)
    : PlayerAction(PlayerActionType.SET_PLAYER_PHASE_ACTION, userId)
{
    public PlayerPhase playerPhase = playerPhase;

    public SetPlayerPhaseAction() : this(0, PlayerPhase.NOTHING) { }

    public override void Execute(Game game) => GetActionOrigin(game)!.PlayerPhase = playerPhase;
}
