namespace EmberAndOath.Client;

internal static class ShowRule
{
    /// <summary>Logs why a pop-up isn't due, and returns false.</summary>
    public static bool Skip(string why)
    {
        Log.Info(why);
        return false;
    }
}
