using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>What the player brought home from an online match. It is kept until the menu has shown it.</summary>
public static class LastMatch
{
    /// <summary>One that can't be read is thrown away, or it would stand in the menu's way at every start.</summary>
    public static MatchResultData? Result
    {
        get
        {
            try
            {
                MatchResultData? result = PersistentData.GetObject<MatchResultData>(Variables.MATCH_RESULT_DATA, null);
                result?.tokenGain ??= new TokenGain();
                return result;
            }
            catch (JsonException)
            {
                Log.Info("The result of the last match can't be read");
                PersistentData.DeleteKey(Variables.MATCH_RESULT_DATA);
                PersistentData.Save();
                return null;
            }
        }
    }
}
