/*
 * Ends the turn of the player with the given id by playing an EndTurnAction.
 */
namespace EmberAndOath.Client;

public sealed class TutorialAiEndTurnNode : TutorialNode
{
    public int userId;

    protected override void Act() => Match.PlayAction(new EndTurnAction(userId, false));
}
