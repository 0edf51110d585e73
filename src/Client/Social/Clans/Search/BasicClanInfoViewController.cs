namespace EmberAndOath.Client;

/// <summary>The card of any clan, as it was fetched. Whoever opened it reads what came of it when it has closed.</summary>
public sealed class BasicClanInfoViewController() : UIModalViewController<BasicClanInfoView>(BasicClanInfoLayout.Build)
{
    public ClanInfo ClanInfo { get; private set; } = null!;

    /// <summary>Whether the player has asked to join this clan, or was invited by it.</summary>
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
        // A member's profile lies over the card, and leads to it again. Whoever opened it first must hear that it has closed.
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
