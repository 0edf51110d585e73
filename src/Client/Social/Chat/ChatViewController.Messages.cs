using System.Numerics;
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

// A channel's history, what the player writes, and what arrives. The player's own lines arrive like everybody's.
public sealed partial class ChatViewController : IMessageConsumer
{
    private const float BALLOON_SECONDS = 2, BALLOON_WIDTH = 1500;

    // What the pushes of one frame ask for is done once, after the last of them.
    private readonly HashSet<long> conversationsRead = [];
    private bool hasClanDateToSave, hasNewCounts, hasNewMessages, isSoundDue;

    // Answers are handed out before pushes, so the push of a history's last line may still be waiting.
    private List<ChatInfo>? freshHistory;

    public bool CanChatInSection() => ChatChannels.CanChatIn(CurrentSource);

    public void UpdateMessages()
    {
        ChatSource asked = CurrentSource;
        ChatModule.GetChat(asked.userId, asked.matchId, asked.teamId, asked.type == MATCH_SPECTATORS, asked.clanId, (result, chats) =>
        {
            if (Succeeded(result) && ReferenceEquals(asked, CurrentSource))
                SetMessages(asked.type == USER ? chats! : chats!.FindAll(chat => !IsBlocked(chat.userId)));
        });
    }

    /// <param name="chats">Oldest first.</param>
    public void SetMessages(List<ChatInfo> chats)
    {
        long readUntil = chats.Count > 0 ? MarkAsRead(CurrentSource, chats[^1].creationDate) : 0;
        view.messages.SetItems(chats, readUntil > 0 ? chats.FindIndex(chat => chat.creationDate > readUntil) : -1);
        if (chats.Count > 0)
            view.ShowNotice(NeedsNonFriendNotice(chats));

        freshHistory = chats;
        ReportWhatWasRead();
        ClearAlert(CurrentSource.GetAlertKey());
    }

    public void ButtonClick_Send()
    {
        if (!CanChatInSection())
        {
            PointerDown_Input();
        }
        else if (view.input.TakeText() is { } text)
        {
            ChatSource to = CurrentSource;
            ChatModule.SendChat(text, to.userId, to.matchId, to.teamId, to.type == MATCH_SPECTATORS, to.clanId, result => Succeeded(result));
            view.messages.idxOfFirstUnread = -1;
        }
    }

    public void PointerDown_Input()
    {
        if (CanChatInSection())
            return;

        UIBalloonHelpViewController.Instance.ShowHint(Localization.Say(LocKey.CANNOT_CHAT_WITH_PLAYERS_IN_MATCH), view.input.textField,
            TooltipSide.TOP, BALLOON_SECONDS, BALLOON_WIDTH, offset: new Vector2(0, 100));
    }

    public void ButtonClick_CloseNotice()
    {
        view.ShowNotice(false);
        PersistentData.SetBool(Variables.NON_FRIEND_MESSAGE_NOTICE_SEEN, true);
        PersistentData.Save();
    }

    public bool CanHandleMessage(GameMessageType type) => type == GameMessageType.CHAT;

    public void HandleMessage(Message message)
    {
        if (InformationController.SignedInUser is not null && message is ChatMessage chat)
            ReceivedMessage(chat);
    }

    public void ReceivedMessage(ChatMessage message)
    {
        if (SharedJson.TryRead(message.chatJson, out ChatInfo? chat))
            AddChat(chat);
    }

    public void AddChat(ChatInfo chat)
    {
        ChatSource source = chat.GetSource();
        if (!channels.Reaches(source) || IsBlocked(chat.userId))
            return;

        if (source.type == USER)
            ConversationWith(source.userId).lastMessageDate = chat.creationDate;

        if (IsOpen() && source == CurrentSource)
        {
            if (!IsInFreshHistory(chat))
                view.messages.AddItemAtEnd(chat);
            MarkAsRead(source, chat.creationDate);
        }
        else if (CountsAsUnread(chat, source))
        {
            Alerts[source.GetAlertKey()]++;
            hasNewCounts = true;
            isSoundDue = !IsOpen();
        }
        hasNewMessages = true;
    }

    protected override void Update()
    {
        WebSocketManager.ProcessMessages(this);
        freshHistory = null;
        if (!hasNewMessages)
            return;

        ReportWhatWasRead();
        if (hasNewCounts)
            UpdateAlerts();
        if (isSoundDue)
            SoundController.Instance.PlayClip(SFX.MESSAGE_RECEIVED);
        if (IsOpen())
            UpdateSections(scrollToTop: false);
        hasNewMessages = hasNewCounts = isSoundDue = false;
    }

    /// <summary>Gives the date up to which the channel had been read before; 0 where that isn't kept.</summary>
    private long MarkAsRead(ChatSource source, long date)
    {
        long before = 0;
        if (source.type == CLAN)
        {
            string key = $"{Variables.LAST_READ_DATE}_clan_{source.clanId}";
            before = PersistentData.GetLong(key, 0);
            PersistentData.SetLong(key, date);
            hasClanDateToSave = true;
        }
        else if (source.type == USER)
        {
            UserConversation conversation = ConversationWith(source.userId);
            before = conversation.lastReadDate;
            conversation.lastReadDate = date;
            conversationsRead.Add(source.userId);
        }
        return before;
    }

    private void ReportWhatWasRead()
    {
        if (hasClanDateToSave)
            PersistentData.Save();
        foreach (long userId in conversationsRead)
            ChatModule.UpdateConversation(userId, close: false);

        hasClanDateToSave = false;
        conversationsRead.Clear();
    }

    private bool IsInFreshHistory(ChatInfo chat) =>
        freshHistory?.Exists(known => (known.creationDate, known.userId, known.text) == (chat.creationDate, chat.userId, chat.text)) == true;

    private bool NeedsNonFriendNotice(List<ChatInfo> chats) => CurrentSource is { type: USER, userId: var other }
        && User.userFriendships.GetValueOrDefault(other) is not { state: FriendshipState.ACCEPTED }
        && chats.TrueForAll(chat => chat.userId == other)
        && !PersistentData.GetBool(Variables.NON_FRIEND_MESSAGE_NOTICE_SEEN, false);

    private static bool CountsAsUnread(ChatInfo chat, ChatSource source) =>
        source.type != GLOBAL && chat.userId != User.accountInfo.userId && !User.userSetting.mutedChats.Contains(source.GetAlertKey())
        && !User.policyInfo.HasChatBan() && !User.policyInfo.HasTemporaryOnlineBan() && !User.policyInfo.HasPermanentOnlineBan();

    private static UserConversation ConversationWith(long userId) => User.userConversations.TryGetValue(userId, out UserConversation? known)
        ? known
        : User.userConversations[userId] = new UserConversation { userId = User.accountInfo.userId, otherUserId = userId };

    private static bool IsBlocked(long userId) => User.policyInfo.blockedUserIds.Contains(userId);

    private static bool Succeeded(ChatModuleResult result)
    {
        if (result != ChatModuleResult.SUCCESS)
            AlertViewController.Instance.Tell(result.GetLocKey());
        return result == ChatModuleResult.SUCCESS;
    }
}
