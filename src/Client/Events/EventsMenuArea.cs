/*
 * Adds the events page, the leaderboards and the pop-up of waiting rewards to the menu.
 */
namespace EmberAndOath.Client;

public sealed class EventsMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.AddPage<GameEventViewController>(MenuTab.EVENTS);
        menu.screens.Add<LeaderboardViewController>(MenuScreen.LEADERBOARDS);
        menu.popUps.Add<GameEventRewardsViewController>(MenuPopUp.EVENT_REWARDS, rewards => rewards.ShouldShow(out _), ShowWaitingRewards);
    }

    private static void ShowWaitingRewards(GameEventRewardsViewController rewards, UIViewController parent)
    {
        // Asks again to get the entry, since the condition given to the menu discards it.
        if (rewards.ShouldShow(out UserGameEvent? entry))
            rewards.ShowUserGameEvent(entry, parent);
    }
}
