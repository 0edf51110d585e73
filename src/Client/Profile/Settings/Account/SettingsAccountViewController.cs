namespace EmberAndOath.Client;

/// <summary>The tab with the player's id and subscription, in which he can link his account, sign out and delete the account.</summary>
public sealed class SettingsAccountViewController() : UIViewController<SettingsAccountView>(SettingsAccountLayout.Build)
{
    private static UserInfo User => InformationController.Instance.UserInfo;
    private static string ShortId => Constants.userIdHash.EncodeLong(User.accountInfo.userId);
    private static AlertViewController Alert => AlertViewController.Instance;

    public static void AccountSignOut() => SigningOut.Run();

    public override void Open()
    {
        base.Open();
        ShowRecords();
        view.discordCodeField.Text = "";
        view.linkButton.Active = MenuViewController.Current != null && LinkMenuArea.HasAnyWay;
    }

    public void CopyUserId() => Sharing.Copy("#" + ShortId);

    public void ButtonClick_ManageSubscription() => SubscriptionTerms.Manage(User.economyInfo.vipSubscriptionInfo, this);

    public void LinkAccount() => MenuViewController.Current?.OpenLinkPanel(LinkMode.LINK_ACCOUNT);

    public void SignOut() => Alert.Ask(LocKey.SIGN_OUT_CONFIRM, Leave);

    public void DeleteAccount()
    {
        if (!string.IsNullOrEmpty(User.userClan.clanId.Value))
            Alert.Tell(LocKey.DELETE_ACCOUNT_LEAVE_CLAN);
        else
            Alert.Ask(LocKey.DELETE_ACCOUNT_CONFIRM, () => Alert.Ask(LocKey.DELETE_ACCOUNT_CONFIRM_BIS, RemoveAccount));
    }

    public void LinkDiscord(string code) => CallServer(call => DiscordService.LinkWithDiscord(code,
        (result, discordUserId) => OnDiscordAnswer(call, links: true, result, discordUserId)));

    public void UnlinkDiscord() =>
        CallServer(call => DiscordService.UnlinkDiscord(result => OnDiscordAnswer(call, links: false, result, null)));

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

    private void RemoveAccount() => AuthService.RemoveAccount(result =>
    {
        if (result == AuthServiceResult.SUCCESS)
            Leave();
        else
            Alert.Tell(result.GetLocKey());
    });

    private void Leave()
    {
        AccountSignOut();
        if (!IsDestroyed)
            Screens.Get<SettingsViewController>().Close();
    }

    private void OnDiscordAnswer(ServerCall call, bool links, DiscordServiceResult result, string? discordUserId)
    {
        if (result == DiscordServiceResult.CONNECTION_FAILED)
        {
            call.FetchRecord(() =>
            {
                bool isLinked = !string.IsNullOrEmpty(User.discordUserId);
                ShowDiscord(isLinked == links ? DiscordServiceResult.SUCESS : result, User.discordUserId);
            });
            return;
        }

        call.End();
        ShowDiscord(result, discordUserId);
    }

    private void ShowDiscord(DiscordServiceResult result, string? discordUserId)
    {
        if (result != DiscordServiceResult.SUCESS)
        {
            ToastViewController.Instance.Show(result.GetLocKey());
            return;
        }
        InformationController.SignedInUser?.discordUserId = discordUserId;
        view.discordCodeField.Text = "";
    }
}
