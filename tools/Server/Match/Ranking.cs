/*
 * Works out what a player gets as soon as their result is settled, which for one who loses early
 * or gives up is before the match ends. PlayerFinished fills in the result object it is given, and
 * Matches later sends that same object to the client. A match without reward only counts as a win
 * or loss, and an event match only gets its points. All others also change the user's trophies,
 * experience, pass progress, tokens and statistics.
 */
namespace EmberAndOath.Server;

/// <summary>What a match brings a player: trophies, tokens, experience, and a line in their statistics.</summary>
public sealed class Ranking : Area
{
    /// <summary>
    /// With 22 hours instead of 24, a win at 20:00 allows the next win of the day from 18:00 on the
    /// following day.
    /// </summary>
    private const int OBJECTIVE_TROPHIES = 15, TOKENS = 20, XP_FOR_A_WIN = 30, XP_FOR_A_LOSS = 10, HOURS_TO_NEXT_WIN_OF_DAY = 22;

    public override int Order => EARLY;

    public override void PlayerFinished(RunningMatch match, User user, MatchResultData result)
    {
        // Positions count from 0, and a draw is no win even for position 0.
        bool hasWon = result.position == 0 && !match.Game.Draw;
        if (!match.Settings.HasReward())
        {
            if (hasWon)
                user.Stats.unrankedWins++;
            else
                user.Stats.unrankedLosses++;
            return;
        }

        // Must be set before the return for events, which rely on it.
        result.pointsEarned = PointsFor(match, user, result);
        if (match.Settings.gameEventType != GameEventType.NONE)
            return;   // these points belong to the event, which counts them itself

        result.winOfDay = hasWon && Now >= user.Stats.nextWinOfDayAvailableDate;
        if (result.winOfDay)
        {
            // Doubles the whole sum, including trophies for the objective: 30 from the table and
            // 15 for the objective become 90. It has to happen before the points are added to the
            // user.
            result.pointsEarned *= 2;
            user.Stats.nextWinOfDayAvailableDate = Now + Time.Hours(HOURS_TO_NEXT_WIN_OF_DAY);
        }

        result.xpEarned = hasWon ? XP_FOR_A_WIN : XP_FOR_A_LOSS;
        Rewards.AddPoints(user, result.pointsEarned);
        Rewards.AddXp(user, result.xpEarned);
        Rewards.AddPassProgress(user, result.totalConqueredNations);
        GiveTokens(user, result.tokenGain);
        // Counted twice, once for the user's overall statistics and once for the current season.
        Count(user.Stats, match, result.position);
        Count(user.SeasonOf(GameData.CurrentSeason), match, result.position);
    }

    private static bool IsDuel(GameSettings settings) => !settings.teamGame && settings.GetOccupiedSlots() < 3;

    private static void Count(MatchCounts counts, RunningMatch match, int position)
    {
        // A draw has its own counter and neither lengthens nor breaks a winning streak.
        if (match.Game.Draw)
            counts.teamBattleDraws++;
        else if (match.Settings.teamGame)
            Note(counts.teamBattlePositions, ref counts.teamBattleWinStreak, ref counts.teamBattleLongestWinStreak);
        else if (IsDuel(match.Settings))
            Note(counts.soloBattlePositions, ref counts.soloBattleWinStreak, ref counts.soloBattleLongestWinStreak);
        else
            Note(counts.battlePositions, ref counts.battleWinStreak, ref counts.battleLongestWinStreak);

        void Note(int[] positions, ref int streak, ref int longestStreak)
        {
            // Positions beyond the end share the last entry: with four entries, position 6 is
            // counted at index 3.
            positions[Math.Min(position, positions.Length - 1)]++;
            streak = position == 0 ? streak + 1 : 0;
            longestStreak = Math.Max(longestStreak, streak);
        }
    }

    private int PointsFor(RunningMatch match, User user, MatchResultData result)
    {
        GameSettings settings = match.Settings;
        int[] table = (settings.gameEventType != GameEventType.NONE, settings.teamGame) switch
        {
            (true, true) => GameData.teamGameEventPoints,
            (true, false) => GameData.gameEventPointsV2,
            (false, true) => GameData.teamRankedPoints,
            _ => IsDuel(settings) ? GameData.rankedPoints1V1 : GameData.rankedPointsV3,
        };
        // The same limit applies to the table, so the last entry holds for all lower places.
        int points = match.Game.Draw ? 0 : table[Math.Min(result.position, table.Length - 1)];
        if (points >= 0)
            return points + (result is { position: 0, finishedObjective: true } ? OBJECTIVE_TROPHIES : 0);

        // Only losses are scaled, by a share for the league that GetMaxLeagueForTeam gives for the
        // user's team. The cast cuts towards zero, so -15 at a share of 0.5 costs 7 trophies.
        float[] shares = IsDuel(settings) ? GameData.rankedLossMultiplier1V1 : GameData.rankedLossMultiplierV2;
        return (int)(points * shares[settings.GetMaxLeagueForTeam(settings.GetUserSlot(user.Id)!.teamId)]);
    }

    private void GiveTokens(User user, TokenGain gain)
    {
        EconomyInfo economy = user.Economy;
        // Has to come first, as the amounts below depend on the tokens available after regrowth.
        Rewards.RegrowTokens(user);
        int room = Math.Max(0, GameData.battleChestTokenLimit - economy.battleChestTokens);
        int plain = Math.Min(TOKENS, Math.Min(economy.tokensAvailable, room));
        // A boost at most doubles the plain tokens and fills only the room they leave. With room
        // for 30, 50 available and a boost of 15, plain is 20 and the boost gives 10; the chest
        // gains 30, and 30 available tokens and a boost of 5 remain.
        gain.boostTokensUsed = Math.Min(plain, Math.Min(economy.tokenBoostAmount, room - plain));
        gain.chestTokensEarned = plain + gain.boostTokensUsed;
        economy.tokensAvailable -= plain;
        economy.tokenBoostAmount -= gain.boostTokensUsed;
        economy.battleChestTokens += gain.chestTokensEarned;
    }
}
