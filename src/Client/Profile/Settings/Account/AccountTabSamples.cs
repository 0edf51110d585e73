/*
 * Puts the account tab and the dialogs around it into fixed states on a test stage. Most samples
 * go through Open, which prepares the user, presents the settings and switches to the account tab,
 * or build on LinkPanel. Questions get empty answers, so confirming one changes no account.
 */
namespace EmberAndOath.Client;

internal static class AccountTabSamples
{
    [Sample]
    public static void Guest(TestStage stage) => Open(stage, null);

    /// <summary>
    /// A cancelled subscription that still runs for 80 days, so the tab shows its type, its state
    /// and the manage button. The link button is switched on after Open, because the controller
    /// sets it while opening.
    /// </summary>
    [Sample]
    public static void Subscriber(TestStage stage) => Open(stage, user =>
    {
        user.discordUserId = "1";
        user.economyInfo.vipSubscriptionActive.Value = true;
        user.economyInfo.vipSubscriptionInfo = new() { expirationDate = ServerClock.Now + 80 * ServerClock.DAY, cancelled = true };
        user.economyInfo.vipSubscriptionInfo.productType.Value = StoreProductType.VIP_SUBSCRIPTION_3;
    }).linkButton.Active = true;

    [Sample]
    public static void LinkPanel(TestStage stage)
    {
        // Google Play is the login given to this user, which UnlinkingTheLastLogin relies on.
        MenuViewController menu = stage.OpenMenu(arrange: user => user.accountInfo.googlePlayId = "1");
        // Replaces the buttons before the panel is opened.
        Screens.Get<LinkAccountViewController>().Buttons = _ =>
        [
            Button(SocialPlatform.FACEBOOK, LocKey.SIGN_IN_FACEBOOK, "Friends"),
            Button(SocialPlatform.GOOGLE_PLAY, LocKey.SIGN_IN_GOOGLE_PLAY, "Gamepad"),
        ];
        menu.OpenLinkPanel(LinkMode.LINK_ACCOUNT);

        LinkAccountButton Button(SocialPlatform platform, LocKey name, string symbol) =>
            new() { platform = platform, containerViewController = menu, Provider = name, Symbol = symbol };
    }

    [Sample]
    public static void UnlinkingTheLastLogin(TestStage stage)
    {
        LinkPanel(stage);
        LinkWay.AskToUnlink(InformationController.Instance.UserInfo.accountInfo, LocKey.SIGN_IN_GOOGLE_PLAY, () => { });
    }

    [Sample]
    public static void LoggingOut(TestStage stage)
    {
        Open(stage, null);
        AlertViewController.Instance.Ask(LocKey.SIGN_OUT_CONFIRM, () => { });
    }

    [Sample]
    public static void LinkByEmail(TestStage stage) => stage.OpenMenu().Present<LinkXsollaViewController>();

    /// <summary>
    /// The arrange action goes to OpenMenu, so the user is ready before the tab reads him.
    /// </summary>
    private static SettingsAccountView Open(TestStage stage, Action<UserInfo>? arrange)
    {
        stage.OpenMenu(arrange: arrange).Present<SettingsViewController>();
        Screens.Get<SettingsViewController>().tabBarController.Open((int)SettingsTab.ACCOUNT);
        stage.StepSeconds(1);
        return Scenes.FindFirst<SettingsAccountView>()!;
    }
}
