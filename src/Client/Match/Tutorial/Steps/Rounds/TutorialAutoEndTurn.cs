/*
 * Deactivates the current tool, then ends the local player's turn without waiting for him.
 */
namespace EmberAndOath.Client;

public sealed class TutorialAutoEndTurn : TutorialNode
{
    protected override void Act()
    {
        Match.Tools.Activate(null);
        Match.PlayAction(new EndTurnAction(Player.UserId, false));
    }
}
