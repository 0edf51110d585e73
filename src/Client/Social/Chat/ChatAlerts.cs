namespace EmberAndOath.Client;

/// <summary>How much is unread: by channel (<see cref="ChatSource.GetAlertKey"/>), by friend request, and in sum.</summary>
public sealed class ChatAlerts
{
    public const string TOTAL = "total", CHATS = "chats", FRIENDS = "friends", FRIENDS_PENDING = "friends_pending", SUPPORT = "support";

    /// <summary>Beginnings of keys.</summary>
    public const string CHANNELS = "chats_", MATCHES = "chats_match_", CLANS = "chats_clan_", REQUEST_OF = "friends_pending_";

    private readonly Dictionary<string, int> counts = [];

    /// <summary>Whose they are.</summary>
    public long UserId { get; init; }

    public int this[string key]
    {
        get => counts.GetValueOrDefault(key);
        set => counts[key] = value;
    }

    /// <returns>Whether anything was unread.</returns>
    public bool ClearAll(string prefix, string? except = null)
    {
        List<string> unread = KeysWith(prefix).FindAll(key => key != except && counts[key] > 0);
        unread.ForEach(key => counts[key] = 0);
        return unread.Count > 0;
    }

    public void AddUp()
    {
        this[CHATS] = KeysWith(CHANNELS).Sum(key => counts[key]);
        this[FRIENDS] = this[FRIENDS_PENDING] = KeysWith(REQUEST_OF).Sum(key => counts[key]);
        this[TOTAL] = this[SUPPORT] + this[CHATS] + this[FRIENDS];
    }

    private List<string> KeysWith(string prefix) => [.. counts.Keys.Where(key => key.StartsWith(prefix, StringComparison.Ordinal))];
}
