/*
 * Moves players into clans along three ways that all end in Admit: an open clan takes them
 * directly, a request waits for an officer, and an invitation waits for the player. File puts a
 * request or an invitation into the player's own record, and Pending finds it again by clan.
 * Made-up players and commanders answer by themselves through AdmitInAMoment, which runs later and
 * therefore checks again. Membership itself is written by Clans.Enrol, which also clears the
 * player's record of requests, and the event goes to ClanChronicles.
 */
namespace EmberAndOath.Server;

/// <summary>Joining a clan: directly, by a request or by an invitation. Requests and invitations are kept in the player's record.</summary>
public sealed class ClanAdmissions : Area
{
    private const int FIRST_INVITATIONS = 2;

    private Clans Clans => Get<Clans>();

    /// <summary>Gives the veteran's clan three requests and an invitation.</summary>
    public override void SeedAccount(User user, Account account)
    {
        if (account != Account.VETERAN)
            return;

        // The four strongest players without a clan are used: numbers 0 to 2 ask to join, and
        // number 3 is invited by the veteran.
        IEnumerable<User> free = World.MadeUpUsers.Where(other => other.ClanId == null).OrderByDescending(other => other.Stats.points);
        foreach ((int number, User other) in free.Take(4).Index())
            File(other, Clans.Of(user), number < 3 ? ClanRequestType.REQUEST : ClanRequestType.INVITATION, user);
    }

    /// <summary>A user without a clan who has left the lowest league is invited by some clans, once.</summary>
    public override void Refresh(User user)
    {
        // League 0 is the lowest. A player who is in a clan now is passed over without setting the
        // flag, so the invitations can still come after leaving it.
        if (user.ClanId != null || user.Stats.league == 0 || user.Part<ClanCourtship>().hasBegun)
            return;

        // Set before the search, so the invitations are not tried again even if no clan qualifies
        // this time.
        user.Part<ClanCourtship>().hasBegun = true;
        // A made-up commander is needed as the inviter. The join type is not looked at, so a
        // closed clan can invite too.
        IEnumerable<Clan> open = World.clans.Values.Where(clan => MadeUpCommanderOf(clan) != null && !Clans.IsFull(clan));
        // Clans that already have something pending are skipped before Take, so they don't use up
        // one of the two places.
        foreach (Clan clan in open.Where(clan => Pending(user, clan.id) == null).Take(FIRST_INVITATIONS))
            File(user, clan, ClanRequestType.INVITATION, MadeUpCommanderOf(clan));
    }

    [Handles("/api/clan/joinClan")]
    private Reply Join(User user, string clanId)
    {
        Clan clan = Clans.Find(clanId);
        Require(user.ClanId == null, Result.YOU_ALREADY_HAVE_CLAN);
        // An invitation goes first because it overrides the join type and the required points.
        // Whether the clan is full is still checked, in Admit.
        if (Pending(user, clanId) is { type: ClanRequestType.INVITATION })
            return AcceptInvitation(user, clanId);

        Require(clan.joinType != ClanJoinType.CLOSED, Result.CLAN_CLOSED);
        Require(!Clans.IsFull(clan), Result.CLAN_FULL);
        Require(user.Stats.points >= clan.requiredPoints, Result.NOT_ENOUGH_POINTS);
        if (clan.joinType == ClanJoinType.OPEN)
        {
            Admit(user, clan, ClanLogType.USER_JOINED, by: null);
            return Greet(user, clan);
        }

        // Neither open nor closed: the player has to ask. Asking twice gives back the first
        // request instead of adding another.
        UserClanRequest request = File(user, clan, ClanRequestType.REQUEST, null);
        // With a real player among the commanders nothing is scheduled, and the request waits
        // until an officer decides.
        if (MadeUpCommanderOf(clan) is { } commander)
            AdmitInAMoment(user, request, ClanLogType.USER_JOINED, commander);
        return Reply.Packed(new { joined = false });
    }

    [Handles("/api/clan/acceptClanInvitation")]
    private Reply AcceptInvitation(User user, string clanId)
    {
        Clan clan = Clans.Find(clanId);
        Require(user.ClanId == null, Result.YOU_ALREADY_HAVE_CLAN);
        Require(Pending(user, clanId) is { type: ClanRequestType.INVITATION });
        // Read before Admit. The inviter is used for the log entry alone.
        User? inviter = World.FindUser(user.Part<ClanCourtship>().inviters.GetValueOrDefault(clanId));
        Admit(user, clan, ClanLogType.USER_JOINED_BY_INVITATION, inviter);
        return Greet(user, clan);
    }

    [Handles("/api/clan/cancelClanJoinRequest")]
    private void CancelRequest(User user, string clanId) => Withdraw(user, clanId, ClanRequestType.REQUEST);

    [Handles("/api/clan/rejectClanInvitation")]
    private void RejectInvitation(User user, string clanId) => Withdraw(user, clanId, ClanRequestType.INVITATION);

    /// <summary>A user who has already asked to join becomes a member at once.</summary>
    [Handles("/api/clan/inviteUserToClan")]
    private Reply Invite(User user, long userId)
    {
        Clan clan = Clans.Of(user, ClanRole.ELDER);
        User guest = World.GetUser(userId);
        Require(guest.ClanId == null, Result.USER_ALREADY_HAS_CLAN);
        Require(!Clans.IsFull(clan), Result.CLAN_FULL);
        // Both sides want it, so the invitation becomes an acceptance. AcceptRequest repeats the
        // checks and tells the guest.
        if (Pending(guest, clan.id) is { type: ClanRequestType.REQUEST })
        {
            AcceptRequest(user, userId);
            return Reply.Plain(new { joined = true });
        }

        UserClanRequest request = File(guest, clan, ClanRequestType.INVITATION, user);
        Push.UserInfo(guest);
        // A made-up guest accepts after a moment. A real one has to answer the invitation.
        if (guest.isMadeUp)
            AdmitInAMoment(guest, request, ClanLogType.USER_JOINED_BY_INVITATION, user);
        return Reply.Plain(new { joined = false, request = Clans.Describe(request, guest) });
    }

    [Handles("/api/clan/acceptClanJoinRequest")]
    private Reply AcceptRequest(User user, long userId)
    {
        Clan clan = Clans.Of(user, ClanRole.ELDER);
        User guest = World.GetUser(userId);
        Require(guest.ClanId == null, Result.USER_ALREADY_HAS_CLAN);
        Require(Pending(guest, clan.id) is { type: ClanRequestType.REQUEST });
        Admit(guest, clan, ClanLogType.USER_JOINED, user);
        Push.UserInfo(guest);
        return Clans.DescribeToMember(clan);
    }

    [Handles("/api/clan/rejectClanJoinRequest")]
    private void RejectRequest(User user, long userId) => TurnAway(user, userId, ClanRequestType.REQUEST);

    [Handles("/api/clan/cancelClanInvitation")]
    private void CancelInvitation(User user, long userId) => TurnAway(user, userId, ClanRequestType.INVITATION);

    /// <summary>
    /// One entry per clan at most is expected here, of either type. File keeps to that by returning
    /// a known entry.
    /// </summary>
    private static UserClanRequest? Pending(User user, string clanId) => user.info.userClanRequests.Find(request => request.clanId == clanId);

    // The other side may have withdrawn it meanwhile, which is no error.
    private static void Withdraw(User user, string clanId, ClanRequestType type) =>
        user.info.userClanRequests.RemoveAll(request => request.clanId == clanId && request.type == type);

    /// <summary>
    /// Shared by rejecting a request and cancelling an invitation. The type matters: an officer who
    /// cancels an invitation leaves a request from the same player in place.
    /// </summary>
    private void TurnAway(User officer, long userId, ClanRequestType type)
    {
        Clan clan = Clans.Of(officer, ClanRole.ELDER);
        User guest = World.GetUser(userId);
        Withdraw(guest, clan.id, type);
        Push.UserInfo(guest);
    }

    /// <summary>
    /// Returns the entry that is already there, whatever its type, so the caller must not assume
    /// that the result has the type it asked for. An invitation needs a non-null inviter; a request
    /// may pass null.
    /// </summary>
    private UserClanRequest File(User user, Clan clan, ClanRequestType type, User? by)
    {
        if (Pending(user, clan.id) is { } known)
            return known;

        if (type == ClanRequestType.INVITATION)
            user.Part<ClanCourtship>().inviters[clan.id] = by!.Id;
        var request = new UserClanRequest { id = World.NextTextId(), userId = user.Id, clanId = clan.id, type = type, creationDate = Now };
        user.info.userClanRequests.Add(request);
        return request;
    }

    /// <summary>
    /// The last step of each way into a clan. It checks the space again but not whether the user
    /// already has a clan, so callers must have made sure of that. The check stands before Enrol,
    /// so a refusal changes nothing.
    /// </summary>
    private void Admit(User user, Clan clan, ClanLogType how, User? by)
    {
        Require(!Clans.IsFull(clan), Result.CLAN_FULL);
        Clans.Enrol(user, clan, ClanRole.MEMBER);
        Get<ClanChronicles>().Note(clan, how, user, by);
    }

    private void AdmitInAMoment(User user, UserClanRequest request, ClanLogType how, User by) => InAMoment(() =>
    {
        // The id is compared because a request may have been withdrawn and filed anew in the
        // meantime. If the user joined any clan, Enrol has cleared the list and Pending gives
        // null. The same goes for a disbanded clan, whose requests are removed, so Clans.Find is
        // not reached with a dead id.
        if (Pending(user, request.clanId)?.id != request.id || Clans.IsFull(Clans.Find(request.clanId)))
            return;

        Admit(user, Clans.Find(request.clanId), how, by);
        Push.UserInfo(user);
    });

    /// <summary>
    /// Call it after Admit, so that the user's record and the list of members already show the new
    /// membership.
    /// </summary>
    private Reply Greet(User user, Clan clan) => Reply.Packed(new
    {
        joined = true, userInfo = user.info, clanInfo = Clans.Describe(clan), memberPresences = Presences.Of(World.MembersOf(clan)),
    });

    /// <summary>Null if a real player is among the clan's commanders, who then has to decide.</summary>
    private User? MadeUpCommanderOf(Clan clan)
    {
        // TrueForAll also holds for an empty list, so a clan without commanders gives null through
        // FirstOrDefault.
        List<User> commanders = [.. World.MembersOf(clan).Where(member => member.info.userClan.role == ClanRole.ADMIN)];
        return commanders.TrueForAll(commander => commander.isMadeUp) ? commanders.FirstOrDefault() : null;
    }

    /// <summary>
    /// Kept with the player and not with the clan. An entry in inviters outlives its invitation and
    /// is overwritten by the next one from that clan.
    /// </summary>
    private sealed class ClanCourtship
    {
        public bool hasBegun;

        /// <summary>Who invited the player, by clan.</summary>
        public Dictionary<string, long> inviters = [];
    }
}
