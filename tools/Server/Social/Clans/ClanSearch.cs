/*
 * Answers three searches over the world's data without changing clans or players. Search filters
 * and pages all clans by the client's wishes, while the two recommendations pick at random among
 * those that fit. Both answers about clans also carry the player's pending requests and
 * invitations, so the client can mark those clans. Clans go through World.Recount before they are
 * filtered.
 */
namespace EmberAndOath.Server;

/// <summary>Finds clans for players, and players for clans.</summary>
public sealed class ClanSearch : Area
{
    private const int RECOMMENDED_CLANS = 7, RECOMMENDED_USERS = 12;

    private Clans Clans => Get<Clans>();

    public override void Record(Recorder recorder)
    {
        recorder.Keep("getClans", Account.RECRUIT, "/api/clan/getClans",
            new { requests = false, invitations = false, name = "", hideFull = false, limit = 20, skip = 0 });
        recorder.Keep("getRecommendedClans", Account.RECRUIT, "/api/clan/getRecommendedClans");
        recorder.Keep("getRecommendedUsers", Account.VETERAN, "/api/clan/getRecommendedUsers");
    }

    /// <summary>A limit of 0 means no limit.</summary>
    [Handles("/api/clan/getClans")]
    private Reply Search(
        User user, bool requests, bool invitations, string name, bool hideFull, int limit, int skip,
        ClanLanguage? language = null, ClanJoinType? joinType = null)
    {
        Dictionary<string, ClanRequestType> pending = PendingOf(user);
        // With both flags off, pending entries play no part. With one on, clans with an entry of
        // that type remain, and with both on, clans with either. An empty name matches every clan,
        // and a language or join type of null is replaced by the clan's own value, so the
        // comparison holds.
        IEnumerable<Clan> found = World.clans.Values.Select(World.Recount)
            .Where(clan => !(requests || invitations)
                || (pending.TryGetValue(clan.id, out ClanRequestType type) && (type == ClanRequestType.REQUEST ? requests : invitations)))
            .Where(clan => clan.name.Contains(name.Trim(), StringComparison.InvariantCultureIgnoreCase))
            .Where(clan => clan.language == (language ?? clan.language) && clan.joinType == (joinType ?? clan.joinType))
            .Where(clan => !hideFull || !Clans.IsFull(clan))
            .OrderByDescending(clan => clan.points);
        // Paging comes after sorting by points: skip 20 with limit 20 gives places 21 to 40.
        return Reply.Packed(new { clans = found.Skip(skip).Take(limit > 0 ? limit : int.MaxValue), requests = pending });
    }

    /// <summary>Clans that the player can join or ask to join, those of the player's language first.</summary>
    [Handles("/api/clan/getRecommendedClans")]
    private Reply RecommendClans(User user)
    {
        // False sorts before true, so clans in the player's language lead. The random second key
        // shuffles within both groups, and the answer differs from call to call.
        IEnumerable<Clan> fitting = World.clans.Values.Select(World.Recount)
            .Where(clan => clan.joinType != ClanJoinType.CLOSED && clan.requiredPoints <= user.Stats.points && !Clans.IsFull(clan))
            .OrderBy(clan => $"{clan.language}" != user.language).ThenBy(_ => Chance.Next());
        // DefaultIfEmpty keeps Max from throwing for a clan without members.
        return Reply.Packed(new
        {
            recommendedClans = fitting.Take(RECOMMENDED_CLANS).Select(clan => new
            {
                clanId = clan.id, clan.name, clan.shieldAvatarType, clan.shieldColor, clan.language, clan.joinType, clan.requiredPoints,
                clan.memberCount, clan.points,
                seasonPoints = World.MembersOf(clan).Sum(member => SeasonOf(member).points),
                lastActiveDate = World.MembersOf(clan).Select(member => member.info.activityInfo.lastActiveDate).DefaultIfEmpty().Max(),
            }),
            requests = PendingOf(user),
        });
    }

    [Handles("/api/clan/getRecommendedUsers")]
    private Reply RecommendUsers(User user)
    {
        Clan clan = Clans.Of(user, ClanRole.ELDER);
        // Players who are still in the lowest league are left out, as are those below the clan's
        // required points.
        IEnumerable<User> fitting = World.Users
            .Where(other => other.ClanId == null && other.Stats.league > 0 && other.Stats.points >= clan.requiredPoints);
        // Twelve are picked at random first and then sorted by points, so these are not the twelve
        // strongest. The matches of the season are the sum of the counts per final position over
        // the three arrays.
        return Reply.Packed(new
        {
            recommendedUsers =
                from other in Chance.PickSome(fitting, RECOMMENDED_USERS)
                let season = SeasonOf(other)
                orderby other.Stats.points descending
                select new
                {
                    userId = other.Id, alias = other.Alias, other.Account.avatarType, country = other.Account.displayCountry, other.language,
                    other.Stats.points, other.info.activityInfo.lastActiveDate, seasonPoints = season.points,
                    seasonMatches = season.battlePositions.Sum() + season.teamBattlePositions.Sum() + season.soloBattlePositions.Sum(),
                },
        });
    }

    /// <summary>
    /// ToDictionary throws on a repeated clan id. It relies on ClanAdmissions.File, which adds no
    /// second entry for the same clan.
    /// </summary>
    private static Dictionary<string, ClanRequestType> PendingOf(User user) =>
        user.info.userClanRequests.ToDictionary(request => request.clanId, request => request.type);

    /// <summary>
    /// A player without an entry for the current season gets an empty one for the calculation. It
    /// is not stored in the record.
    /// </summary>
    private UserSeason SeasonOf(User user) => user.info.userSeasons.GetValueOrDefault(GameData.CurrentSeason) ?? new();
}
