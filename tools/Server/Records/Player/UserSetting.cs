/*
 * Plain data; in a new instance messages and notifications are allowed and no chat is muted.
 */
namespace EmberAndOath.Server;

public sealed class UserSetting
{
    public bool allowMessagesFromNonFriends = true, hideOnlineStatus, notifications = true;
    public float menuChatOpacity = 1, gameChatOpacity = 0.85f;
    public HashSet<string> mutedChats = [];
}
