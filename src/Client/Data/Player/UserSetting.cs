namespace EmberAndOath.Client;

/// <summary>The settings that are stored on the server, and so are the same on all devices.</summary>
public sealed class UserSetting : IClearable
{
    public bool allowMessagesFromNonFriends;
    public bool hideOnlineStatus;
    public bool notifications;
    public float menuChatOpacity;
    public float gameChatOpacity;
    public HashSet<string> mutedChats = [];

    public void Clear() => mutedChats.Clear();
}
