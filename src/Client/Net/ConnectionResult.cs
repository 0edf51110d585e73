namespace EmberAndOath.Client;

/// <summary>How far a connection has come, or how it ended.</summary>
public enum ConnectionResult
{
    SUCCESS = 0,

    CHECKING_VERSION = 1,
    AUTHENTICATING = 2,
    CONNECTING_SOCKET = 3,
    FETCHING_INITIAL_DATA = 4,

    NO_SERVER_FOUND = 5,
    NEED_UPDATE = 6,
    NEED_AUTHENTICATION = 7,
    CONNECTION_ERROR = 8,
}

public static class ConnectionResultMethods
{
    public static LocKey GetLocKey(this ConnectionResult result)
    {
        switch (result)
        {
            case ConnectionResult.NO_SERVER_FOUND: return LocKey.ERROR_NO_SERVER_FOUND;
            case ConnectionResult.NEED_UPDATE: return LocKey.ERROR_NEED_UPDATE;
            case ConnectionResult.CONNECTION_ERROR: return LocKey.ERROR_CONNECTION_FAILED;
            default:
                Log.Error($"ConnectionResult enum has unlocalized keys {result}");
                return LocKey.ERROR_UNKNOWN_ERROR;
        }
    }
}
