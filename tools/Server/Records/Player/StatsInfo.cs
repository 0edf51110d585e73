/*
 * Adds level, tutorial, training and unranked figures to the ranked counts of MatchCounts, whose
 * AddPoints keeps the points and their maximum.
 */
namespace EmberAndOath.Server;

public sealed class StatsInfo : MatchCounts
{
    public int level = 1, xp;
    public long levelUpdateDate;
    public int legacyWins, legacyLosses, legacyLongestWinStreak;
    public int unrankedWins, unrankedLosses;
    public bool tutorialComplete;
    public int tutorialStep;
    public int league;
    public int battleLoseStreak, teamBattleLoseStreak;
    public long nextWinOfDayAvailableDate;
    public int[] trainingPositions = new int[4];
}
