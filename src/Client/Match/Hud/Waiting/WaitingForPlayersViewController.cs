namespace EmberAndOath.Client;

/// <summary>Lists the players who haven't ended their turn yet, and how long the server still waits for each.</summary>
public sealed class WaitingForPlayersViewController() : UIModalViewController<WaitingForPlayersView>(WaitingForPlayersView.Build)
{
    private OnlineMatch? online;

    public void Show(GameViewController match, OnlineMatch mode)
    {
        online = mode;
        match.PresentOverAll(this);
        view.playerPool.Set(match.Game.GetPlayersAlive().Where(player => !match.Plans.HasEndedTurn(player.UserId)));
    }

    /// <summary>The player can't close it: the match does when the wait is over.</summary>
    public override void HandleNavigationBack() { }

    protected override void Update()
    {
        if (!IsOpen() || online?.MatchPingStates is not { } states)
            return;

        foreach (WaitingForPlayerItem item in view.playerPool.GetItems())
            item.UpdateUI(states);
    }
}
