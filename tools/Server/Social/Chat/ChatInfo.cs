namespace EmberAndOath.Server;

/// <summary>One line of a chat, with its sender as they were when they wrote it.</summary>
public sealed class ChatInfo
{
    public long userId;
    public string alias = "", text = "";
    public AvatarType avatarType;
    public Country country;
    public bool admin;
    public string? userClanName;
    public long creationDate;

    public long recipientUserId, matchId;
    public int teamId = ChatAddress.NO_TEAM;
    public bool spectator;
    public string? clanId;
}
