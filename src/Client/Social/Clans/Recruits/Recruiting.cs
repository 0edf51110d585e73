/*
 * Runs the four steps between the clan and a candidate: accept, reject, invite and cancel. Each
 * asks first, then starts a server call on behalf of the screen. A success updates the own clan's
 * records, even if the call is no longer wanted; Report then passes the new state to the optional
 * callback only if it still is.
 */
namespace EmberAndOath.Client;

/// <summary>Invites players to the clan, and answers their requests to join. Each step asks for confirmation first.</summary>
/// <param name="changed">Called with the player's id, the request or invitation that is pending, and whether the player is a member now.</param>
public sealed class Recruiting(UIViewController screen, Action<long, ClanRequestType?, bool>? changed = null)
{
    public void AcceptJoinRequest(long userId) => AskIfThereIsRoom(LocKey.ACCEPT_REQUEST_CONFIRM, call =>
        ClanService.AcceptClanJoinRequest(userId, (result, clanJson, presences) =>
        {
            if (!call.Succeeded(result))
                return;

            OwnClan.Store(clanJson, presences);
            Report(call, userId, null, isMember: true);
        }));

    public void Invite(long userId) => AskIfThereIsRoom(LocKey.INVITE_CONFIRM, call =>
        ClanService.InviteUserToClan(userId, (result, joined, invitation) =>
        {
            if (!call.Succeeded(result))
                return;

            // Only a pending invitation is recorded. Without one, null is reported together with
            // the server's answer whether the player has joined.
            if (invitation is not null)
                OwnClan.Info.requests.Add(invitation);
            Report(call, userId, invitation?.type, joined);
        }));

    public void RejectJoinRequest(long userId) => Ask(LocKey.REJECT_REQUEST_CONFIRM, call =>
        ClanService.RejectClanJoinRequest(userId, result => Forget(call, result, userId, ClanRequestType.REQUEST)));

    public void CancelInvitation(long userId) => Ask(LocKey.CANCEL_INVITATION_CONFIRM, call =>
        ClanService.CancelClanInvitation(userId, result => Forget(call, result, userId, ClanRequestType.INVITATION)));

    /// <summary>
    /// Steps that can add a member go through here: a full clan gets a message instead of the
    /// question, and no call starts.
    /// </summary>
    private void AskIfThereIsRoom(LocKey question, Action<ServerCall> request)
    {
        if (OwnClan.Info.clan.IsFull)
            AlertViewController.Instance.Tell(LocKey.CLAN_FULL);
        else
            Ask(question, request);
    }

    private void Ask(LocKey question, Action<ServerCall> request) =>
        AlertViewController.Instance.Ask(question, () => ServerCall.Start(screen, request));

    private void Forget(ServerCall call, ClanServiceResult result, long userId, ClanRequestType type)
    {
        if (!call.Succeeded(result))
            return;

        // Both id and type must match, so rejecting a request leaves an invitation to the same
        // player in place.
        OwnClan.Info.requests.RemoveAll(request => request.userId == userId && request.type == type);
        Report(call, userId, null, isMember: false);
    }

    private void Report(ServerCall call, long userId, ClanRequestType? pending, bool isMember)
    {
        if (call.IsWanted)
            changed?.Invoke(userId, pending, isMember);
    }
}
