using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// The one way to the outside sign-in services. Each operation answers once: with an identity that <see cref="AuthService"/> accepts,
/// or with none. A service that isn't there fails at once.
/// </summary>
public sealed partial class SocialNetworkManager : Singleton<SocialNetworkManager>
{
    private const string FACEBOOK_ME = "me?fields=id,name", FACEBOOK_PERMISSION = "public_profile";
    private const float GAME_CENTER_POLL_SECONDS = 0.5f;

    private readonly Caller facebookCallback = new(), googlePlayCallback = new(), gameCenterCallback = new();
    private Routine? gameCenterWaitHandle;
    private bool gameCenterDisabled;

    private static SignInProviders Providers => PlatformServices.SignIn;

    /// <summary>Whether a button for this way should be shown.</summary>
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

    public void LoginWithFacebook(Action<Identity?> callback)
    {
        facebookCallback.Replace(callback);
        WithFacebook(() => facebookCallback.Answer(null), facebook =>
        {
            if (facebook.AccessToken == null)
                LogIn(facebook);
            else
                ValidateAccessToken(isValid => (isValid ? AskWho : (Action<IFacebook>)LogIn)(facebook));
        });

        void LogIn(IFacebook facebook) => facebook.LogIn(FACEBOOK_PERMISSION, isLoggedIn =>
        {
            if (isLoggedIn)
                AskWho(facebook);
            else
                facebookCallback.Answer(null);
        });

        void AskWho(IFacebook facebook) => facebook.Query(FACEBOOK_ME, me => facebookCallback.Answer(
            me != null && facebook.AccessToken is { } token ? new Identity(token, me.GetValueOrDefault("name", "")) : null));
    }

    /// <summary>Whether the session that Facebook keeps still answers.</summary>
    public void ValidateAccessToken(Action<bool> callback) =>
        WithFacebook(() => callback(false), facebook => facebook.Query(FACEBOOK_ME, me => callback(me != null)));

    public void LoginWithGooglePlay(Action<Identity?> callback, bool silently = false)
    {
        googlePlayCallback.Replace(callback);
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

        // It tells of a success before the player is known, so that is waited for.
        if (gameCenterWaitHandle is null or { IsFinished: true })
            gameCenterWaitHandle = StartRoutine(AwaitGameCenter(center));
        center.SignIn(silently: false, failure =>
        {
            if (failure == null)
                return;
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

    public void SignOut()
    {
        if (Providers.Facebook is { IsInitialized: true, AccessToken: not null } facebook)
            facebook.LogOut();
        if (Providers.GooglePlay is { SignedIn: not null } play)
            play.SignOut();
    }

    private static void WithFacebook(Action without, Action<IFacebook> use)
    {
        if (Providers.Facebook is { IsInitialized: false } sleeping)
            sleeping.Initialize(GoOn);
        else
            GoOn();

        void GoOn()
        {
            if (Providers.Facebook is { IsInitialized: true } facebook)
                use(facebook);
            else
                without();
        }
    }

    private IEnumerator AwaitGameCenter(IPlayerAccounts center)
    {
        while (center.SignedIn == null)
            yield return Wait.Seconds(GAME_CENTER_POLL_SECONDS);
        gameCenterCallback.Answer(center.SignedIn);
    }

    /// <summary>Who waits for a service. There is one at a time; the one before is told of a failure, so that its spinner ends.</summary>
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
            Action<Identity?>? callback = waiting;
            waiting = null;
            callback?.Invoke(identity);
        }
    }
}
