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
    public static LocKey GetLocKey(this ConnectionResult result) => ResultTexts.Of(result);
}
