namespace EmberAndOath.Client;

/// <summary>A lesson that is broken off later goes on from here.</summary>
public sealed class CheckPointNode : TutorialNode
{
    public int checkpointId;

    protected override void Act() =>
        new TutorialCheckpoint { gameState = Match.Game, turnActions = Match.GetCurrentTurnActions() ?? [], id = checkpointId }.Save();
}
