namespace EmberAndOath.Client;

/// <summary>Calls services of other companies, whose exceptions must not stop the game.</summary>
public static class ServiceCall
{
    /// <summary>Gives false when the call threw an exception, which is logged.</summary>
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
