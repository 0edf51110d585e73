namespace EmberAndOath.Client;

public sealed class TutorialAutoEndTurn : TutorialNode
{
    protected override void Act()
    {
        Match.ActivatePlayerTool(null);
        Match.PlayAction(new EndTurnAction(Player.UserId, false));
    }
}
