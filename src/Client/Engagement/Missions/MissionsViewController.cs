/*
 * Opens the missions window on its tabs, the mission list first and the challenge second. Connect
 * creates the tab controller that Open relies on, so it has to run before Open.
 */
namespace EmberAndOath.Client;

/// <summary>Shows the player's missions under one tab, and the challenge under the other.</summary>
public sealed class MissionsViewController() : UIModalViewController<MissionsView>(MissionsView.Build)
{
    private const string COUNTRY_WITHOUT_CHALLENGE = "RU";

    public UITabBarController tabBarController = null!;

    public override void Open()
    {
        base.Open();
        // The tabs are arranged before the tab controller opens one of them.
        view.ShowTabs(hasChallenges: InformationController.Instance.UserInfo.accountInfo.countryCode != COUNTRY_WITHOUT_CHALLENGE);
        tabBarController.Open();
    }

    protected override void Connect() =>
        tabBarController = AddTabs(view.tabs, view.room, new MissionListViewController(), new ChallengeListViewController());
}
