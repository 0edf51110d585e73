using static EmberAndOath.Client.Constants;

namespace EmberAndOath.Client;

/// <summary>What differs between the ways into an account: who says who the player is, and what the server is then sent.</summary>
internal sealed record WayIn(
    SocialPlatform Platform, LocKey Failure, Action<Action<Identity?>> Identify,
    Action<Identity, Action<AuthServiceResult>> Authenticate, Action<Identity, Action<AuthServiceResult>> Register)
{
    public static WayIn Of(SocialPlatform platform) => platform switch
    {
        SocialPlatform.GUEST => new(platform, LocKey.ERROR_UNKNOWN_ERROR,
            done => done(DeviceId.Get() is { } id ? new Identity(id) : null),
            (who, done) => AuthService.AuthenticateAsGuest(who.id, PROTOCOL_VERSION, done),
            (who, done) => AuthService.RegisterAsGuest(who.id, PROTOCOL_VERSION, done)),
        SocialPlatform.FACEBOOK => new(platform, LocKey.ERROR_FACEBOOK,
            done => SocialNetworkManager.Instance.LoginWithFacebook(done),
            (who, done) => AuthService.AuthenticateWithFacebook(who.id, done),
            (who, done) => AuthService.RegisterWithFacebook(who.id, who.name, PROTOCOL_VERSION, done)),
        SocialPlatform.GOOGLE_PLAY => new(platform, LocKey.ERROR_GOOGLE_PLAY,
            done => SocialNetworkManager.Instance.LoginWithGooglePlay(done),
            (who, done) => AuthService.AuthenticateWithGooglePlay(who.id, done),
            (who, done) => AuthService.RegisterWithGooglePlay(who.id, who.name, who.email, PROTOCOL_VERSION, done)),
        SocialPlatform.APPLE => new(platform, LocKey.ERROR_APPLE_SIGN_IN,
            done => SocialNetworkManager.Instance.LoginWithAppleSignIn(done),
            (who, done) => AuthService.AuthenticateWithAppleSignIn(who.id, done),
            (who, done) => AuthService.RegisterWithAppleSignIn(who.id, who.email, who.name, PROTOCOL_VERSION, done)),
        _ => throw new ArgumentOutOfRangeException(nameof(platform)),
    };
}
