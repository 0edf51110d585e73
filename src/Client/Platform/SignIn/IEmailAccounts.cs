namespace EmberAndOath.Client;

/// <summary>
/// The web shop's accounts, whose user names are e-mail addresses. When something fails, the callback gets the service's error
/// code, such as "003-001".
/// </summary>
public interface IEmailAccounts
{
    /// <summary>Gives the access token. The service keeps the user logged in.</summary>
    void LogIn(string email, string password, Action<string> succeeded, Action<string> failed);

    /// <param name="confirmationUrl">The page that the link in the confirmation mail opens, with the payload.</param>
    void Register(string email, string password, string confirmationUrl, string? payload, Action succeeded, Action<string> failed);

    void ResetPassword(string email, Action succeeded, Action<string> failed);

    /// <summary>Gives the page on which the user manages subscriptions from the web shop.</summary>
    void GetSubscriptionManagementUrl(Action<string> succeeded, Action<string> failed);
}
