/*
 * Plain data of one user's view of a conversation with another.
 */
namespace EmberAndOath.Server;

public sealed class UserConversation
{
    public long userId, otherUserId;
    public long lastMessageDate, lastReadDate;
    public bool closed;
}
