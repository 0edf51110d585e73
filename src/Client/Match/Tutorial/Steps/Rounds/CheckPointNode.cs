namespace EmberAndOath.Client;

/// <summary>Saves the match, so that a tutorial that is interrupted later continues from here.</summary>
public sealed class CheckPointNode : TutorialNode
{
    public int checkpointId;

    protected override void Act()
    {
        var checkpoint = new TutorialCheckpoint
        {
            gameState = Match.Game, turnActions = Match.GetCurrentTurnActions() ?? [], id = checkpointId,
        };
        checkpoint.Save();
    }
}
