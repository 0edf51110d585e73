namespace EmberAndOath.Client;

/// <summary>Says who keeps the round from being played, and how long the server will still wait for them.</summary>
public sealed class WaitingForPlayersViewController() : UIModalViewController<WaitingForPlayersView>(WaitingForPlayersView.Build)
{
    private OnlineMatch? online;

    public void Show(GameViewController match, OnlineMatch mode)
    {
        online = mode;
        match.PresentOverAll(this);
        view.playerPool.Set(match.Game.GetPlayersAlive().Where(player => !match.Plans.HasEndedTurn(player.UserId)));
    }

    /// <summary>It ends with the waiting.</summary>
    public override void HandleNavigationBack() { }

    protected override void Update()
    {
        if (!IsOpen() || online?.MatchPingStates is not { } states)
            return;

        foreach (WaitingForPlayerItem item in view.playerPool.GetItems())
            item.UpdateUI(states);
    }
}
