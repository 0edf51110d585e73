namespace EmberAndOath.Client;

/// <summary>Keys of what is unread in the chat. Each channel has its own as well, see <see cref="ChatSource.GetAlertKey"/>.</summary>
public static class ChatAlerts
{
    /// <summary>The sum of all channels.</summary>
    public const string CHATS = "chats";

    /// <summary>Groups of channels that are cleared together.</summary>
    public const string MATCHES = "chats_match", CLANS = "chats_clan";

    /// <summary>Sums of requests for friendship, each of which has the key "friends_pending_" and the id of who sent it.</summary>
    public const string FRIENDS = "friends", FRIENDS_PENDING = "friends_pending";

    /// <summary>1 while the staff's last reply is unread.</summary>
    public const string SUPPORT = "support";
}
