namespace EmberAndOath.Server;

/// <summary>Ranked matches by kind, as a career and each season count them. Element 0 of the positions is the number of first places.</summary>
public abstract class MatchCounts
{
    public int points, maxPoints;
    public long pointsUpdateDate;
    public int[] battlePositions = new int[4], teamBattlePositions = new int[2], soloBattlePositions = new int[2];
    public int battleWinStreak, battleLongestWinStreak;
    public int teamBattleDraws, teamBattleWinStreak, teamBattleLongestWinStreak;
    public int soloBattleWinStreak, soloBattleLongestWinStreak;

    public void AddPoints(int gain, long now)
    {
        points = Math.Max(0, points + gain);
        maxPoints = Math.Max(maxPoints, points);
        pointsUpdateDate = now;
    }
}
