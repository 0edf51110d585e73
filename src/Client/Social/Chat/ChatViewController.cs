using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The one window for channels, friends and support. It lasts as long as the program and listens while it is closed, so that
/// the badges of every scene know what is unread.
/// </summary>
public sealed partial class ChatViewController() : UIModalViewController<ChatView>(ChatLayout.Build)
{
    public static readonly SKColor SectionNormalColor = Palette.TEXT, SectionSelectedColor = Palette.PAPER_INK;
    public static readonly SKColor SectionAlertColor = Palette.EMBER.Bright;

    private readonly ChatChannels channels = new();
    private FriendsViewController? friends;
    private Language viewLanguage;
    private long userId;

    // Counts the fillings of the list of channels: one that had to wait for names must not replace a later one.
    private int sectionsFilling;
    private bool areSectionsToScroll;

    /// <summary>Null where the services that all scenes share are missing.</summary>
    public static ChatViewController Instance => Screens.Find<ChatViewController>()!;

    /// <summary>The channel for the next opening. Without one it opens where it was left.</summary>
    public ChatSource? ForceSource { get; set; }

    public ChatSource CurrentSource { get; internal set; } = new();

    /// <summary>The match whose online lobby is open, which has a channel for that time; otherwise 0.</summary>
    public long LobbyMatchId
    {
        set
        {
            channels.LobbyMatchId = value;
            Alerts.Clear(ChatAlerts.MATCHES);
            UpdateAlerts();
        }
    }

    private static UserInfo User => InformationController.Instance.UserInfo;
    private bool HasChannel => CurrentSource.type != ChatMessageSourceType.NONE;

    /// <summary>Opens at this channel, or without one where it was left.</summary>
    public void Show(ChatSource? source, UIViewController presenter)
    {
        if (!PolicyController.CheckChatBan())
            return;

        ForceSource = source;
        PresentOver(presenter);
    }

    /// <summary>Opens at the channel that was last asked for.</summary>
    public void Show(UIViewController presenter) => Show(ForceSource, presenter);

    private void PresentOver(UIViewController presenter)
    {
        if (!IsOpen() && viewLanguage != Localization.SelectedLanguage)
            DropView();

        if (IsOpen())
            UIManager.PresentModal(this);   // from a player's menu within this window, which keeps its presenter
        else
            presenter.PresentOverAll(this);
    }

    public override void Open()
    {
        base.Open();
        List<ChatSource> sources = channels.GetSources();
        ChatSource wanted = ForceSource ?? CurrentSource;
        if (sources.Count == 0)
            OpenFriends();
        else
            ShowChannel(sources.Contains(wanted) ? wanted : sources[0]);

        UpdateSections(scrollToTop: true);
        UpdateOpacity();
        UpdateVoiceChat();
        view.frame.LeavesRoomForBanner = BannerAdController.Instance.BannerAdQueuedOrShowing;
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
        friends!.Close();   // out of sight by now, so it takes no time and its tabs begin anew
    }

    public void UpdateSections(bool scrollToTop)
    {
        int filling = ++sectionsFilling;
        areSectionsToScroll |= scrollToTop;
        List<ChatSource> sources = channels.GetSources();
        IEnumerable<long> userIds = sources.Where(source => source.type == ChatMessageSourceType.USER).Select(source => source.userId);
        CacheManager.Instance.GetUserInfos(userIds, (success, users) =>
        {
            if (!success || filling != sectionsFilling)
                return;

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

    public void ButtonClick_Settings() => Present<ChatSettingsViewController>();

    protected override void Awake()
    {
        base.Awake();
        WhileAlive.Listen(InformationController.Instance.OnInformationInitialized, OnSignedIn);
        WhileAlive.Listen(InformationController.Instance.OnRecordsChanged, ForgetFormerClan);
        WhileAlive.Listen(InformationController.Instance.OnFriendshipUpdated, OnFriendshipUpdated);
    }

    protected override void Start()
    {
        WhileAlive.Listen(Scenes.Loaded, OnSceneLoaded);
        WhileAlive.Listen(EventsManager.Instance.OnSigningOut, ForgetAccount);
        WhileAlive.Listen(ConnectionManager.Instance.connectionReadyEvent, OnConnectionReady);
        ListenToVoiceChat();
    }

    protected override void Connect()
    {
        viewLanguage = Localization.SelectedLanguage;
        friends?.SceneObject.Destroy();
        SceneObject.AddChild(new SceneObject("Friends", friends = new FriendsViewController { Room = view.friendsRoom.SceneObject }));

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

    private void OnConnectionReady()
    {
        if (IsOpen() && HasChannel)
            UpdateMessages();
    }

    // A session that has ended led here without a sign-out.
    private void OnSignedIn()
    {
        if (userId != 0 && userId != InformationController.LocalUserId)
        {
            ForgetAccount();
            Alerts.Clear(NewsCounts.TOTAL);
        }

        userId = InformationController.LocalUserId;
        CountWhatIsUnread();
    }

    // Ends the call, and throws away what was half written: the next player here may be somebody else.
    private void ForgetAccount()
    {
        Voice.Logout();
        EndCall();
        ForceSource = null;
        CurrentSource = new ChatSource();
        if (viewGo is null)
            return;

        view.input.TakeText();
        view.supportInput.TakeText();
    }

    private void OnSceneLoaded()
    {
        if (IsOpen())
            Close();
        if (voiceTarget is VoiceChatMatchInfo)
            ButtonClick_HangUp();   // also one that is still logging in

        LobbyMatchId = 0;
    }
}
