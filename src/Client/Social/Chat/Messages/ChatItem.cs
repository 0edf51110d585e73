/*
 * Shows one chat message as a row. ChatMessagesListAdapter reuses rows that have left the sight
 * and calls Initialize for each new message, so what one message sets must be set or cleared for
 * the next.
 */
namespace EmberAndOath.Client;

/// <summary>A message of a channel. A click opens the sender's menu.</summary>
public sealed class ChatItem : MessageRow
{
    /// <summary>Enough for the longest message that can be typed, and not for hundreds of line breaks.</summary>
    private const int MOST_LINES = 16;

    public ChatItem()
    {
        MostLines = MOST_LINES;
        avatarView.Touchable = true;
        avatarView.onClick += ButtonClick_User;
        balloon.onClick += ButtonClick_User;
    }

    public ChatInfo ChatInfo { get; private set; } = null!;

    public void Initialize(ChatInfo chatInfo)
    {
        ChatInfo = chatInfo;
        bool isOwn = chatInfo.userId == InformationController.LocalUserId;
        nameLabel.Written = chatInfo.alias;
        clanLabel.Written = chatInfo.userClanName;
        // Set in both cases, because the row may have shown a clan member before.
        clanLabel.Active = !string.IsNullOrEmpty(chatInfo.userClanName);
        adminMarker.Active = chatInfo.admin;
        avatarView.Show(chatInfo.userId, chatInfo.avatarType, chatInfo.country);
        if (!isOwn && CacheManager.Instance.FindKnownUser(chatInfo.userId) is { } known)
            avatarView.PlayerColor = known.accountInfo.colorType.Value;
        Show(chatInfo.text, chatInfo.creationDate, isOwn);
    }

    public void ButtonClick_User()
    {
        // Kept apart from ChatInfo, which may belong to another message by the time the player
        // chooses to copy.
        string text = ChatInfo.text;
        var copy = new TooltipOption(LocKey.COPY, "Copy", () => Sharing.Copy(text));
        TooltipManager.Instance.ShowUserTooltip(ChatInfo.userId, portrait.Rect, extraOptions: [copy]);
    }
}
