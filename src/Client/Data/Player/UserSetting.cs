namespace EmberAndOath.Client;

/// <summary>The settings that follow the player from device to device.</summary>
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
