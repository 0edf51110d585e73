namespace EmberAndOath.Client;

internal static class ShowRule
{
    /// <summary>The answer of a pop-up that isn't due; the log says why.</summary>
    public static bool Skip(string why)
    {
        Log.Info(why);
        return false;
    }
}
