/*
 * Owns the life of a clan from Create to Disband, and offers the other clan areas their common
 * checks: Of, Find and IsFull. Membership lives in each user's userClan, which Enrol and Dismiss
 * replace as a whole, followed by World.Recount for the clan. The handlers check first, then
 * change, then note the event in ClanChronicles. Describe builds the full view of a clan,
 * including the pending requests gathered from the records of all users.
 */
namespace EmberAndOath.Server;

/// <summary>Creates, changes and deletes clans, and manages the roles of their members.</summary>
public sealed class Clans : Area
{
    /// <summary>
    /// Colors are numbered from 1, so 25 is itself a valid color.
    /// </summary>
    public const int SHIELD_COLORS = 25;

    private ClanChronicles Chronicles => Get<ClanChronicles>();

    /// <summary>The user's clan; refuses unless they have this role in it, or a higher one.</summary>
    public Clan Of(User user, ClanRole role = ClanRole.MEMBER)
    {
        Clan clan = World.ClanOf(user) ?? throw new Refusal(Result.NOT_IN_CLAN);
        // The comparison relies on the roles being declared in rising order, from MEMBER to ADMIN.
        Require(user.info.userClan.role >= role, Result.INSUFFICIENT_PERMISSIONS);
        return clan;
    }

    /// <summary>
    /// An unknown id ends the call with a Refusal, so callers get a clan and never null.
    /// </summary>
    public Clan Find(string clanId) => World.clans.GetValueOrDefault(clanId) ?? throw new Refusal();

    public bool IsFull(Clan clan) => World.MembersOf(clan).Count() >= GameData.clanMaxMembersV2;

    /// <summary>The clan with its members, and their requests.</summary>
    public object Describe(Clan clan) => new
    {
        clan = World.Recount(clan),
        members = World.MembersOf(clan).Select(member => member.AsSeenByOthers()),
        requests =
            from user in World.Users
            from request in user.info.userClanRequests
            where request.clanId == clan.id
            orderby request.creationDate
            select Describe(request, user),
        cardRequests = Get<ClanCards>().RequestsOf(clan),
    };

    /// <summary>A request or an invitation as the clan sees it.</summary>
    public static object Describe(UserClanRequest request, User user) => new
    {
        request.id, request.type, userId = user.Id, alias = user.Alias, user.Account.avatarType, country = user.Account.displayCountry,
        user.Stats.points,
    };

    /// <summary>The clan as its members get it, with who of them is online.</summary>
    public Reply DescribeToMember(Clan clan) =>
        Reply.Packed(new { clanInfo = Describe(clan), memberPresences = Presences.Of(World.MembersOf(clan)) });

    /// <summary>Makes the user a member. All of the user's requests and invitations end.</summary>
    public void Enrol(User user, Clan clan, ClanRole role)
    {
        // This also settles delayed admissions: ClanAdmissions finds its request gone and does
        // nothing.
        user.info.userClanRequests.Clear();
        // A new record starts the membership from scratch, with its counts of donated and
        // requested cards. The date of the last card request is carried over, or the wait in
        // ClanCards would end with a change of clan.
        user.info.userClan = new() { clanId = clan.id, role = role, joinDate = Now, lastRequestDate = user.info.userClan.lastRequestDate };
        World.Recount(clan);
    }

    public override void Record(Recorder recorder)
    {
        recorder.Keep("getUserClan", Account.VETERAN, "/api/clan/getUserClan");
        // Takes the fourth clan, so the seeded world needs at least four.
        recorder.Keep("getClan", Account.VETERAN, "/api/clan/getClan", new { clanId = World.clans.Keys.ElementAt(3) });
    }

    [Handles("/api/clan/getUserClan")]
    private Reply GetOwn(User user) => DescribeToMember(Of(user));

    [Handles("/api/clan/getClan")]
    private Reply GetAny(User user, string clanId) => Reply.Packed(Describe(Find(clanId)));

    /// <summary>
    /// Users without a record for that season give null, which OfType drops. The answer can
    /// therefore be shorter than the list of ids.
    /// </summary>
    [Handles("GET_USER_SEASONS")]
    private Reply GetSeasons(User user, long[] userIds, int season) => Reply.Packed(new
    {
        userSeasons = World.FindUsers(userIds).Select(member => member.info.userSeasons.GetValueOrDefault(season)).OfType<UserSeason>(),
    });

    [Handles("/api/clan/createClan")]
    private Reply Create(User user, Call call)
    {
        // Read refuses a bad charter before anything is paid or created.
        Charter charter = Read(call);
        Require(user.ClanId == null, Result.YOU_ALREADY_HAVE_CLAN);
        // Paid after the checks, so a player who already has a clan is refused without losing
        // coins.
        user.Pay(coins: GameData.clanCreationPriceSoftCurrency);

        var clan = new Clan { id = World.NextTextId(), founderUserId = user.Id };
        charter.ApplyTo(clan);
        World.clans.Add(clan.id, clan);
        Enrol(user, clan, ClanRole.ADMIN);
        Chronicles.Note(clan, ClanLogType.CLAN_CREATED, user);
        return Reply.Packed(new { userInfo = user.info, clanInfo = Describe(clan) });
    }

    /// <summary>The client subtracts the price of a new name by itself.</summary>
    [Handles("/api/clan/updateClan")]
    private void Update(User user, Call call)
    {
        Charter charter = Read(call);
        Clan clan = Of(user, ClanRole.ADMIN);
        // Must come before ApplyTo, which overwrites the old name. The comparison is exact, so
        // changing a single letter's case costs the full price, while other changes are free.
        user.Pay(diamonds: charter.name == clan.name ? 0 : GameData.clanNameChangeCost);
        charter.ApplyTo(clan);
        Chronicles.Note(clan, ClanLogType.CLAN_UPDATED, user);
    }

    [Handles("/api/clan/leaveClan")]
    private void LeaveClan(User user)
    {
        Clan clan = Of(user);
        // Collected before Dismiss, because the rules depend on who stays behind.
        List<User> others = [.. World.MembersOf(clan).Where(member => member != user)];
        // A sole admin can't leave while others remain, but the very last member can, and the clan
        // ends with them.
        Require(others.Count == 0 || others.Exists(member => member.info.userClan.role == ClanRole.ADMIN), Result.NOT_ENOUGH_ADMINS);
        Dismiss(user, clan);
        Chronicles.Note(clan, ClanLogType.USER_LEFT, user);
        // Comes after the note. The other way round, Note would open a new log for a clan that is
        // gone.
        if (others.Count == 0)
            Disband(clan);
    }

    [Handles("/api/clan/removeUserFromClan")]
    private Reply Expel(User user, long userId)
    {
        Clan clan = Of(user, ClanRole.ELDER);
        User member = MateOf(user, userId);
        // An admin can remove anybody else, an elder plain members alone. MateOf has already
        // refused the user's own id.
        Require(user.info.userClan.role == ClanRole.ADMIN || member.info.userClan.role == ClanRole.MEMBER, Result.INSUFFICIENT_PERMISSIONS);
        Dismiss(member, clan);
        Push.Clan(member);
        Chronicles.Note(clan, ClanLogType.USER_REMOVED, member, by: user);
        return Reply.Packed(Describe(clan));
    }

    /// <summary>A role changes by one step at a time.</summary>
    [Handles("/api/clan/setUserClanRole")]
    private void SetRole(User user, long userId, ClanRole clanRole)
    {
        Clan clan = Of(user, ClanRole.ADMIN);
        User member = MateOf(user, userId);
        // The range comes first because a client could send a number that is no role. From MEMBER
        // to ADMIN the difference is 2, so the way leads through ELDER. Since admins can't change
        // their own role, the clan keeps at least the one who is calling.
        Require(clanRole is >= ClanRole.MEMBER and <= ClanRole.ADMIN && Math.Abs(clanRole - member.info.userClan.role) == 1);
        member.info.userClan.role = clanRole;
        Push.Clan(member);
        Chronicles.Note(clan, ClanLogType.USER_ROLE_CHANGED, member, by: user, clanRole);
    }

    /// <summary>
    /// Gives another member of the same clan, and refuses the user's own id. Callers have checked
    /// through Of that the user has a clan; otherwise two users without one would pass as mates.
    /// </summary>
    private User MateOf(User user, long userId)
    {
        User mate = World.GetUser(userId);
        Require(mate != user);
        Require(mate.ClanId == user.ClanId, Result.NOT_IN_CLAN);
        return mate;
    }

    /// <summary>
    /// Neither notes nor announces anything, since leaving and being removed differ in that. The
    /// date of the last card request survives here too.
    /// </summary>
    private void Dismiss(User user, Clan clan)
    {
        user.info.userClan = new() { lastRequestDate = user.info.userClan.lastRequestDate };
        World.Recount(clan);
    }

    /// <summary>
    /// Called when no member is left. Open requests and invitations are removed from all users, so
    /// none of them points to a clan that Find would refuse.
    /// </summary>
    private void Disband(Clan clan)
    {
        World.clans.Remove(clan.id);
        Chronicles.Drop(clan);
        foreach (User user in World.Users)
            user.info.userClanRequests.RemoveAll(request => request.clanId == clan.id);
    }

    private static Charter Read(Call call)
    {
        Charter charter = Json.FromTokenExactly<Charter>(call.Members!);
        // The check for null stands first and protects the reading of Length. Spaces at the ends
        // count towards the 4 to 25 characters, as the name is not trimmed.
        Require(!string.IsNullOrWhiteSpace(charter.name) && charter.name.Length is >= 4 and <= 25);
        // A null description fails the pattern as well, so ApplyTo gets a text, though it may be
        // empty.
        Require(charter is { description.Length: <= 255, shieldColor: >= 1 and <= SHIELD_COLORS, requiredPoints: >= 0 });
        return charter;
    }

    /// <summary>The properties of a clan that its commanders can change.</summary>
    private sealed record Charter(
        string name, string description, AvatarType shieldAvatarType, int shieldColor, ClanJoinType joinType, int requiredPoints,
        ClanLanguage language)
    {
        /// <summary>
        /// Overwrites all seven properties, so an update has to send the unchanged ones along.
        /// </summary>
        public void ApplyTo(Clan clan)
        {
            clan.name = name;
            clan.description = description;
            clan.language = language;
            clan.shieldAvatarType = shieldAvatarType;
            clan.shieldColor = shieldColor;
            clan.joinType = joinType;
            clan.requiredPoints = requiredPoints;
        }
    }
}
