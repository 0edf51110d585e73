namespace EmberAndOath.Client;

public interface IFacebook
{
    bool IsInitialized { get; }

    /// <summary>The token of the session that the service has stored. Null while nobody is logged in.</summary>
    string? AccessToken { get; }

    /// <summary>Calls back in every case; <see cref="IsInitialized"/> tells whether it has worked.</summary>
    void Initialize(Action done);

    void ActivateApp();

    /// <summary>Calls back with whether there is a session now.</summary>
    void LogIn(string readPermission, Action<bool> done);

    /// <summary>Calls back with the members of the answer, or with null after an error.</summary>
    void Query(string query, Action<IReadOnlyDictionary<string, string>?> done);

    void LogOut();
}
