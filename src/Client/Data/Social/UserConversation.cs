namespace EmberAndOath.Client;

/// <summary>A private chat with one other player.</summary>
public sealed class UserConversation
{
    public long userId, otherUserId;
    public long lastMessageDate, lastReadDate;
    public bool closed;

    public bool HasNewMessages() => lastReadDate < lastMessageDate;
}
