using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The chat's window, with the channels, the friends and the support. There is one for all scenes; <see cref="ChatInbox"/>
/// receives the messages.
/// </summary>
public sealed partial class ChatViewController() : UIModalViewController<ChatView>(ChatLayout.Build)
{
    public static readonly SKColor SectionNormalColor = Palette.TEXT, SectionSelectedColor = Palette.PAPER_INK;
    public static readonly SKColor SectionAlertColor = Palette.EMBER.Bright;

    // What the player has begun to write in the other channels. It mustn't follow him: what is meant for a friend could go to the whole world.
    private readonly Dictionary<ChatSource, string> drafts = [];

    private FriendsViewController? friends;
    private SupportConversation support = null!;
    private Language viewLanguage;
    private long userId;

    // UpdateSections waits for the players' names. Only the answer to its last call may fill the list.
    private int lastSectionsUpdate;
    private bool areSectionsToScroll;
    private string? shownClanId;

    /// <summary>Null in samples and tests that build a single screen.</summary>
    public static ChatViewController Instance => Screens.Find<ChatViewController>()!;

    /// <summary>The channel for the next opening. Without one the window opens at the channel that was last shown.</summary>
    public ChatSource? ForceSource { get; set; }

    public ChatSource CurrentSource
    {
        get;
        internal set
        {
            if (viewGo is not null && field != value)
            {
                drafts[field] = view.input.TakeText() ?? "";
                view.input.GiveBack(drafts.GetValueOrDefault(value, ""));
            }
            field = value;
        }
    } = new();

    private static ChatInbox Inbox => ChatInbox.Instance;
    private static UserInfo User => InformationController.Instance.UserInfo;
    private bool HasChannel => CurrentSource.type != ChatMessageSourceType.NONE;

    /// <summary>Opens at this channel, or without one at the channel that was last shown.</summary>
    public void Show(ChatSource? source, UIViewController presenter)
    {
        if (!PolicyController.CheckChatBan())
            return;

        ForceSource = source;
        PresentOver(presenter);
    }

    /// <summary>Opens at <see cref="ForceSource"/>.</summary>
    public void Show(UIViewController presenter) => Show(ForceSource, presenter);

    public override void Open()
    {
        base.Open();
        shownClanId = User.userClan.clanId.Value;
        ShowChannelIfThere(ForceSource ?? CurrentSource);
        UpdateSections(scrollToTop: true);
        UpdateOpacity();
        UpdateVoiceChat();
        view.frame.LeavesRoomForBanner = BannerAdController.Instance.BannerAdQueuedOrShowing;
    }

    // The list of requests would go on to count new ones as seen.
    public override void Close(Action? OnFinish) => base.Close(CloseFriends + OnFinish);

    /// <summary>Makes this the channel that was last shown. Otherwise, a player in a lobby would write to the whole world.</summary>
    public void OpenNextAt(ChatSource source)
    {
        if (!IsOpen())
            CurrentSource = source;
    }

    public List<ChatSource> GetSources() => Inbox.Channels.GetSources();

    /// <summary>Must be called when the player has got or lost a channel.</summary>
    public void UpdateChannels()
    {
        if (!IsOpen())
            return;

        if (HasChannel && !GetSources().Contains(CurrentSource))
            ShowChannelIfThere(CurrentSource);
        UpdateSections(scrollToTop: false);
    }

    public void ChangeSection(ChatSource source)
    {
        ShowChannel(source);
        UpdateSections(scrollToTop: false);
        UpdateVoiceChat();
    }

    public void CloseChatSection()
    {
        view.chatPanel.Active = false;
        CurrentSource = new ChatSource();
        UpdateSections(scrollToTop: false);
    }

    public void OpenFriends()
    {
        CloseChatSection();
        CloseSupport();
        view.ShowFriends(true);
        friends!.Open();
    }

    public void CloseFriends()
    {
        view.ShowFriends(false);
        friends!.Close();   // the page is hidden by now, so it closes at once, without an animation
    }

    public void OpenSupport()
    {
        CloseChatSection();
        CloseFriends();
        view.ShowSupport(true);
        support.Show();
        view.supportInput.TakeKeyboard();
        Inbox.ClearAlert(ChatAlerts.SUPPORT);
    }

    public void CloseSupport() => view.ShowSupport(false);

    public void UpdateSections(bool scrollToTop)
    {
        int update = ++lastSectionsUpdate;
        areSectionsToScroll |= scrollToTop;
        List<ChatSource> sources = GetSources();
        IEnumerable<long> userIds = sources.Where(source => source.type == ChatMessageSourceType.USER).Select(source => source.userId);
        CacheManager.Instance.GetUserInfos(userIds, (success, users) =>
        {
            if (!success || update != lastSectionsUpdate)
                return;

            // Who has deleted his account can't be written to any more, so his last message would count as unread for ever.
            foreach (ChatSource gone in sources.Where(source => source.type == ChatMessageSourceType.USER
                && !users!.Exists(user => user.accountInfo.userId == source.userId)))
                Inbox.CloseConversation(gone);

            view.sections.Show(ChatSectionInfo.Of(sources, users!));
            if (areSectionsToScroll)
                view.sections.ScrollToStart();
            areSectionsToScroll = false;
        });
    }

    public void UpdateOpacity()
    {
        if (MenuViewController.Current != null)
            view.frame.Opacity = User.userSetting.menuChatOpacity;
        else if (ChatChannels.Match != null)
            view.frame.Opacity = User.userSetting.gameChatOpacity;
    }

    public void ButtonClick_Friends() => OpenFriends();

    public void ButtonClick_Support() => OpenSupport();

    public void ButtonClick_SendSupport()
    {
        if (view.supportInput.TakeText() is { } text)
            support.Send(text);
    }

    public void ButtonClick_Settings() => Present<ChatSettingsViewController>();

    // The channels change when the player joins or leaves a clan.
    protected override void ShowRecords()
    {
        if (shownClanId == User.userClan.clanId.Value)
            return;

        shownClanId = User.userClan.clanId.Value;
        UpdateChannels();
    }

    protected override void Awake()
    {
        base.Awake();
        support = new SupportConversation(this);
        SceneObject.Add(Call);
        Inbox.GetShownSource = () => IsOpen() ? CurrentSource : null;
        WhileAlive.Listen(Inbox.OnMessage, OnMessage);
        WhileAlive.Listen(Inbox.OnMessagesCounted, OnMessagesCounted);
        WhileAlive.Listen(Call.OnChanged, UpdateVoiceChat);
        WhileAlive.Listen(InformationController.Instance.OnInformationInitialized, OnSignedIn);
    }

    protected override void Start()
    {
        WhileAlive.Listen(Scenes.Unloaded, OnSceneUnloaded);
        WhileAlive.Listen(EventsManager.Instance.OnSigningOut, ForgetAccount);
        WhileAlive.Listen(ConnectionManager.Instance.connectionReadyEvent, ReloadMessages);
    }

    protected override void Connect()
    {
        viewLanguage = Localization.SelectedLanguage;
        friends?.SceneObject.Destroy();
        friends = new FriendsViewController { Room = view.friendsRoom.SceneObject };
        SceneObject.AddChild(new SceneObject("Friends", friends));

        view.friendsButton.onClick += ButtonClick_Friends;
        view.supportButton.onClick += ButtonClick_Support;
        view.settingsButton.onClick += ButtonClick_Settings;
        view.input.OnSend += ButtonClick_Send;
        view.input.OnRefused += PointerDown_Input;
        view.closeNoticeButton.onClick += ButtonClick_CloseNotice;
        view.supportInput.OnSend += ButtonClick_SendSupport;
        view.voiceChatButton.onClick += ButtonClick_VoiceChat;
        view.callStrip.hangUpButton.onClick += ButtonClick_HangUp;
    }

    private void PresentOver(UIViewController presenter)
    {
        if (!IsOpen() && viewLanguage != Localization.SelectedLanguage)
            DropView();

        if (IsOpen())
            UIManager.PresentModal(this);   // called from a player's menu in this window; the window keeps its presenter
        else
            presenter.PresentOverAll(this);
    }

    private void ShowChannelIfThere(ChatSource wanted)
    {
        List<ChatSource> sources = GetSources();
        if (sources.Count == 0)
            OpenFriends();
        else
            ShowChannel(sources.Contains(wanted) ? wanted : sources[0]);
    }

    private void ShowChannel(ChatSource source)
    {
        view.messages.RemoveAll();
        CurrentSource = source;
        CloseFriends();
        CloseSupport();
        view.chatPanel.Active = true;
        view.input.IsBarred = !CanChatInSection();
        view.input.TakeKeyboard();
        UpdateMessages();
    }

    // After an expired session another player may sign in without OnSigningOut.
    private void OnSignedIn()
    {
        if (userId != 0 && userId != InformationController.LocalUserId)
            ForgetAccount();

        userId = InformationController.LocalUserId;
    }

    // The next player at this device must not find half-written messages.
    private void ForgetAccount()
    {
        ForceSource = null;
        CurrentSource = new ChatSource();
        drafts.Clear();
        if (viewGo is not null)
            view.supportInput.TakeText();
    }

    private void OnSceneUnloaded()
    {
        if (IsOpen())
            Close();
        Call.LeaveMatch();
        Inbox.LobbyMatchId = 0;
    }
}
