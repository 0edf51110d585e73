namespace EmberAndOath.Client;

/// <summary>A finished match, played again from its record.</summary>
public sealed class ReplayMatch(GameViewController match) : MatchMode(match)
{
    public override bool IsWatched => true;

    public ReplayViewController replayViewController { get; private set; } = null!;

    public override void Init()
    {
        if (PersistentData.HasKey(Variables.REPLAY_ID))
        {
            PersistentData.DeleteKey(Variables.REPLAY_ID);
            PersistentData.Save();
        }

        replayViewController = SceneObject.Add(new ReplayViewController(Match));
        replayViewController.Initialize();
    }
}
