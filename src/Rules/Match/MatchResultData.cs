namespace EmberAndOath.Rules;

/// <summary>A player's place in an online match, and what the player got for it.</summary>
public sealed class MatchResultData
{
    public int position;
    public int pointsEarned;
    public int previousPoints;
    public int previousLeague;
    public int tournamentEventPointsEarned;
    public int xpEarned;
    public TokenGain tokenGain = new();
    public int totalConqueredNations;
    public Dictionary<GameEventType, int> collectionEventPoints = [];
    public int mapItemsCollected;
    public bool finishedObjective;
    public bool winOfDay;
}

/// <summary>The battle tokens of one match.</summary>
public sealed class TokenGain
{
    public int chestTokensEarned;
    public int boostTokensUsed;
    public int tokenMadnessEarned;

    /// <summary>Those that were taken from the tokens that battles can bring. Doublers and events add theirs on top.</summary>
    public int GetPlainTokens() => chestTokensEarned - boostTokensUsed - tokenMadnessEarned;
}
