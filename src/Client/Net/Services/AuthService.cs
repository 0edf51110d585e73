/*
 * Sends the requests that create, enter, link, unlink and remove accounts, with a similar set of
 * methods for each way to sign in. Most methods only pack their arguments into an object and pass
 * it to PostForm with a callback that gets just the result. The linking methods go through the
 * private Link instead, which also reads error data from a refusal and, for Steam, a reward from a
 * success. The class holds no state of its own: what a sign-in changes is the session cookie, so
 * later requests depend on a registration or authentication having succeeded first.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

/// <summary>
/// CommonResults finds SUCCESS as the default value of the enum, so it must stay 0, and finds
/// CONNECTION_FAILED and UNKNOWN_ERROR by name, so neither may be renamed or removed. A new member
/// needs an entry in ResultTexts, unless its callers handle it without a text.
/// </summary>
public enum AuthServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    SOCIAL_ID_ALREADY_IN_USE = 2,
    ACCOUNT_NOT_FOUND = 3,
    /// <summary>
    /// CommonResults picks this member up by name; enums without it, such as ChestServiceResult,
    /// get UNKNOWN_ERROR in its place. ResultTexts has no entry for it, so callers should handle it
    /// before they ask for a text.
    /// </summary>
    AUTHENTICATION_FAILED = 4,
    CONNECTION_FAILED = 5,
    UNKNOWN_ERROR = 6,
}

/// <summary>
/// Accounts, and the ways to sign in to them. Registering and authenticating set the session cookie. Linking gives the error data of a
/// refusal and a reward in diamonds, which is always 0 except for <see cref="LinkWithSteam"/>. A <c>userId</c> of 0 means the
/// signed-in account.
/// </summary>
public static class AuthService
{
    /// <summary>
    /// The fields take their names from the parameters, here deviceId and protocolVersion, and the
    /// same goes for the other requests below. Renaming a parameter therefore changes the request,
    /// although the code still compiles.
    /// </summary>
    public static void RegisterAsGuest(
        string deviceId, string protocolVersion, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerGuest", new { deviceId, protocolVersion }, Answer.To(callback), cancelWithObject);

    /// <summary>The version isn't sent, because the server knows that of an existing account.</summary>
    public static void AuthenticateAsGuest(
        string deviceId, string protocolVersion, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateAsGuest", new { deviceId }, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// Registering sends an alias and the protocol version along with the credential, whereas
    /// authenticating needs the credential alone, because the account exists already.
    /// </summary>
    public static void RegisterWithFacebook(
        string facebookToken, string alias, string protocolVersion, Action<AuthServiceResult> callback,
        SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerWithFacebook", new { facebookToken, alias, protocolVersion }, Answer.To(callback), cancelWithObject);

    public static void AuthenticateWithFacebook(
        string facebookToken, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateWithFacebook", new { facebookToken }, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// The callback gets the result, the error data and the reward. A success gives SUCCESS, null
    /// and 0 here, since no reward reader is passed to Link; a refusal gives its reason, its error
    /// data and 0.
    /// </summary>
    public static void LinkWithFacebook(
        string facebookToken, long userId, bool requireExistingAccount, Action<AuthServiceResult, string?, int> callback,
        SceneObject? cancelWithObject = null) =>
        Link("/api/auth/linkWithFacebook", new { facebookToken, userId, requireExistingAccount }, callback, cancelWithObject);

    /// <summary>
    /// There are no fields to send, so nothing in the request says whose link to remove: it
    /// concerns the account of the current session. The other unlinking methods work the same way.
    /// </summary>
    public static void UnlinkFacebook(Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/unlinkFacebook", null, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// Unlike the other platform registrations, this one sends the email under the name "email";
    /// the one for Apple calls it "appleEmail".
    /// </summary>
    public static void RegisterWithGooglePlay(
        string googlePlayId, string alias, string email, string protocolVersion, Action<AuthServiceResult> callback,
        SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerWithGooglePlay", new { googlePlayId, alias, email, protocolVersion },
            Answer.To(callback), cancelWithObject);

    public static void AuthenticateWithGooglePlay(
        string googlePlayId, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateWithGooglePlay", new { googlePlayId }, Answer.To(callback), cancelWithObject);

    public static void LinkWithGooglePlay(
        string googlePlayId, long userId, bool requireExistingAccount, Action<AuthServiceResult, string?, int> callback,
        SceneObject? cancelWithObject = null) =>
        Link("/api/auth/linkWithGooglePlay", new { googlePlayId, userId, requireExistingAccount }, callback, cancelWithObject);

    public static void UnlinkGooglePlay(Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/unlinkGooglePlay", null, Answer.To(callback), cancelWithObject);

    public static void RegisterWithGameCenter(
        string gameCenterId, string alias, string protocolVersion, Action<AuthServiceResult> callback,
        SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerWithGameCenter", new { gameCenterId, alias, protocolVersion }, Answer.To(callback), cancelWithObject);

    public static void AuthenticateWithGameCenter(
        string gameCenterId, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateWithGameCenter", new { gameCenterId }, Answer.To(callback), cancelWithObject);

    public static void LinkWithGameCenter(
        string gameCenterId, long userId, bool requireExistingAccount, Action<AuthServiceResult, string?, int> callback,
        SceneObject? cancelWithObject = null) =>
        Link("/api/auth/linkWithGameCenter", new { gameCenterId, userId, requireExistingAccount }, callback, cancelWithObject);

    public static void UnlinkGameCenter(Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/unlinkGameCenter", null, Answer.To(callback), cancelWithObject);

    public static void RegisterWithAppleSignIn(
        string appleUserId, string appleEmail, string alias, string protocolVersion, Action<AuthServiceResult> callback,
        SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerWithAppleSignIn", new { appleUserId, appleEmail, alias, protocolVersion },
            Answer.To(callback), cancelWithObject);

    public static void AuthenticateWithAppleSignIn(
        string appleUserId, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateWithAppleSignIn", new { appleUserId }, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// The email goes along with the Apple id here and when registering, but authenticating sends
    /// only the id.
    /// </summary>
    public static void LinkWithAppleSignIn(
        string appleUserId, string appleEmail, long userId, bool requireExistingAccount, Action<AuthServiceResult, string?, int> callback,
        SceneObject? cancelWithObject = null) =>
        Link("/api/auth/linkWithAppleSignIn", new { appleUserId, appleEmail, userId, requireExistingAccount }, callback, cancelWithObject);

    public static void UnlinkAppleSignIn(Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/unlinkAppleSignIn", null, Answer.To(callback), cancelWithObject);

    public static void RegisterWithSteam(
        string steamId, string alias, string protocolVersion, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerWithSteam", new { steamId, alias, protocolVersion }, Answer.To(callback), cancelWithObject);

    public static void AuthenticateWithSteam(string steamId, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateWithSteam", new { steamId }, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// Passing ReadReward makes this the one link whose success can carry diamonds. With a
    /// "hardReward" of 50 in the reply, the callback gets SUCCESS, null and 50.
    /// </summary>
    public static void LinkWithSteam(
        string steamId, long userId, bool requireExistingAccount, Action<AuthServiceResult, string?, int> callback,
        SceneObject? cancelWithObject = null) =>
        Link("/api/auth/linkWithSteam", new { steamId, userId, requireExistingAccount }, callback, cancelWithObject, ReadReward);

    public static void UnlinkSteam(Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/unlinkSteam", null, Answer.To(callback), cancelWithObject);

    public static void RegisterWithEmail(
        string email, string password, string alias, string protocolVersion, Action<AuthServiceResult> callback,
        SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerWithEmail", new { email, password, alias, protocolVersion },
            Answer.To(callback), cancelWithObject);

    public static void AuthenticateWithEmail(
        string email, string password, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateWithEmail", new { email, password }, Answer.To(callback), cancelWithObject);

    public static void LinkWithEmail(
        string email, string password, long userId, bool requireExistingAccount, Action<AuthServiceResult, string?, int> callback,
        SceneObject? cancelWithObject = null) =>
        Link("/api/auth/linkWithEmail", new { email, password, userId, requireExistingAccount }, callback, cancelWithObject);

    public static void UnlinkEmail(Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/unlinkEmail", null, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// No alias is sent, as with a guest, but unlike the other registrations.
    /// </summary>
    public static void RegisterWithXsolla(
        string accessToken, string protocolVersion, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/registerWithXsolla", new { accessToken, protocolVersion }, Answer.To(callback), cancelWithObject);

    public static void AuthenticateWithXsolla(
        string accessToken, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/authenticateWithXsolla", new { accessToken }, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// Without a userId or requireExistingAccount, the request can't name another account. The
    /// lambda drops the reward that Link passes to its callback, which is 0 here because no reader
    /// is given.
    /// </summary>
    public static void LinkWithXsolla(
        string accessToken, Action<AuthServiceResult, string?> callback, SceneObject? cancelWithObject = null) =>
        Link("/api/auth/linkWithXsolla", new { accessToken }, (result, errorData, _) => callback(result, errorData), cancelWithObject);

    /// <summary>
    /// This is a GET without a query, so it is built with WebRequest instead of PostForm. On
    /// success the string is the text of the whole reply, not a member of it, and its caller has to
    /// interpret it.
    /// </summary>
    public static void GetXsollaLinkData(Action<AuthServiceResult, string?> callback, SceneObject? cancelWithObject = null) =>
        Send(WebRequest.Get(RequestManager.ServicesUrlFor("/api/auth/getXsollaLinkData")),
            Answer.To(callback, reply => reply.Text), cancelWithObject);

    public static void ChangePassword(string password, Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/changePassword", new { password }, Answer.To(callback), cancelWithObject);

    /// <summary>
    /// The request carries no fields, so it removes the account that is signed in when it is sent.
    /// Any confirmation has to come before this call.
    /// </summary>
    public static void RemoveAccount(Action<AuthServiceResult> callback, SceneObject? cancelWithObject = null) =>
        PostForm("/api/auth/removeAccount", null, Answer.To(callback), cancelWithObject);

    public static LocKey GetLocKey(this AuthServiceResult result) => ResultTexts.Of(result);

    /// <summary>
    /// IfThere is null when the member is missing, null, empty or the text "null", and each of
    /// these counts as no reward. The member is read from the top level of the reply, not from its
    /// "data".
    /// </summary>
    private static int ReadReward(Payload reply) => reply["hardReward"].IfThere?.As<int>() ?? 0;

    /// <summary>
    /// Shared by all linking methods. Without readReward a success reports 0, whatever the reply
    /// holds.
    /// </summary>
    private static void Link(
        string path, object fields, Action<AuthServiceResult, string?, int> callback, SceneObject? cancelWithObject,
        Func<Payload, int>? readReward = null)
    {
        // An answer carries one value, so the error data and the reward travel as a tuple, which
        // is split again here for the callback's separate parameters.
        Answer<AuthServiceResult, (string? ErrorData, int Reward)> answer =
            new((result, values) => callback(result, values.ErrorData, values.Reward));
        // A success has no error data, hence the null. The readers are set before PostForm gets
        // the answer, so that they are in place when the reply is handled.
        answer.When(AuthServiceResult.SUCCESS, reply => (null, readReward?.Invoke(reply) ?? 0));
        // Each result except these two gets the error data reader, which now means INVALID_DATA,
        // SOCIAL_ID_ALREADY_IN_USE, ACCOUNT_NOT_FOUND, AUTHENTICATION_FAILED and UNKNOWN_ERROR. A
        // member added to the enum is covered without a change here. CONNECTION_FAILED is left out
        // because it isn't a refusal by the service.
        foreach (AuthServiceResult refusal in Enum.GetValues<AuthServiceResult>().Except([AuthServiceResult.SUCCESS, AuthServiceResult.CONNECTION_FAILED]))
            answer.When(refusal, reply => (GetErrorData(reply), 0));
        PostForm(path, fields, answer, cancelWithObject);
    }
}
