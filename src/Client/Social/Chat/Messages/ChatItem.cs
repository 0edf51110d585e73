namespace EmberAndOath.Client;

/// <summary>A message of a channel. A click opens the menu on who wrote it.</summary>
public sealed class ChatItem : MessageRow
{
    private static readonly ColorType[] GROUNDS =
        [ColorType.RED, ColorType.BLUE, ColorType.GREEN, ColorType.YELLOW, ColorType.MAGENTA, ColorType.ORANGE, ColorType.CYAN, ColorType.PURPLE];

    public ChatItem()
    {
        avatarView.Touchable = true;
        avatarView.onClick += ButtonClick_User;
        balloon.onClick += ButtonClick_User;
    }

    public ChatInfo ChatInfo { get; private set; } = null!;

    public void Initialize(ChatInfo chatInfo)
    {
        ChatInfo = chatInfo;
        bool isOwn = chatInfo.userId == InformationController.LocalUserId;
        (nameLabel.Written, clanLabel.Written) = (chatInfo.alias, chatInfo.userClanName);
        (clanLabel.Active, adminMarker.Active) = (!string.IsNullOrEmpty(chatInfo.userClanName), chatInfo.admin);
        (avatarView.Avatar, avatarView.Country, avatarView.PlayerColor) = (chatInfo.avatarType, chatInfo.country, ColorOf(chatInfo.userId, isOwn));
        Show(chatInfo.text, chatInfo.creationDate, isOwn);
    }

    public void ButtonClick_User()
    {
        string text = ChatInfo.text;
        TooltipManager.Instance.ShowUserTooltip(ChatInfo.userId, portrait.Rect, extraOptions: [new(LocKey.COPY, "Copy", () => Sharing.Copy(text))]);
    }

    // A message doesn't say its writer's colour. Strangers get one that tells them apart.
    private static ColorType ColorOf(long userId, bool isOwn) =>
        (isOwn ? InformationController.SignedInUser : CacheManager.Instance.FindKnownUser(userId))?.accountInfo.colorType.Value
        ?? GROUNDS[(ulong)userId % (ulong)GROUNDS.Length];
}
