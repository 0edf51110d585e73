/*
 * Lists clans by two flags, which go to the server and also choose the empty list's symbol and
 * whether opening marks invitations as seen. Set them before Connect runs, because the symbol is
 * chosen only there.
 */
namespace EmberAndOath.Client;

/// <summary>The clans that the player has asked to join, or those that have invited the player.</summary>
public sealed class SimpleClanListViewController() : ClanListPage<SimpleClanListView>(view => view.BuildPage(LocKey.NO_DATA))
{
    public bool requests, invitations;

    public override void Open()
    {
        if (invitations)
            MarkInvitationsAsSeen();
        base.Open();
    }

    public override void LoadClans() => CallServer(call =>
        ClanService.GetClans(requests, invitations, "", null, null, hideFull: false, limit: 0, skip: 0, (result, clans, pending) =>
        {
            if (call.Succeeded(result) && call.IsWanted)
                view.ShowEntries(clans!, pending!);
        }));

    protected override void Connect()
    {
        base.Connect();
        // Replaces the symbol that BuildPage has set, so the layout must be built first.
        view.clanListPool.EmptySymbol = invitations ? "Message" : "Orders";
    }

    /// <summary>
    /// Keeps one flag for each invitation under its request id, and saves once after the loop.
    /// </summary>
    private static void MarkInvitationsAsSeen()
    {
        foreach (UserClanRequest request in InformationController.Instance.UserInfo.userClanRequests)
        {
            if (request.type == ClanRequestType.INVITATION)
                PersistentData.SetBool(Variables.CLAN_INVITATION_SEEN + request.id, true);
        }

        PersistentData.Save();
        ClanScreen.ClearInvitationAlerts();
    }
}
