/*
 * Holds the widgets of the chat window and switches its parts for ChatViewController. The fields
 * start as null, so they must be filled before a Show method is called. Each Show method changes
 * together whatever belongs to one part, such as a button's mark and its panel, so that the two
 * can't disagree.
 */
namespace EmberAndOath.Client;

public sealed class ChatView : View
{
    public ChatFrame frame = null!;

    public CallStrip callStrip = null!;
    public PooledList<ChatSectionItem, ChatSectionInfo> sections = null!;
    public ChatSideButton friendsButton = null!, supportButton = null!;
    public RoundButton settingsButton = null!;

    public Box chatPanel = null!, nonFriendNotice = null!;
    public ChatMessagesListAdapter messages = null!;
    public RoundButton closeNoticeButton = null!, voiceChatButton = null!;
    public MessageInput input = null!;

    public Box friendsRoom = null!;

    public Box supportPanel = null!;
    public PooledList<SupportItem, UserFeedback> supportList = null!;
    public MessageInput supportInput = null!;

    public void ShowFriends(bool isShown)
    {
        friendsButton.IsCurrent = isShown;
        friendsRoom.Active = isShown;
        frame.HasWell = !isShown;
    }

    public void ShowSupport(bool isShown)
    {
        supportButton.IsCurrent = isShown;
        supportPanel.Active = isShown;
    }

    public void ShowCall(bool isInCall, bool isConnected, string partner)
    {
        callStrip.Active = isInCall;
        callStrip.Show(isConnected, partner);
        // The list of channels moves below the strip during a call and back afterwards. ShowNotice
        // does the same with the messages.
        sections.Place = ChatLayout.Sections(belowCall: isInCall);
    }

    public void ShowNotice(bool isShown)
    {
        nonFriendNotice.Active = isShown;
        messages.Place = ChatLayout.Messages(belowNotice: isShown);
    }
}
