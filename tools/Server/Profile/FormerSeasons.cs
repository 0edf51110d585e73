/*
 * Of computes the seasons again at each call instead of storing them, and the list sent to clients
 * agrees with the totals from SeedAccount while the user's league stays on the same side of the
 * limit.
 */
namespace EmberAndOath.Server;

/// <summary>Invents seasons of the former ranking for users in high leagues. A user's results depend only on the user id.</summary>
public sealed class FormerSeasons : Area
{
    private const int LEAST_LEAGUE = 5, SEASONS = 4;

    public override void SeedAccount(User user, Account account)
    {
        List<FormerSeason> seasons = Of(user);
        user.Stats.legacyWins = seasons.Sum(season => season.wins);
        user.Stats.legacyLosses = seasons.Sum(season => season.losses);
        // Without seasons, DefaultIfEmpty supplies a 0, because Max throws on an empty sequence.
        user.Stats.legacyLongestWinStreak = seasons.Select(season => season.longestWinStreak).DefaultIfEmpty().Max();
    }

    [Handles("GET_LEGACY_USER_SEASONS")]
    private Reply GetSeasons(long userId) => Reply.Packed(new { legacyUserSeasons = Of(World.GetUser(userId)) });

    private static List<FormerSeason> Of(User user)
    {
        // The id as seed repeats the numbers, provided that the order of the calls to Next stays
        // the same. Points run from 600 to 999 in season 0, up to 1800 to 2199 in season 3.
        var chance = new Random((int)user.Id);
        return [.. Enumerable.Range(0, user.Stats.league < LEAST_LEAGUE ? 0 : SEASONS).Select(season => new FormerSeason(
            user.Id, season, league: 2 + season, points: 600 + 400 * season + chance.Next(400),
            wins: chance.Next(20, 60), losses: chance.Next(15, 45), longestWinStreak: chance.Next(3, 10)))];
    }

    private sealed record FormerSeason(long userId, int season, int league, int points, int wins, int losses, int longestWinStreak);
}
