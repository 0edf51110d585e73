namespace EmberAndOath.Client;

public interface IFacebook
{
    bool IsInitialized { get; }

    /// <summary>Of the session that the service keeps; none while nobody is logged in.</summary>
    string? AccessToken { get; }

    /// <summary>Calls back whether or not it worked.</summary>
    void Initialize(Action done);

    void ActivateApp();

    /// <summary>Calls back with whether there is a session now.</summary>
    void LogIn(string readPermission, Action<bool> done);

    /// <summary>Asks the graph. Calls back with the members of the answer, or with none after an error.</summary>
    void Query(string query, Action<IReadOnlyDictionary<string, string>?> done);

    void LogOut();
}
