/*
 * Runs the sign-ins through the platform's providers, each of which can be null where a service
 * doesn't exist. Facebook, Google Play and Game Center keep their callback in a Caller, so a
 * second request to the same service ends the first with null; Apple's provider gets the callback
 * directly. Facebook's calls pass through WithFacebook, which initializes the service if needed.
 * For Game Center, a polling routine gives the identity, while its sign-in callback only deals
 * with failures.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Signs the player in with accounts of other companies. Each callback is called once: with an identity for <see
/// cref="AuthService"/>, or with null when that failed. A service that isn't available fails at once.
/// </summary>
public sealed partial class SocialNetworkManager : Singleton<SocialNetworkManager>
{
    private const string FACEBOOK_ME = "me?fields=id,name", FACEBOOK_PERMISSION = "public_profile";
    private const float GAME_CENTER_POLL_SECONDS = 0.5f;

    /// <summary>
    /// One for each service, so that a request to one doesn't end the wait for another.
    /// </summary>
    private readonly Caller facebookCallback = new(), googlePlayCallback = new(), gameCenterCallback = new();
    private Routine? gameCenterWaitHandle;
    /// <summary>
    /// Once set, LoginWithGameCenter answers at once with what SignedIn holds and doesn't ask
    /// again.
    /// </summary>
    private bool gameCenterDisabled;

    private static SignInProviders Providers => PlatformServices.SignIn;

    /// <summary>Whether a button for this way to sign in should be shown.</summary>
    public static bool Offers(SocialPlatform platform) => platform switch
    {
        SocialPlatform.GUEST => true,
        SocialPlatform.GOOGLE_PLAY => Providers.GooglePlay != null,
        SocialPlatform.GAME_CENTER => Providers.GameCenter != null,
        SocialPlatform.FACEBOOK => Providers.Facebook != null,
        SocialPlatform.APPLE => Providers.Apple != null,
        SocialPlatform.XSOLLA => Providers.Email != null,
        _ => false,
    };

    /// <summary>
    /// A token that is already there is tested with a query first; if that fails, the player logs
    /// in anew.
    /// </summary>
    public void LoginWithFacebook(Action<Identity?> callback)
    {
        facebookCallback.Replace(callback);
        WithFacebook(() => facebookCallback.Answer(null), facebook =>
        {
            if (facebook.AccessToken == null)
                LogIn(facebook);
            else
                ValidateAccessToken(isValid => ContinueSession(facebook, isValid));
        });

        void ContinueSession(IFacebook facebook, bool isValid)
        {
            if (isValid)
                ReadIdentity(facebook);
            else
                LogIn(facebook);
        }

        void LogIn(IFacebook facebook) => facebook.LogIn(FACEBOOK_PERMISSION, isLoggedIn =>
        {
            if (isLoggedIn)
                ReadIdentity(facebook);
            else
                facebookCallback.Answer(null);
        });

        // Needs both an answer and a token, which is read only now, after any log-in. A missing
        // name becomes an empty one and doesn't fail the sign-in.
        void ReadIdentity(IFacebook facebook) => facebook.Query(FACEBOOK_ME, me => facebookCallback.Answer(
            me != null && facebook.AccessToken is { } token ? new Identity(token, me.GetValueOrDefault("name", "")) : null));
    }

    /// <summary>Calls back with whether the stored Facebook session is still valid.</summary>
    public void ValidateAccessToken(Action<bool> callback) =>
        WithFacebook(() => callback(false), facebook => facebook.Query(FACEBOOK_ME, me => callback(me != null)));

    public void LoginWithGooglePlay(Action<Identity?> callback, bool silently = false)
    {
        googlePlayCallback.Replace(callback);
        // Matches only if the service exists and nobody is signed in. Otherwise the answer comes
        // at once: the identity that is there, or null without a service.
        if (Providers.GooglePlay is { SignedIn: null } play)
            play.SignIn(silently, failure => googlePlayCallback.Answer(failure == null ? play.SignedIn : null));
        else
            googlePlayCallback.Answer(Providers.GooglePlay?.SignedIn);
    }

    public void LoginWithGameCenter(Action<Identity?> callback)
    {
        gameCenterCallback.Replace(callback);
        if (gameCenterDisabled || Providers.GameCenter is not { SignedIn: null } center)
        {
            gameCenterCallback.Answer(Providers.GameCenter?.SignedIn);
            return;
        }

        // Game Center reports a success before it knows the player, so a routine waits for the player.
        if (gameCenterWaitHandle is null or { IsFinished: true })
            gameCenterWaitHandle = StartRoutine(AwaitGameCenter(center));
        // The routine above is started first, so that a failure reported at once finds it to stop.
        center.SignIn(silently: false, failure =>
        {
            if (failure == null)
                return;
            // Other failures leave the flag as it is, so the next request asks Game Center again.
            gameCenterDisabled |= failure.Contains("canceled or disabled", StringComparison.Ordinal);
            StopRoutine(gameCenterWaitHandle);
            gameCenterCallback.Answer(null);
        });
    }

    public void LoginWithAppleSignIn(Action<Identity?> callback)
    {
        if (Providers.Apple is { } appleAuthManager)
            appleAuthManager.SignIn(callback);
        else
            callback(null);
    }

    /// <summary>
    /// Passes over a Facebook that was never initialized, as initializing it just to log out would
    /// be pointless.
    /// </summary>
    public void SignOut()
    {
        if (Providers.Facebook is { IsInitialized: true, AccessToken: not null } facebook)
            facebook.LogOut();
        if (Providers.GooglePlay is { SignedIn: not null } play)
            play.SignOut();
    }

    private static void WithFacebook(Action without, Action<IFacebook> use)
    {
        if (Providers.Facebook is { IsInitialized: false } uninitialized)
            uninitialized.Initialize(GoOn);
        else
            GoOn();

        // Looks at the state again, because the initialization may have failed. A missing service
        // also gets here and ends in "without".
        void GoOn()
        {
            if (Providers.Facebook is { IsInitialized: true } facebook)
                use(facebook);
            else
                without();
        }
    }

    /// <summary>
    /// Goes on until the player is known, unless a failure stops the routine.
    /// </summary>
    private IEnumerator AwaitGameCenter(IPlayerAccounts center)
    {
        while (center.SignedIn == null)
            yield return Wait.Seconds(GAME_CENTER_POLL_SECONDS);
        gameCenterCallback.Answer(center.SignedIn);
    }

    /// <summary>
    /// The callback that waits for a service. A new one replaces it; then the old one gets null, so that its spinner ends.
    /// </summary>
    private sealed class Caller
    {
        private Action<Identity?>? waiting;

        public void Replace(Action<Identity?> callback)
        {
            Answer(null);
            waiting = callback;
        }

        public void Answer(Identity? identity)
        {
            // Cleared before the call: a callback that starts a new sign-in stores its own here,
            // which clearing afterwards would lose. A second answer finds null and does nothing.
            Action<Identity?>? callback = waiting;
            waiting = null;
            callback?.Invoke(identity);
        }
    }
}
