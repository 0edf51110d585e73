/*
 * Connects the account tab's buttons with the services behind them. Open and ShowRecords fill the
 * view from the current user, and Connect ties each button to a method here. Requests to the
 * server run inside CallServer, and their answers come back in callbacks that end the call or
 * judge its result. Signing out and a successful deletion both finish in Leave.
 */
namespace EmberAndOath.Client;

/// <summary>The tab with the player's id and subscription, in which he can link his account, sign out and delete the account.</summary>
public sealed class SettingsAccountViewController() : UIViewController<SettingsAccountView>(SettingsAccountLayout.Build)
{
    /// <summary>
    /// Looked up at each use, so a replaced UserInfo is never kept here.
    /// </summary>
    private static UserInfo User => InformationController.Instance.UserInfo;
    private static string ShortId => Constants.userIdHash.EncodeLong(User.accountInfo.userId);
    private static AlertViewController Alert => AlertViewController.Instance;

    public static void AccountSignOut() => SigningOut.Run();

    public override void Open()
    {
        base.Open();
        ShowRecords();
        view.discordCodeField.Text = "";
        // Linking takes place in the menu's panel, so it needs a current menu as well as a way to
        // link.
        view.linkButton.Active = MenuViewController.Current != null && LinkMenuArea.HasAnyWay;
    }

    /// <summary>
    /// The copied id starts with "#", which the label doesn't show.
    /// </summary>
    public void CopyUserId() => Sharing.Copy("#" + ShortId);

    public void ButtonClick_ManageSubscription() => SubscriptionTerms.Manage(User.economyInfo.vipSubscriptionInfo, this);

    public void LinkAccount() => MenuViewController.Current?.OpenLinkPanel(LinkMode.LINK_ACCOUNT);

    public void SignOut() => Alert.Ask(LocKey.SIGN_OUT_CONFIRM, Leave);

    /// <summary>
    /// A clan member is only told to leave the clan first. Others must confirm twice before the
    /// request is sent.
    /// </summary>
    public void DeleteAccount()
    {
        if (!string.IsNullOrEmpty(User.userClan.clanId.Value))
            Alert.Tell(LocKey.DELETE_ACCOUNT_LEAVE_CLAN);
        else
            Alert.Ask(LocKey.DELETE_ACCOUNT_CONFIRM, () => Alert.Ask(LocKey.DELETE_ACCOUNT_CONFIRM_BIS, RemoveAccount));
    }

    public void LinkDiscord(string code) => CallServer(call => DiscordService.LinkWithDiscord(code,
        (result, discordUserId) => OnDiscordAnswer(call, result, discordUserId)));

    public void UnlinkDiscord() =>
        CallServer(call => DiscordService.UnlinkDiscord(result => OnDiscordAnswer(call, result, null)));

    protected override void ShowRecords() => view.Show(User, ShortId);

    protected override void Connect()
    {
        view.copyButton.onClick += CopyUserId;
        view.manageButton.onClick += ButtonClick_ManageSubscription;
        view.linkButton.onClick += LinkAccount;
        view.signOutButton.onClick += SignOut;
        view.deleteButton.onClick += DeleteAccount;
        view.discordCodeField.onSubmit += LinkDiscord;
        view.unlinkDiscordButton.onClick += UnlinkDiscord;
    }

    private void RemoveAccount() => CallServer(call => AuthService.RemoveAccount(result =>
    {
        if (call.Succeeded(result))
            Leave();
        else if (result == AuthServiceResult.CONNECTION_FAILED)
            WebSocketManager.Instance.Disconnect();   // if the account is gone, the server refuses the next link, and the game starts anew
    }));

    /// <summary>
    /// Signing out comes first and may destroy this controller, so the settings are closed only if
    /// it still exists.
    /// </summary>
    private void Leave()
    {
        AccountSignOut();
        if (!IsDestroyed)
            Screens.Get<SettingsViewController>().Close();
    }

    /// <summary>
    /// Answers both linking and unlinking, which passes null and so clears the id. After a failure
    /// the typed code stays, so that it can be corrected.
    /// </summary>
    private void OnDiscordAnswer(ServerCall call, DiscordServiceResult result, string? discordUserId)
    {
        call.End();
        if (result != DiscordServiceResult.SUCESS)
        {
            ToastViewController.Instance.Show(result.GetLocKey());
            return;
        }
        InformationController.SignedInUser?.discordUserId = discordUserId;
        view.discordCodeField.Text = "";
    }
}
