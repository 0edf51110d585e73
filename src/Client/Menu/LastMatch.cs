namespace EmberAndOath.Client;

/// <summary>What the player brought home from an online match. It is kept until the menu has shown it.</summary>
public static class LastMatch
{
    public static MatchResultData? Result => PersistentData.GetObject<MatchResultData>(Variables.MATCH_RESULT_DATA, null);
}
