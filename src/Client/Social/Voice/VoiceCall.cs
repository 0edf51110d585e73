namespace EmberAndOath.Client;

/// <summary>Whom the player talks to: a friend, the team or the clan. <see cref="VoiceChatManager"/> makes the connection.</summary>
public sealed class VoiceCall : Component
{
    public Signal OnChanged = new();

    private VoiceChatTarget? target;

    // A new call first leaves the previous channel. End must keep the new target then.
    private bool isChangingChannel;

    private bool wasAnswered;

    /// <summary>The call runs, or is being set up.</summary>
    public bool IsActive => Voice.IsBusy || IsConnected;

    public bool IsConnected => Voice.IsConnectedToChannel;

    /// <summary>The name of the target, or that nobody is there yet, prepared for a label.</summary>
    public string Partner => IsConnected && !Voice.HasCompany ? Localization.Say(LocKey.VOICE_CHAT_NOBODY_THERE) : target?.Title ?? "";

    private static VoiceChatManager Voice => VoiceChatManager.Instance;
    private static AccountInfo Account => InformationController.Instance.UserInfo.accountInfo;

    public void Begin(VoiceChatTarget target)
    {
        this.target = target;
        wasAnswered = false;
        ServiceSettings settings = ServiceSettings.Current;
        Voice.Initialize(settings.VOICE_CHAT_URL, settings.VOICE_CHAT_DOMAIN, settings.VOICE_CHAT_ISSUER);
        Voice.Login(Account.userId);
        OnChanged.Invoke();
    }

    public void HangUp()
    {
        Voice.LeaveChannel();
        End();
    }

    public void LogOut()
    {
        Voice.Logout();
        End();
    }

    /// <summary>Whether the player talks to that friend, or is calling him.</summary>
    public bool IsWith(long userId) => IsActive && target is VoiceChatFriendInfo friend && friend.userId == userId;

    /// <summary>Ends a call with that friend, also while it is still being set up.</summary>
    public void LeaveFriend(long userId)
    {
        if (target is VoiceChatFriendInfo friend && friend.userId == userId)
            HangUp();
    }

    /// <summary>Ends a call with the team, also while it is still being set up.</summary>
    public void LeaveMatch()
    {
        if (target is VoiceChatMatchInfo)
            HangUp();
    }

    protected override void Start()
    {
        WhileAlive.Listen(Voice.OnLoginSuccess, OnLoginSuccess);
        WhileAlive.Listen(Voice.OnLoginError, OnLoginError);
        WhileAlive.Listen(Voice.OnLogout, OnChanged.Invoke);
        WhileAlive.Listen(Voice.OnJoinChannelSuccess, OnJoinChannelSuccess);
        WhileAlive.Listen(Voice.OnJoinChannelError, OnJoinChannelError);
        WhileAlive.Listen(Voice.OnCompanyChanged, OnCompanyChanged);
        WhileAlive.Listen(Voice.OnLeaveChannel, End);
        WhileAlive.Listen(Voice.OnAttemptDropped, End);
        WhileAlive.Listen(InformationController.Instance.OnSessionEnded, LogOut);   // or the microphone would stay open behind the sign-in
    }

    private void OnLoginSuccess()
    {
        if (target is not null)
        {
            isChangingChannel = true;
            Voice.JoinChannel(target.ChannelName);
            isChangingChannel = false;
        }
        OnChanged.Invoke();
    }

    private void OnLoginError(VoiceChatError error)
    {
        ToastViewController.Instance.Show(error.GetLocKey());
        End();
    }

    // When the friend has gone, the call is over. Otherwise he could come back unnoticed, and listen.
    private void OnCompanyChanged()
    {
        if (wasAnswered && !Voice.HasCompany && target is VoiceChatFriendInfo)
        {
            HangUp();
            return;
        }

        wasAnswered = Voice.HasCompany;
        OnChanged.Invoke();
    }

    // A friend who accepts a request finds the caller in the channel, and therefore sends no request back.
    private void OnJoinChannelSuccess()
    {
        wasAnswered = Voice.HasCompany;
        if (target is VoiceChatFriendInfo friend && Voice.GetParticipant(friend.userId) is null)
        {
            var request = new VoiceChatRequest { userId = Account.userId, alias = Account.alias.Value ?? "" };
            ChatModule.VoiceChatRequest(friend.userId, request, _ => { });
        }
        OnChanged.Invoke();
    }

    private void OnJoinChannelError(VoiceChatError error)
    {
        ToastViewController.Instance.Show(error.GetLocKey());
        OnChanged.Invoke();
    }

    private void End()
    {
        if (!isChangingChannel)
            target = null;
        OnChanged.Invoke();
    }
}
