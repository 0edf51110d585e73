namespace EmberAndOath.Client;

/// <summary>What proves to our servers who plays: the "Set-Cookie" header of the last sign-in, stored as it came. Never to be logged.</summary>
public static class SessionCookie
{
    public const string KEY = Constants.ENVIRONMENT + Variables.QUILLON_COOKIE;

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
    /// Counts the sessions that have ended here. An answer to a request from before such an end must not bring the session back.
    /// </summary>
    internal static int Endings { get; private set; }

    internal static void Drop()
    {
        Endings++;
        PersistentData.DeleteKey(KEY);
        PersistentData.Save();
    }
}
