namespace EmberAndOath.Client;

/// <summary>The web shop's accounts, whose user name is the e-mail. A failure is told by the service's own code, such as "003-001".</summary>
public interface IEmailAccounts
{
    /// <summary>The service remembers the user. A success gives the access token.</summary>
    void LogIn(string email, string password, Action<string> succeeded, Action<string> failed);

    /// <param name="confirmationUrl">Where the link in the service's letter leads, with the payload.</param>
    void Register(string email, string password, string confirmationUrl, string? payload, Action succeeded, Action<string> failed);

    void ResetPassword(string email, Action succeeded, Action<string> failed);

    /// <summary>A success gives the page on which the user manages what they subscribed to in the web shop.</summary>
    void GetSubscriptionManagementUrl(Action<string> succeeded, Action<string> failed);
}
