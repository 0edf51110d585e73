/*
 * Stores accounts by address in a JSON file, with a salted hash in place of the password. Each
 * request first works out an error code, or null if there is none, and passes it to Answer, which
 * posts one of the two callbacks to the main thread. The file is read anew for each request that
 * needs it, so accounts outlast a restart.
 */
using System.Security.Cryptography;

namespace EmberAndOath.Local;

/// <summary>Keeps e-mail accounts among this player's files. No e-mail is sent; the link in it is opened at once.</summary>
public sealed class PretendEmailAccounts : IEmailAccounts
{
    /// <summary>
    /// WRONG answers both an unknown address and a wrong password.
    /// </summary>
    private const string WRONG = "003-001", IN_USE = "003-003", TOO_SHORT = "010-022", NO_ADDRESS = "010-018";
    /// <summary>
    /// Hashes in the file were made with this number of rounds, so changing it makes existing
    /// accounts refuse their passwords.
    /// </summary>
    private const int SHORTEST_PASSWORD = 6, ROUNDS = 100_000;

    /// <summary>The service's error code with which every call fails. Null for normal answers.</summary>
    public string? Failure { get; set; }

    public List<string> ResetLetters { get; } = [];

    private static string FilePath => Path.Combine(Folders.Persistent, "pretendEmailAccounts.json");

    // The stand-in server takes the address from the token's end.
    public void LogIn(string email, string password, Action<string> succeeded, Action<string> failed) =>
        Answer(Read().GetValueOrDefault(email)?.Accepts(password) == true ? null : WRONG, () => succeeded($"pretend:{email}"), failed);

    public void Register(string email, string password, string confirmationUrl, string? payload, Action succeeded, Action<string> failed)
    {
        // The first matching reason wins: a known address with a password of three characters gets
        // IN_USE, not TOO_SHORT.
        string? refusal = !StringUtils.IsValidEmail(email) ? NO_ADDRESS
            : Read().ContainsKey(email) ? IN_USE
            : password.Length < SHORTEST_PASSWORD ? TOO_SHORT
            : null;
        Answer(refusal, () =>
        {
            // This runs later than the check above, so the file is read again rather than written
            // back from an older state.
            Dictionary<string, Account> accounts = Read();
            byte[] salt = RandomNumberGenerator.GetBytes(16);
            accounts[email] = new Account(salt, Hash(password, salt));
            Directory.CreateDirectory(Folders.Persistent);
            File.WriteAllText(FilePath, SharedJson.Write(accounts));
            succeeded();
            // The payload is appended with "&", so the address must already have a query. "a b" is
            // sent as "a%20b".
            if (payload != null)
                WebRequest.Get($"{confirmationUrl}&payload={Uri.EscapeDataString(payload)}").Send();
        }, failed);
    }

    // The password doesn't change, because there is no page for choosing a new one.
    public void ResetPassword(string email, Action succeeded, Action<string> failed) => Answer(Read().ContainsKey(email) ? null : WRONG, () =>
    {
        ResetLetters.Add(email);
        succeeded();
    }, failed);

    public void GetSubscriptionManagementUrl(Action<string> succeeded, Action<string> failed) =>
        Answer(null, () => succeeded("https://shop.example/subscriptions"), failed);

    /// <summary>
    /// Failure goes before the request's own refusal, and then the success callback, with the
    /// changes it makes, doesn't run.
    /// </summary>
    private void Answer(string? refusal, Action succeeded, Action<string> failed) =>
        MainThread.Post((Failure ?? refusal) is { } code ? () => failed(code) : succeeded);

    /// <summary>
    /// A file that is missing or can't be read counts as no accounts.
    /// </summary>
    private static Dictionary<string, Account> Read() =>
        File.Exists(FilePath) && SharedJson.TryRead(File.ReadAllText(FilePath), out Dictionary<string, Account>? kept) ? kept : [];

    private static byte[] Hash(string password, byte[] salt) => Rfc2898DeriveBytes.Pbkdf2(password, salt, ROUNDS, HashAlgorithmName.SHA256, 32);

    private sealed record Account(byte[] Salt, byte[] PasswordHash)
    {
        public bool Accepts(string password) => CryptographicOperations.FixedTimeEquals(PasswordHash, Hash(password, Salt));
    }
}
