namespace EmberAndOath.Client;

/// <summary>
/// The card of any clan, with its members. A list that has opened the card reads <see cref="UserRequestType"/> when it has closed.
/// </summary>
public sealed class BasicClanInfoViewController() : UIModalViewController<BasicClanInfoView>(BasicClanInfoLayout.Build)
{
    public ClanInfo ClanInfo { get; private set; } = null!;

    /// <summary>The player's request to join this clan, or the clan's invitation; null without either.</summary>
    public ClanRequestType? UserRequestType { get; private set; }

    private static UserInfo User => InformationController.Instance.UserInfo;

    public void FetchAndShow(string clanId, UIViewController parent) => ServerCall.Start(parent, call =>
        ClanService.GetClan(clanId, (result, clanInfo) =>
        {
            if (call.Succeeded(result) && call.IsWanted)
                ShowClan(clanInfo!, parent);
        }));

    public void ShowClan(ClanInfo clanInfo, UIViewController parent)
    {
        // The card can be opened again from a member's profile. Closing the card first notifies the screen that had opened it.
        if (IsOpen())
        {
            Close(() => ShowClan(clanInfo, parent));
            return;
        }

        ClanInfo = clanInfo;
        UserRequestType = clanInfo.requests.Find(request => request.userId == User.accountInfo.userId)?.type;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.sheet.ScrollToStart();
        ShowRecords();
    }

    public void OpenChat() => MenuViewController.Current?.OpenChat(forceClanTab: true);

    protected override void ShowRecords() =>
        view.UpdateUI(ClanInfo, UserRequestType, isOwn: User.userClan.clanId.Value == ClanInfo.clan.id);

    protected override void Connect()
    {
        new ClanJoining(this, joined: null, SetUserRequestType) { AlreadyInClan = LocKey.YOU_ALREADY_HAVE_A_CLAN }.Connect(view.actions);
        view.chatButtonGo.onClick += OpenChat;
    }

    private void SetUserRequestType(Clan clan, ClanRequestType? userRequestType) => UserRequestType = userRequestType;
}
