/*
 * Joins the clan page to the records and the server. Open and ShowRecords push the clan's current
 * state into the view, and Connect routes its buttons and row signals to the handlers here or to
 * Recruiting. What the player may see or do depends on the role: elders see requests, and admins
 * may change the clan. Leaving goes through a check, a question and then the server call.
 */
namespace EmberAndOath.Client;

/// <summary>The page of the player's own clan: its banner and facts, requests to join and invitations, the chat, changing and leaving it.</summary>
public sealed class ClanInfoViewController() : UIViewController<ClanInfoView>(ClanInfoLayout.Build)
{
    private static InformationController Records => InformationController.Instance;

    private Recruiting Recruiting => new(this);

    public override void Open()
    {
        base.Open();
        view.scrollRect.ScrollToStart();
        ShowRecords();
    }

    public void UpdateClan() => Screens.Get<UpdateClanViewController>().ShowUpdateClan(OwnClan.Info.clan, this);

    /// <summary>
    /// An only admin can't leave other members behind. With five members and one admin the player
    /// is told so; with a second admin, or as the last member, the player is asked to confirm.
    /// </summary>
    public void LeaveClan()
    {
        List<UserInfo> members = OwnClan.Info.members;
        bool isLastAdmin = OwnClan.May(ClanRole.ADMIN) && members.Count(member => member.userClan.role == ClanRole.ADMIN) == 1;
        if (isLastAdmin && members.Count > 1)
            AlertViewController.Instance.Tell(LocKey.LEAVE_CLAN_NOT_ENOUGH_ADMINS);
        else
            AlertViewController.Instance.Ask(LocKey.LEAVE_CLAN_CONFIRM, Leave);
    }

    /// <summary>
    /// Does nothing while there is no current menu.
    /// </summary>
    public void OpenChat() => MenuViewController.Current?.OpenChat(forceClanTab: true);

    public void ButtonClick_Settings()
    {
        var leave = new TooltipOption(LocKey.LEAVE_CLAN, "Exit", LeaveClan) { isFinal = true };
        // The options are built at each click, so a change of role counts the next time the menu
        // opens.
        TooltipViewController.Instance.Open(view.settingsButton.Rect,
            OwnClan.May(ClanRole.ADMIN) ? [new(LocKey.UPDATE_CLAN, "Edit", UpdateClan), leave] : [leave]);
    }

    protected override void ShowRecords()
    {
        // Without clan info, as after leaving, the view keeps what it showed last.
        if (Records.ClanInfo is { } clanInfo)
            view.UpdateUI(clanInfo, showsRequests: OwnClan.May(ClanRole.ELDER));
    }

    protected override void Connect()
    {
        view.chatButton.onClick += OpenChat;
        view.settingsButton.onClick += ButtonClick_Settings;
        // These pass on the player's id from the clicked row. The property makes a new Recruiting
        // at each use, so the three handlers share no state through it.
        view.OnAcceptJoinRequest += Recruiting.AcceptJoinRequest;
        view.OnRejectJoinRequest += Recruiting.RejectJoinRequest;
        view.OnCancelInvitation += Recruiting.CancelInvitation;
    }

    /// <summary>
    /// The local records are cleared only after the server has agreed, so a failed call leaves the
    /// player in the clan. The callback doesn't touch the view, so it needs no check that the page
    /// still exists.
    /// </summary>
    private void Leave() => CallServer(call => ClanService.LeaveClan(result =>
    {
        if (!call.Succeeded(result))
            return;

        Records.UserInfo.userClan.clanId.Value = null;
        Records.SetClanInfo(null);
    }));
}
