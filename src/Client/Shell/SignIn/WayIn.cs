/*
 * Gives every platform the same three steps, so that the sign-in can treat them alike: Identify
 * yields an identity or null, and Authenticate and Register send it to the server and report a
 * result. The steps are stored as functions, so creating a WayIn starts nothing. Only the
 * registrations and the guest's authentication pass the protocol version.
 */
using static EmberAndOath.Client.Constants;

namespace EmberAndOath.Client;

/// <summary>
/// What differs between the ways to sign in: how the player is identified, and with which requests the server is asked.
/// </summary>
/// <param name="Failure">Shown when the player couldn't be identified.</param>
internal sealed record WayIn(
    SocialPlatform Platform, LocKey Failure, Action<Action<Identity?>> Identify,
    Action<Identity, Action<AuthServiceResult>> Authenticate, Action<Identity, Action<AuthServiceResult>> Register)
{
    /// <summary>
    /// Guests are identified by the device, with no service involved. If DeviceId.Get gives null,
    /// so does Identify, and the failure text is shown. XSOLLA falls through to the exception,
    /// because e-mail needs a password and is handled by AuthenticateViewController itself. A new
    /// platform needs a case here before it is offered.
    /// </summary>
    public static WayIn Of(SocialPlatform platform) => platform switch
    {
        SocialPlatform.GUEST => new(platform, LocKey.ERROR_UNKNOWN_ERROR,
            done => done(DeviceId.Get() is { } id ? new Identity(id) : null),
            (identity, done) => AuthService.AuthenticateAsGuest(identity.id, PROTOCOL_VERSION, done),
            (identity, done) => AuthService.RegisterAsGuest(identity.id, PROTOCOL_VERSION, done)),
        SocialPlatform.FACEBOOK => new(platform, LocKey.ERROR_FACEBOOK,
            done => SocialNetworkManager.Instance.LoginWithFacebook(done),
            (identity, done) => AuthService.AuthenticateWithFacebook(identity.id, done),
            (identity, done) => AuthService.RegisterWithFacebook(identity.id, identity.name, PROTOCOL_VERSION, done)),
        SocialPlatform.GOOGLE_PLAY => new(platform, LocKey.ERROR_GOOGLE_PLAY,
            done => SocialNetworkManager.Instance.LoginWithGooglePlay(done),
            (identity, done) => AuthService.AuthenticateWithGooglePlay(identity.id, done),
            (identity, done) => AuthService.RegisterWithGooglePlay(identity.id, identity.name, identity.email, PROTOCOL_VERSION, done)),
        SocialPlatform.APPLE => new(platform, LocKey.ERROR_APPLE_SIGN_IN,
            done => SocialNetworkManager.Instance.LoginWithAppleSignIn(done),
            (identity, done) => AuthService.AuthenticateWithAppleSignIn(identity.id, done),
            (identity, done) => AuthService.RegisterWithAppleSignIn(identity.id, identity.email, identity.name, PROTOCOL_VERSION, done)),
        _ => throw new ArgumentOutOfRangeException(nameof(platform)),
    };
}
