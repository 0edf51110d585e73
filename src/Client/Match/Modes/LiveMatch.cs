namespace EmberAndOath.Client;

/// <summary>Another player's match, watched while it is played.</summary>
public sealed class LiveMatch(GameViewController match) : ServerMatch(match)
{
    private MatchNotice liveStatusGo = null!;

    public override bool IsWatched => true;

    /// <summary>
    /// False while the players are still watching the last round, whose result a new spectator already has. He waits until they plan again.
    /// </summary>
    public bool LiveSynchronized { get; private set; }

    private static string Channel => $"spectatorChat_{MatchId}";

    public override void Init()
    {
        base.Init();
        liveStatusGo = MatchNotice.Build(Match.modePanels.SceneObject, Place.At(Spot.BOTTOM, 0, 320), isBusy: true);
        JoinSpectators();
    }

    // The subscriptions ended with the lost connection.
    public override void OnResynced(bool showMessage)
    {
        base.OnResynced(showMessage);
        JoinSpectators();
    }

    public override void OnLeaving()
    {
        base.OnLeaving();
        PubSubModule.Unsubscribe(Channel);
    }

    protected override void OnSpectatorsUpdated(bool simulating)
    {
        if (LiveSynchronized)
            return;

        if (simulating)
        {
            liveStatusGo.Show(Localization.Say(LocKey.ROUND_X_SIMULATING, Game.AttackRoundNumber - 1));
            return;
        }

        LiveSynchronized = true;
        liveStatusGo.Hide(null);
        StartTimer();
    }

    protected override void ShowTimer()
    {
        if (LiveSynchronized)
            base.ShowTimer();
    }

    private static void JoinSpectators()
    {
        AccountInfo account = InformationController.Instance.UserInfo.accountInfo;
        PubSubModule.Subscribe(Channel);
        PlayerMatchModule.SetSpectatorInfo(MatchId, account.userId, account.alias.Value ?? "");
    }
}
