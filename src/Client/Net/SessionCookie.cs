namespace EmberAndOath.Client;

/// <summary>
/// Identifies the player to the game's own servers. It is the last "Set-Cookie" header that they sent for a session, stored
/// unchanged, and must never be logged.
/// </summary>
public static class SessionCookie
{
    public const string KEY = Variables.SESSION;

    private const string NAME = "PLAY_SESSION";

    public static bool Exists => PersistentData.HasKey(KEY);

    internal static string? Whole => PersistentData.GetString(KEY, null);

    /// <summary>Without the attributes. The value may itself hold an "=".</summary>
    internal static string? NameAndValue => Whole?.Replace(" ", "").Split(';')[0];

    internal static void KeepFrom(WebReply reply)
    {
        if (reply.Header("Set-Cookie").FirstOrDefault(value => value.Contains(NAME, StringComparison.Ordinal)) is not { } session)
            return;
        PersistentData.SetString(KEY, session);
        PersistentData.Save();
    }

    /// <summary>
    /// The number of sessions that were dropped. When it has changed since a request was sent, the cookie in the answer belongs to a
    /// dropped session and must not be stored.
    /// </summary>
    internal static int Endings { get; private set; }

    internal static void Drop()
    {
        Endings++;
        PersistentData.DeleteKey(KEY);
        PersistentData.Save();
    }
}
