namespace EmberAndOath.Client;

/// <summary>Trophies and match results, over a player's whole time or over one season.</summary>
public abstract class RankedResults
{
    public int points;
    public long pointsUpdateDate;
    public int maxPoints;

    // How many matches ended on each place, the first place first. Any other place is a loss.
    public int[] battlePositions = [];
    public int[] teamBattlePositions = [];
    public int[] soloBattlePositions = [];

    public int teamBattleDraws;
    public int battleWinStreak, battleLongestWinStreak;
    public int teamBattleWinStreak, teamBattleLongestWinStreak;
    public int soloBattleWinStreak, soloBattleLongestWinStreak;

    public int BattleWins => battlePositions.FirstOrDefault();
    public int BattleLosses => battlePositions.Skip(1).Sum();
    public float BattleWinRate => WinRate(BattleWins, BattleLosses);

    public int TeamBattleWins => teamBattlePositions.FirstOrDefault();
    public int TeamBattleLosses => teamBattlePositions.Skip(1).Sum();
    public float TeamBattleWinRate => WinRate(TeamBattleWins, TeamBattleLosses);

    public int SoloBattleWins => soloBattlePositions.FirstOrDefault();
    public int SoloBattleLosses => soloBattlePositions.Skip(1).Sum();
    public float SoloBattleWinRate => WinRate(SoloBattleWins, SoloBattleLosses);

    internal void AddPoints(int change)
    {
        points = Math.Max(0, points + change);
        maxPoints = Math.Max(maxPoints, points);
    }

    private static float WinRate(int wins, int losses) => wins <= 0 && losses <= 0 ? 0 : (float)wins / (wins + losses);
}
