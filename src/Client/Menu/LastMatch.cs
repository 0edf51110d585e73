using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>The result of the last match. It is stored until the menu has shown it, but never longer than until the next match.</summary>
public static class LastMatch
{
    /// <summary>Null if there is none, or if it can't be read.</summary>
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
                return null;
            }
        }
    }

    public static void Forget()
    {
        if (!PersistentData.HasKey(Variables.MATCH_RESULT_DATA))
            return;

        PersistentData.DeleteKey(Variables.MATCH_RESULT_DATA);
        PersistentData.Save();
    }
}
