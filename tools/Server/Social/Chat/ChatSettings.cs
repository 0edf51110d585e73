/*
 * Replaces the user's settings as a whole, so each request must carry every value; Chats reads
 * allowMessagesFromNonFriends from them before it lets a stranger write or call.
 */
namespace EmberAndOath.Server;

public sealed class ChatSettings : Area
{
    [Handles("UPDATE_SETTINGS")]
    private static void Update(User user, bool allowMessagesFromNonFriends, float menuChatOpacity, float gameChatOpacity,
        bool hideOnlineStatus, bool notifications, HashSet<string> mutedChats) => user.info.userSetting = new()
    {
        allowMessagesFromNonFriends = allowMessagesFromNonFriends, menuChatOpacity = menuChatOpacity, gameChatOpacity = gameChatOpacity,
        hideOnlineStatus = hideOnlineStatus, notifications = notifications, mutedChats = mutedChats,
    };
}
