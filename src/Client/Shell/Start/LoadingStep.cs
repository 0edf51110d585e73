/*
 * Names the stages of the start and gives each its text. StartView passes a stage's number to the
 * progress bar, and the extension methods translate a stage into a text key, or a ConnectionResult
 * into the stage that it belongs to.
 */
namespace EmberAndOath.Client;

/// <summary>What the game does before its first screen, in this order.</summary>
public enum LoadingStep
{
    /// <summary>
    /// The numbers are the progress: StartView fills the bar with step out of DONE, so
    /// AUTHENTICATING shows 3 of 7.
    /// </summary>
    INITIALIZING = 0,
    DOWNLOADING_ASSETS = 1,
    CHECKING_VERSION = 2,
    AUTHENTICATING = 3,
    CONNECTING_TO_GAME_SERVERS = 4,
    DOWNLOADING_USER_DATA = 5,
    INITIALIZING_SHOP = 6,
    /// <summary>
    /// Must stay the highest value, because it is the maximum of the bar.
    /// </summary>
    DONE = 7,
}

public static class LoadingStepExtensions
{
    public static LocKey GetLocKey(this LoadingStep step) => step switch
    {
        LoadingStep.INITIALIZING => LocKey.INITIALIZING,
        LoadingStep.DOWNLOADING_ASSETS => LocKey.DOWNLOADING_ASSETS,
        LoadingStep.CHECKING_VERSION => LocKey.CHECKING_VERSION,
        LoadingStep.AUTHENTICATING => LocKey.AUTHENTICATING,
        LoadingStep.CONNECTING_TO_GAME_SERVERS => LocKey.CONNECTING_TO_GAME_SERVERS,
        LoadingStep.DOWNLOADING_USER_DATA => LocKey.DOWNLOADING_USER_DATA,
        LoadingStep.INITIALIZING_SHOP => LocKey.INITIALIZING_SHOP,
        LoadingStep.DONE => LocKey.LOADING_DONE,
        _ => LocKey.ERROR,
    };

    /// <summary>The loading step for a connection that isn't ready yet.</summary>
    public static LoadingStep FromConnectionResult(ConnectionResult result) => result switch
    {
        ConnectionResult.CHECKING_VERSION => LoadingStep.CHECKING_VERSION,
        ConnectionResult.AUTHENTICATING => LoadingStep.AUTHENTICATING,
        ConnectionResult.CONNECTING_SOCKET => LoadingStep.CONNECTING_TO_GAME_SERVERS,
        ConnectionResult.FETCHING_INITIAL_DATA => LoadingStep.DOWNLOADING_USER_DATA,
        _ => throw new ArgumentOutOfRangeException(nameof(result)),
    };
}
