namespace EmberAndOath.Client;

/// <summary>What an officer does about players who aren't members yet. Each step is asked about first.</summary>
/// <param name="changed">Told how a player stands with the clan now: what is pending, and whether they are in.</param>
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

            if (invitation is not null)
                OwnClan.Info.requests.Add(invitation);
            Report(call, userId, invitation?.type, joined);
        }));

    public void RejectJoinRequest(long userId) => Ask(LocKey.REJECT_REQUEST_CONFIRM, call =>
        ClanService.RejectClanJoinRequest(userId, result => Forget(call, result, userId, ClanRequestType.REQUEST)));

    public void CancelInvitation(long userId) => Ask(LocKey.CANCEL_INVITATION_CONFIRM, call =>
        ClanService.CancelClanInvitation(userId, result => Forget(call, result, userId, ClanRequestType.INVITATION)));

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

        OwnClan.Info.requests.RemoveAll(request => request.userId == userId && request.type == type);
        Report(call, userId, null, isMember: false);
    }

    private void Report(ServerCall call, long userId, ClanRequestType? pending, bool isMember)
    {
        if (call.IsWanted)
            changed?.Invoke(userId, pending, isMember);
    }
}
