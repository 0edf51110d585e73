namespace EmberAndOath.Client;

/// <summary>A finished match, played again from its record.</summary>
public sealed class ReplayMatch(GameViewController match) : MatchMode(match)
{
    public override bool IsWatched => true;

    public ReplayViewController replayViewController { get; private set; } = null!;

    /// <summary>Deletes the stored link to a replay. Otherwise the menu would open that replay again.</summary>
    public static void ForgetLink()
    {
        if (!PersistentData.HasKey(Variables.REPLAY_ID))
            return;

        PersistentData.DeleteKey(Variables.REPLAY_ID);
        PersistentData.Save();
    }

    public override void Init()
    {
        ForgetLink();
        replayViewController = SceneObject.Add(new ReplayViewController(Match));
        replayViewController.Initialize();
    }

    public override void OnLeaving() => PlayerLobbyModule.JoinNoMansLand();
}
