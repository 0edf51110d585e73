namespace EmberAndOath.Client;

public sealed partial class SocialNetworkManager
{
    private const string CONFIRMATION_PATH = "/api/users/confirmEmailXsolla?confirm";

    /// <summary>For UNKNOWN_ERROR, an alert has already been shown.</summary>
    public enum XsollaErrorCode
    {
        NONE = 0,
        EMAIL_IN_USE = 1,
        SHORT_PASSWORD = 2,
        RESET_PASSWORD = 3,
        RESEND_CONFIRMATION_LINK = 4,
        ACCOUNT_NOT_CONFIRMED = 5,
        WRONG_USERNAME_OR_PASSWORD = 6,
        UNKNOWN_ERROR = 7,
        TOO_MANY_REQUEST = 8,
    }

    public static XsollaErrorCode GetXsollaErrorCode(string serviceCode) => serviceCode switch
    {
        "003-003" or "010-016" => XsollaErrorCode.EMAIL_IN_USE,
        "010-022" => XsollaErrorCode.SHORT_PASSWORD,
        "003-007" => XsollaErrorCode.ACCOUNT_NOT_CONFIRMED,
        "003-001" => XsollaErrorCode.WRONG_USERNAME_OR_PASSWORD,
        "1900-0001" or "002-054" or "010-005" => XsollaErrorCode.TOO_MANY_REQUEST,
        _ => XsollaErrorCode.UNKNOWN_ERROR,
    };

    public static LocKey GetXsollaErrorLockey(XsollaErrorCode error) => error switch
    {
        XsollaErrorCode.EMAIL_IN_USE => LocKey.XSOLLA_ERROR_EMAIL_IN_USE,
        XsollaErrorCode.SHORT_PASSWORD => LocKey.XSOLLA_ERROR_SHORT_PASSWORD,
        XsollaErrorCode.ACCOUNT_NOT_CONFIRMED => LocKey.XSOLLA_ERROR_ACCOUNT_NOT_CONFIRMED,
        XsollaErrorCode.WRONG_USERNAME_OR_PASSWORD => LocKey.XSOLLA_ERROR_WRONG_USERNAME_OR_PASSWORD,
        XsollaErrorCode.TOO_MANY_REQUEST => LocKey.XSOLLA_ERROR_TOO_MANY_REQUEST,
        _ => LocKey.ERROR_UNKNOWN_ERROR,
    };

    /// <summary>
    /// Gives the access token. This and the next two methods may only be called when <see cref="Offers"/> is true for e-mail accounts.
    /// </summary>
    public void LoginWithXsolla(string email, string password, Action<XsollaErrorCode, string?> callback) =>
        Providers.Email!.LogIn(email, password, token => callback(XsollaErrorCode.NONE, token), code => callback(Explain(code), null));

    /// <param name="linkData">From the game's server, when an account that exists is being linked.</param>
    public void RegisterWithXsolla(string email, string password, string? linkData, Action<XsollaErrorCode> callback) =>
        Providers.Email!.Register(email, password, RequestManager.ServicesUrlFor(CONFIRMATION_PATH), linkData,
            () => callback(XsollaErrorCode.NONE), code => callback(Explain(code)));

    public void ResetPasswordWithXsolla(string email, Action<XsollaErrorCode> callback) =>
        Providers.Email!.ResetPassword(email, () => callback(XsollaErrorCode.NONE), _ => callback(XsollaErrorCode.RESET_PASSWORD));

    // The alert for an unknown error is shown here, because it names the service's code, which callers don't get.
    private static XsollaErrorCode Explain(string serviceCode)
    {
        XsollaErrorCode error = GetXsollaErrorCode(serviceCode);
        if (error == XsollaErrorCode.UNKNOWN_ERROR)
            AlertViewController.Instance.Tell(Localization.Say(LocKey.XSOLLA_ERROR_UNKNOWN_ERROR, serviceCode));
        return error;
    }
}
