/*
 * Shows a clan's banner, facts and open requests with the widgets that ClanInfoLayout.Build has
 * assigned. UpdateUI can be called again whenever the records change, as it sets every part anew.
 */
namespace EmberAndOath.Client;

public sealed class ClanInfoView : View
{
    public ClanBanner banner = null!;
    public ClanFacts facts = null!;
    public ScrollList scrollRect = null!;
    public EmberButton chatButton = null!;
    public ChatBadge chatBadge = null!;
    public RoundButton settingsButton = null!;
    public Widget joinRequests = null!, invitations = null!, watermark = null!;
    public ObjectPool<JoinRequestItem, ClanRequestInfo> joinRequestPool = null!;
    public ObjectPool<InvitationItem, ClanRequestInfo> invitationPool = null!;

    /// <summary>Raised with the player's id.</summary>
    public Signal<long> OnAcceptJoinRequest = new(), OnRejectJoinRequest = new(), OnCancelInvitation = new();

    public void UpdateUI(ClanInfo clanInfo, bool showsRequests)
    {
        banner.Show(clanInfo.clan);
        facts.Show(clanInfo.clan);
        chatBadge.SetAlertKey(ChatSource.OfClan(clanInfo.clan.id).GetAlertKey());

        // Without the right to see requests the filter drops them all. The lookup is then empty,
        // which hides both sections and shows the watermark.
        ILookup<ClanRequestType, ClanRequestInfo> requests = clanInfo.requests.Where(_ => showsRequests).ToLookup(request => request.type);
        joinRequests.Active = requests.Contains(ClanRequestType.REQUEST);
        // A lookup gives an empty sequence for a missing key, so the pool is also cleared when the
        // last request has gone.
        joinRequestPool.Set(requests[ClanRequestType.REQUEST]);
        invitations.Active = requests.Contains(ClanRequestType.INVITATION);
        invitationPool.Set(requests[ClanRequestType.INVITATION]);
        // Counts the types present, not the requests: three requests to join and no invitation
        // give 1. Zero means that there are none at all.
        watermark.Active = requests.Count == 0;
    }
}
