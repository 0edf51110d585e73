namespace EmberAndOath.Client;

/// <summary>Outside services fail in ways of their own, and none of them may stop the game.</summary>
public static class ServiceCall
{
    /// <summary>False, with the error in the log, when the call failed.</summary>
    public static bool Try(Action call)
    {
        try
        {
            call();
            return true;
        }
        catch (Exception error)
        {
            Log.Error("An outside service failed", error);
            return false;
        }
    }
}
