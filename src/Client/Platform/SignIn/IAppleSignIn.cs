namespace EmberAndOath.Client;

public interface IAppleSignIn
{
    /// <summary>Asks for the full name, of which the given name is kept, and the e-mail. Calls back with none after an error.</summary>
    void SignIn(Action<Identity?> done);
}
