using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

/// <summary>
/// Receives the chat's messages in every scene, also while the chat's window is closed. It counts what is unread, and tells the
/// server how far the player has read.
/// </summary>
public sealed class ChatInbox : Singleton<ChatInbox>, IMessageConsumer
{
    /// <summary>Raised for each message, the player's own included, but not for those of blocked players or of other matches.</summary>
    public Signal<ChatInfo> OnMessage = new();

    /// <summary>Raised once for all messages that have arrived in a frame.</summary>
    public Signal OnMessagesCounted = new();

    // What changes with new messages is saved, reported and shown once a frame, since many of them may arrive at once.
    private readonly HashSet<long> conversationsRead = [];
    private bool hasNewMessages, hasClanDateToSave, hasNewCounts, isSoundDue;
    private long ownerId;

    public ChatChannels Channels { get; } = new();

    /// <summary>What is unread, by the keys of <see cref="ChatAlerts"/>.</summary>
    public NewsCounts Alerts { get; } = new(ChatAlerts.CHATS, ChatAlerts.FRIENDS, ChatAlerts.FRIENDS_PENDING);

    public Signal OnAlertsChanged => Alerts.OnChanged;

    /// <summary>Gives the channel that the window shows, whose messages count as read; null while the window is closed.</summary>
    public Func<ChatSource?> GetShownSource { get; set; } = static () => null;

    /// <summary>The match whose online lobby is open, which has a channel for that time; otherwise 0.</summary>
    public long LobbyMatchId
    {
        set
        {
            Channels.LobbyMatchId = value;
            Alerts.Clear(ChatAlerts.MATCHES);
            UpdateAlerts();
        }
    }

    private static UserInfo User => InformationController.Instance.UserInfo;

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
        if (!Channels.Reaches(source) || User.policyInfo.blockedUserIds.Contains(chat.userId))
            return;

        if (source.type == USER)
            ConversationWith(source.userId).lastMessageDate = chat.creationDate;

        ChatSource? shown = GetShownSource();
        if (source == shown)
        {
            MarkAsRead(source, chat.creationDate);
        }
        else if (CountsAsUnread(chat, source))
        {
            Alerts[source.GetAlertKey()]++;
            hasNewCounts = true;
            isSoundDue = shown is null;
        }
        hasNewMessages = true;
        OnMessage.Invoke(chat);
    }

    /// <summary>Call this when the player sees the history of a channel.</summary>
    /// <param name="chats">Oldest first.</param>
    /// <returns>The date up to which the player had read the channel before; 0 if that is unknown.</returns>
    public long ReadHistory(ChatSource source, List<ChatInfo> chats)
    {
        long readUntil = chats.Count > 0 ? MarkAsRead(source, chats[^1].creationDate) : 0;
        ReportWhatWasRead();
        return readUntil;
    }

    public void CloseConversation(ChatSource source)
    {
        ChatModule.UpdateConversation(source.userId, close: true);
        User.userConversations.Remove(source.userId);
        ClearAlert(source.GetAlertKey());
    }

    public void ClearAlert(string key)
    {
        Alerts[key] = 0;
        UpdateAlerts();
    }

    public void UpdateAlerts() => OnAlertsChanged.Invoke();

    protected override void Awake()
    {
        base.Awake();
        WhileAlive.Listen(InformationController.Instance.OnInformationInitialized, CountWhatIsUnread);
        WhileAlive.Listen(InformationController.Instance.OnRefetched, CountWhatIsUnread);
        WhileAlive.Listen(InformationController.Instance.OnRecordsChanged, ForgetFormerClan);
        WhileAlive.Listen(InformationController.Instance.OnFriendshipUpdated, OnFriendshipUpdated);
    }

    protected override void Update()
    {
        WebSocketManager.ProcessMessages(this);
        if (!hasNewMessages)
            return;

        ReportWhatWasRead();
        if (hasNewCounts)
            UpdateAlerts();
        if (isSoundDue)
            SoundController.Instance.PlayClip(SFX.MESSAGE_RECEIVED);
        hasNewMessages = false;
        hasNewCounts = false;
        isSoundDue = false;
        OnMessagesCounted.Invoke();
    }

    private static bool CountsAsUnread(ChatInfo chat, ChatSource source) =>
        source.type != GLOBAL && chat.userId != User.accountInfo.userId && !User.userSetting.mutedChats.Contains(source.GetAlertKey())
        && !User.policyInfo.HasChatBan() && !User.policyInfo.HasTemporaryOnlineBan() && !User.policyInfo.HasPermanentOnlineBan();

    private static UserConversation ConversationWith(long otherUserId)
    {
        if (!User.userConversations.TryGetValue(otherUserId, out UserConversation? conversation))
        {
            conversation = new UserConversation { userId = User.accountInfo.userId, otherUserId = otherUserId };
            User.userConversations[otherUserId] = conversation;
        }
        return conversation;
    }

    /// <returns>The date up to which the channel had been read before; 0 for channels where that isn't kept.</returns>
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
        foreach (long otherUserId in conversationsRead)
            ChatModule.UpdateConversation(otherUserId, close: false);

        hasClanDateToSave = false;
        conversationsRead.Clear();
    }

    private void CountWhatIsUnread()
    {
        if (ownerId != User.accountInfo.userId)
        {
            ownerId = User.accountInfo.userId;
            Alerts.Clear(NewsCounts.TOTAL);
        }

        foreach (UserConversation conversation in User.userConversations.Values)
        {
            ChatSource source = ChatSource.OfUser(conversation.otherUserId);
            string key = source.GetAlertKey();
            bool isUnread = conversation.HasNewMessages() && !User.userSetting.mutedChats.Contains(key) && source != GetShownSource();
            Alerts[key] = isUnread ? Math.Max(1, Alerts[key]) : 0;
        }

        Alerts.Clear(ChatAlerts.FRIENDS_PENDING);
        foreach ((long userId, UserFriendship friendship) in User.userFriendships)
            CountRequest(userId, friendship);
        if (SupportConversation.HasUnreadReply)
            Alerts[ChatAlerts.SUPPORT] = 1;

        UpdateAlerts();
    }

    // The channel of a clan that the player has left can't be read any more.
    private void ForgetFormerClan()
    {
        if (InformationController.SignedInUser is { } user
            && Alerts.Clear(ChatAlerts.CLANS, except: ChatSource.OfClan(user.userClan.clanId.Value).GetAlertKey()))
            UpdateAlerts();
    }

    private void OnFriendshipUpdated(long otherUserId, UserFriendship? friendship)
    {
        CountRequest(otherUserId, friendship);
        UpdateAlerts();
        if (friendship is not null && FriendRequests.IsIncoming(friendship) && GetShownSource() is null)
            SoundController.Instance.PlayClip(SFX.MESSAGE_RECEIVED);
    }

    private void CountRequest(long userId, UserFriendship? friendship) => Alerts[$"{ChatAlerts.FRIENDS_PENDING}_{userId}"] =
        friendship is not null && FriendRequests.IsIncoming(friendship) && FriendRequests.IsUnseen(friendship) ? 1 : 0;
}
