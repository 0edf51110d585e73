namespace EmberAndOath.Client;

// Whom the player talks to: a friend, the team or the clan.
public sealed partial class ChatViewController
{
    private VoiceChatTarget? voiceTarget;

    // The channel that is left meanwhile is that of the call before.
    private bool isChangingCall;

    private static VoiceChatManager Voice => VoiceChatManager.Instance;

    public void StartVoiceChatWithFriend(long friendUserId, string friendAlias) => Call(new VoiceChatFriendInfo(friendUserId, friendAlias));

    public void StartVoiceChatWithMatchParticipants(long matchId, int team) => Call(new VoiceChatMatchInfo(matchId, team));

    public void StartVoiceChatWithClan(string clanId, string name) => Call(new VoiceChatClanInfo(clanId, name));

    public void StopVoiceChat() => Voice.LeaveChannel();

    public void ButtonClick_VoiceChat()
    {
        if (CurrentSource is { type: ChatMessageSourceType.CLAN, clanId: { } clanId })
        {
            StartVoiceChatWithClan(clanId, InformationController.Instance.ClanInfo?.clan.name ?? "");
        }
        else if (CurrentSource.type == ChatMessageSourceType.USER)
        {
            CacheManager.Instance.GetUserInfo(CurrentSource.userId, (success, friend) =>
            {
                if (success)
                    StartVoiceChatWithFriend(friend!.accountInfo.userId, friend.accountInfo.alias.Value ?? "");
            });
        }
    }

    public void ButtonClick_HangUp()
    {
        StopVoiceChat();
        EndCall();
    }

    public void UpdateVoiceChat()
    {
        if (!IsOpen())
            return;

        bool isInCall = Voice.IsConnectedToChannel || Voice.IsBusy;
        view.ShowCall(isInCall, Voice.IsConnectedToChannel, voiceTarget?.Title ?? "");
        view.voiceChatButton.Interactable = !isInCall && CurrentSource.type is ChatMessageSourceType.USER or ChatMessageSourceType.CLAN;
    }

    private void ListenToVoiceChat()
    {
        WhileAlive.Listen(Voice.OnLoginSuccess, OnLoginSuccess);
        WhileAlive.Listen(Voice.OnLoginError, OnLoginError);
        WhileAlive.Listen(Voice.OnLogout, UpdateVoiceChat);
        WhileAlive.Listen(Voice.OnJoinChannelSuccess, OnJoinChannelSuccess);
        WhileAlive.Listen(Voice.OnJoinChannelError, OnJoinChannelError);
        WhileAlive.Listen(Voice.OnLeaveChannel, EndCall);
        WhileAlive.Listen(Voice.OnAttemptDropped, EndCall);
    }

    private void Call(VoiceChatTarget target)
    {
        voiceTarget = target;
        ServiceSettings settings = ServiceSettings.Current;
        Voice.Initialize(settings.VOICE_CHAT_URL, settings.VOICE_CHAT_DOMAIN, settings.VOICE_CHAT_ISSUER);
        Voice.Login(User.accountInfo.userId);
        UpdateVoiceChat();
    }

    private void OnLoginSuccess()
    {
        if (voiceTarget is not null)
        {
            isChangingCall = true;
            Voice.JoinChannel(voiceTarget.ChannelName);
            isChangingCall = false;
        }
        UpdateVoiceChat();
    }

    private void OnLoginError(VoiceChatError error)
    {
        ToastViewController.Instance.Show(error.GetLocKey());
        EndCall();
    }

    // A friend who accepts finds the caller in the channel, and so doesn't ring back.
    private void OnJoinChannelSuccess()
    {
        if (voiceTarget is VoiceChatFriendInfo friend && Voice.GetParticipant(friend.userId) is null)
        {
            var request = new VoiceChatRequest { userId = User.accountInfo.userId, alias = User.accountInfo.alias.Value ?? "" };
            ChatModule.VoiceChatRequest(friend.userId, request, _ => { });
        }
        UpdateVoiceChat();
    }

    private void OnJoinChannelError(VoiceChatError error)
    {
        ToastViewController.Instance.Show(error.GetLocKey());
        UpdateVoiceChat();
    }

    private void EndCall()
    {
        if (!isChangingCall)
            voiceTarget = null;
        UpdateVoiceChat();
    }
}
