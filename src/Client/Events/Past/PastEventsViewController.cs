/*
 * Fills the list from the loaded game data each time the tab opens, and turns the signals of its
 * rows into modals with this controller as parent. Rewards and leaderboards open at once, whereas
 * a bracket needs its matches from the server first. Connect attaches the handlers to each row the
 * list reports as new.
 */
namespace EmberAndOath.Client;

/// <summary>The tab of the past events, with buttons for their rewards, leaderboards and brackets.</summary>
public sealed class PastEventsViewController() : UIViewController<PastEventsView>(PastEventsView.Build)
{
    public override void Open()
    {
        base.Open();
        view.UpdateUI(InformationController.Instance.GameData.gameEventsMap.Values);
    }

    /// <summary>Hides the buttons of rewards that the player has claimed in the modal.</summary>
    public override void OnModalClosed(UIModalViewController modalViewController)
    {
        base.OnModalClosed(modalViewController);
        // Touches just the buttons, so the list isn't rebuilt and doesn't jump back to its start.
        view.events.Items.ForEach(row => row.UpdateRewardsButton());
    }

    public void ShowRewards(GameEvent gameEvent, int serie)
    {
        // Without an entry the player has no rewards in this serie, and nothing opens.
        if (gameEvent.EntryIn(serie) is { } entry)
            Screens.Get<GameEventRewardsViewController>().ShowUserGameEvent(entry, this);
    }

    public void ShowLeaderboard(GameEvent gameEvent, int serie, int phase, int group) =>
        Screens.Get<GameEventLeaderboardViewController>().Show(gameEvent, serie, phase, group, this);

    public void ShowBracket(GameEvent gameEvent, int serie) =>
        CallServer(call => GameEventModule.GetGameEventEliminationMatches(gameEvent.type, serie, (result, matches) =>
        {
            // The answer arrives later, so the bracket opens only if the call is still wanted by
            // then.
            if (call.Succeeded(result) && call.IsWanted)
                Screens.Get<BracketViewController>().Show(gameEvent, serie, matches, this);
        }));

    protected override void Connect() => view.events.OnNewItem += row =>
    {
        row.OnShowRewards += ShowRewards;
        row.OnShowLeaderboard += ShowLeaderboard;
        row.OnShowBracket += ShowBracket;
    };
}
