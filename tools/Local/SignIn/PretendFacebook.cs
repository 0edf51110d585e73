/*
 * Plays a Facebook session for one fixed identity, whose id also serves as the access token.
 * Initialize, LogIn and Query answer through the main thread's queue, while LogOut and ActivateApp
 * work at once. Tests steer it with Cancels and HasExpired.
 */
namespace EmberAndOath.Local;

public sealed class PretendFacebook(Identity player) : IFacebook
{
    public bool IsInitialized { get; private set; }
    public string? AccessToken { get; private set; }
    public int Activations { get; private set; }
    public int Logins { get; private set; }

    /// <summary>True if the player refuses to log in.</summary>
    public bool Cancels { get; set; }

    /// <summary>True if the session has expired, until the next login.</summary>
    public bool HasExpired { get; set; }

    public void Initialize(Action done) => MainThread.Post(() =>
    {
        IsInitialized = true;
        done();
    });

    public void ActivateApp() => Activations++;

    public void LogIn(string readPermission, Action<bool> done) => MainThread.Post(() =>
    {
        // Refused attempts count too. They leave an earlier token and an expired session as they
        // were.
        Logins++;
        if (!Cancels)
        {
            AccessToken = player.id;
            HasExpired = false;
        }
        done(!Cancels);
    });

    /// <summary>
    /// Answers null without a token or after expiry; the query's text makes no difference.
    /// </summary>
    public void Query(string query, Action<IReadOnlyDictionary<string, string>?> done) => MainThread.Post(() =>
        done(AccessToken == null || HasExpired ? null : new Dictionary<string, string> { ["id"] = player.id, ["name"] = player.name }));

    public void LogOut() => AccessToken = null;
}
