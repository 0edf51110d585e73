namespace EmberAndOath.Client;

/// <summary>The player's level, league and results since the account was made.</summary>
public sealed class StatsInfo : RankedResults
{
    public ObservableInt level = new();
    public long levelUpdateDate;
    public ObservableInt xp = new();
    public int league;

    /// <summary>From the ranking system before the current one.</summary>
    public int legacyWins, legacyLosses, legacyLongestWinStreak;
    public int unrankedWins, unrankedLosses;
    public int battleLoseStreak, teamBattleLoseStreak;
    public long nextWinOfDayAvailableDate;

    public bool tutorialComplete;
    public int tutorialStep;
    public int[] trainingPositions = [];

    public int TrainingWins => trainingPositions.FirstOrDefault();
    public int TotalWins => SoloBattleWins + BattleWins + TeamBattleWins;

    /// <summary>Duels don't count.</summary>
    public int RankedMatchPlayed => legacyWins + legacyLosses + BattlesPlayed;
    public int RankedMatchPlayedWithTutorial => BattlesPlayed + TutorialMatches;
    public int BattleAndTutorialWins => BattleWins + TutorialMatches;

    private int BattlesPlayed => battlePositions.Sum() + teamBattlePositions.Sum();

    /// <summary>The higher one of the server's count and this device's, which includes a match as soon as the player leaves it.</summary>
    private int TutorialMatches
    {
        get
        {
            int stepPlayedHere = PersistentData.GetInt(Variables.TUTORIAL_MATCH_PLAYED, -1);
            return stepPlayedHere < tutorialStep ? Math.Max(tutorialStep, 0) : stepPlayedHere + 1;
        }
    }

    public bool IsWinOfDayAvailable() => ServerClock.Now >= nextWinOfDayAvailableDate;

    public int GetSecondsUntilWinOfDayAvailable() => ServerClock.SecondsUntil(nextWinOfDayAvailableDate);
}
