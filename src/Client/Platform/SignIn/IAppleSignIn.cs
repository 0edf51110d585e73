namespace EmberAndOath.Client;

public interface IAppleSignIn
{
    /// <summary>
    /// Asks for the e-mail address and the full name, of which only the given name is used. Calls back with null after an error.
    /// </summary>
    void SignIn(Action<Identity?> done);
}
