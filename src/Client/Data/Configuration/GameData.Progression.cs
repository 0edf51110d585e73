/*
 * Turns points into leagues, and levels and final positions into XP bounds and season rewards. The
 * league methods read rankedLeagueStepsList, so it must be unpacked first; the XP and reward
 * formulas are fixed here.
 */
namespace EmberAndOath.Client;

// Leagues, levels and the rewards at the end of a season.
public sealed partial class GameData
{
    private const int TOP_LEAGUE = Constants.LEAGUE_COUNT - 1;
    private const int DEMOTION_MARGIN = 100;

    private static readonly int[] SEASON_DIAMONDS = [10, 15, 23, 34, 47, 63, 80, 100, 125, 150];

    /// <summary>
    /// Level 1 ends at 100 XP and level 36 at 975; from 37 on, the ceiling stays at 1000.
    /// </summary>
    public static int GetXpCeilingForLevel(int level) => level switch { < 1 => 0, > 36 => 1000, _ => 25 * level + 75 };

    public static int GetXpFloorForLevel(int level) => GetXpCeilingForLevel(level - 1);

    public static int GetEndOfSeasonSoftReward(int league, int position)
    {
        // Each league adds 250 coins up to league 4, 500 from 5 and 1000 from 9: league 4 gives
        // 1500, 5 gives 2000, 9 gives 4500.
        int coins = 250 * league + 500 + (league >= 5 ? 250 * league - 1000 : 0) + (league >= 9 ? 500 * league - 4000 : 0);
        return (int)(coins * ShareOf(position));
    }

    /// <summary>
    /// A league outside the table gives 0. Fractions are cut: league 2 at position 1 gives 11 of
    /// 23.
    /// </summary>
    public static int GetEndOfSeasonHardReward(int league, int position) =>
        (int)(SEASON_DIAMONDS.ElementAtOrDefault(league) * ShareOf(position));

    /// <summary>
    /// Counting stops at the first step not reached, so the steps must ascend.
    /// </summary>
    public int GetLeagueFromPoints(int points) => rankedLeagueStepsList.Take(TOP_LEAGUE).TakeWhile(step => points >= step).Count();

    /// <summary>A player who falls below a league's threshold by no more than the margin stays in that league.</summary>
    public int GetLeagueFromPoints(int points, int currentLeague)
    {
        int league = GetLeagueFromPoints(points);
        // If league 3 begins at 1000, its player stays there with 900 points and drops to league 2
        // with 899.
        bool isSpared = league < Math.Min(currentLeague, TOP_LEAGUE) && points >= GetLeagueStep(league + 1) - DEMOTION_MARGIN;
        return isSpared ? league + 1 : league;
    }

    /// <summary>The trophies at which a league begins.</summary>
    public int GetLeagueStep(int league) => rankedLeagueStepsList.Take(league).LastOrDefault();

    public float GetLeagueProgress(int league, int points)
    {
        // The top league, or two equal steps, counts as full progress, which also avoids a
        // division by zero.
        int floor = GetLeagueStep(league), ceiling = GetLeagueStep(league + 1);
        return league >= TOP_LEAGUE || ceiling == floor ? 1 : Math.Clamp((float)(points - floor) / (ceiling - floor), 0, 1);
    }

    /// <summary>
    /// Positions count from 0, so the first player gets the whole reward.
    /// </summary>
    private static float ShareOf(int position) => position switch { <= 0 => 1, <= 4 => 0.5f, <= 9 => 0.25f, _ => 0 };
}
