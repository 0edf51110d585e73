/*
 * Shows the tile only while there are daily rewards, and marks it if they deserve a highlight.
 */
namespace EmberAndOath.Client;

public sealed class DailyRewardsButtonView() : HomeTile(LocKey.DAILY_REWARDS, "Calendar")
{
    public void UpdateUI()
    {
        Active = DailyRewardsViewController.HasDailyRewards();
        ShowReady(DailyRewardsViewController.ShouldHighlight());
    }
}
