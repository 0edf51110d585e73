/*
 * Keeps one log per clan in the world's data, which other areas write through Note and members
 * read through getClanLog. For seeded clans Invent makes up a plausible past from the members'
 * records. It runs for all clans with the world, and again for the clan of a seeded account, so
 * that the new member appears in the log.
 */
namespace EmberAndOath.Server;

/// <summary>What happened in each clan, the newest first.</summary>
public sealed class ClanChronicles : Area
{
    private const int KEPT = 100;

    private Dictionary<string, List<ClanLog>> Books => World.Part<ClanLogs>().byClan;

    public void Note(Clan clan, ClanLogType type, User user, User? by = null, ClanRole? role = null, long? date = null)
    {
        List<ClanLog> book = Books.GetOrAdd(clan.id, () => []);
        var details = new ClanLog.Details(new(user.Id, user.Alias), by == null ? null : new(by.Id, by.Alias), role);
        // The order is that of the calls and not of the dates, so entries with dates of their own
        // must be noted from the oldest to the newest.
        book.Insert(0, new ClanLog(clan.id, type, details, date ?? Now));
        // One entry is added per call, so removing the one at index 100 is enough to keep the
        // newest 100.
        if (book.Count > KEPT)
            book.RemoveAt(KEPT);
    }

    public void Drop(Clan clan) => Books.Remove(clan.id);

    public override void SeedWorld()
    {
        foreach (Clan clan in World.clans.Values)
            Invent(clan);
    }

    public override void SeedAccount(User user, Account account)
    {
        if (World.ClanOf(user) is { } clan)
            Invent(clan);
    }

    public override void Record(Recorder recorder) =>
        recorder.Keep("getClanLog", Account.VETERAN, "/api/clan/getClanLog", new { clanId = World.UserOf(Account.VETERAN).ClanId });

    [Handles("/api/clan/getClanLog")]
    private Reply Read(User user, string clanId)
    {
        Require(user.ClanId == clanId, Result.NOT_IN_CLAN);
        return Reply.Packed(new { clanLogs = Books.GetValueOrDefault(clanId) ?? [] });
    }

    /// <summary>Writes a log that fits the members' dates and roles.</summary>
    private void Invent(Clan clan)
    {
        User founder = World.GetUser(clan.founderUserId);
        // Sorted because Note relies on the order. The clan must have a member, as the first one's
        // date becomes that of the founding.
        List<User> members = [.. World.MembersOf(clan).OrderBy(member => member.info.userClan.joinDate)];
        // Starts afresh, so a second run replaces the invented log instead of adding to it.
        Drop(clan);
        Note(clan, ClanLogType.CLAN_CREATED, founder, date: members[0].info.userClan.joinDate);
        // The founder is left out before counting. The others take turns in threes: number 0
        // joined alone, 1 by the founder's invitation, 2 was let in by the founder.
        foreach ((int number, User member) in members.Where(member => member != founder).Index())
        {
            long date = member.info.userClan.joinDate;
            ClanRole role = member.info.userClan.role;
            ClanLogType how = number % 3 == 1 ? ClanLogType.USER_JOINED_BY_INVITATION : ClanLogType.USER_JOINED;
            Note(clan, how, member, by: number % 3 == 0 ? null : founder, date: date);
            // Noted after joining, with the same date, so the promotion stands above the entry for
            // joining.
            if (role != ClanRole.MEMBER)
                Note(clan, ClanLogType.USER_ROLE_CHANGED, member, founder, role, date);
        }
    }

    private sealed class ClanLogs
    {
        public Dictionary<string, List<ClanLog>> byClan = [];
    }
}
