/*
 * Follows voice calls from the button or an incoming request to the connected channel, and through
 * what may interrupt them: hanging up, blocking, a pause, a late token or signing out. A call
 * needs a login token and then a channel token from the server before the pretend voice service is
 * joined. The tests delay or count these requests to reach the moments in between. Each begins
 * with the clan's chat open, and VoiceChatManager is the shared state that most assertions read.
 */
namespace EmberAndOath.Client.Tests;

public sealed class VoiceTests : ChatTest
{
    private const string LOGIN_TOKEN = "/api/social/getLoginAccessToken", CHANNEL_TOKEN = "/api/social/getJoinChannelAccessToken";

    public VoiceTests()
    {
        Arrive();
        Open(Clan);
    }

    private static VoiceChatManager Voice => VoiceChatManager.Instance;

    [Fact]
    public void A_call_to_a_friend_takes_the_place_of_the_clans_and_rings()
    {
        Stage.Press(View.voiceChatButton);
        WaitUntil(() => Voice.IsConnectedToChannel);
        Assert.False(View.voiceChatButton.Interactable);

        Chat.StartVoiceChatWithFriend(RECRUIT, "Robin");
        WaitUntil(() => Voice.IsConnectedToChannel);
        Settle();

        // Two calls but a single login token: the second call changes the channel and keeps the
        // login. The friend is notified once, as the clan's call sends no request.
        Assert.Equal(("p2p_101_102", 1, 1), (Voice.ChannelId, Server.CountOf("VOICE_CHAT_REQUEST"), Server.CountOf(LOGIN_TOKEN)));
        Stage.Read(Localization.Say(LocKey.VOICE_CHAT_NOBODY_THERE));
    }

    /// <summary>
    /// The two requests are the two points at which a call can still be waiting, and each is
    /// combined with both ways of breaking it off.
    /// </summary>
    [Theory]
    [InlineData(CHANNEL_TOKEN, "hang up")]
    [InlineData(CHANNEL_TOKEN, "pause")]
    [InlineData(LOGIN_TOKEN, "hang up")]
    [InlineData(LOGIN_TOKEN, "pause")]
    public void A_token_that_comes_too_late_connects_nothing(string request, string reason)
    {
        Server.Delay(request, 1);
        Chat.ButtonClick_VoiceChat();
        // For the login token the condition holds at once, so the interruption follows directly on
        // the press. For the channel token the login has to be through first.
        WaitUntil(() => request == LOGIN_TOKEN || Voice.IsFetchingChannelAccessToken);

        if (reason == "pause")
            GameLoop.Paused.Invoke(true);
        else
            Chat.ButtonClick_HangUp();
        // The assertion means something only once the delayed answer has really arrived, since
        // before that nothing could have connected anyway.
        LetAnswerCome(request);

        Assert.False(Voice.IsConnectedToChannel || Voice.IsBusy || View.callStrip.Active);
    }

    [Fact]
    public void Blocking_a_caller_ends_the_call_and_silences_him()
    {
        Chat.StartVoiceChatWithFriend(RECRUIT, "Robin");
        WaitUntil(() => Voice.IsConnectedToChannel);

        Relations.Block(Menu, RECRUIT);
        Settle();
        // Both kinds of invitation are delivered after the block, and neither may bring up a view.
        Menu.HandleMessage(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = RECRUIT }));
        Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = RECRUIT }));
        Settle();

        Assert.False(Voice.IsBusy || Voice.IsConnectedToChannel);
        Assert.Null(Scenes.FindFirst<InvitationView>());
    }

    [Fact]
    public void Two_who_call_each_other_at_once_arent_asked_whether_they_want_to_talk()
    {
        Chat.StartVoiceChatWithFriend(RECRUIT, "Robin");
        // This request arrives while the own call to the same friend is still being set up, so it
        // counts as consent and must not open an invitation.
        Menu.HandleMessage(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = RECRUIT }));
        WaitUntil(() => Voice.IsConnectedToChannel);
        Settle();

        Assert.Null(Scenes.FindFirst<InvitationView>());
    }

    [Theory]
    [InlineData("is blocked")]
    [InlineData("waits for too long")]
    public void An_incoming_call_stops_ringing_when_its_caller(string reason)
    {
        Menu.HandleMessage(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = RECRUIT }));
        VoiceChatRequestViewController invitation = WaitFor<VoiceChatRequestViewController>();
        // The match request comes from somebody else, so blocking RECRUIT ends only the call. It
        // has to wait behind the call and appear once that has gone.
        Menu.HandleMessage(new MatchRequestMessage(new MatchRequest { userId = 8 }));
        Settle();
        Assert.False(Screens.Get<MatchRequestViewController>().IsOpen());   // its buttons would lie over those of the call

        // Either way the invitation has to close without a button being pressed: through the
        // block, or after 31 seconds without an answer.
        if (reason == "is blocked")
            Relations.Block(Menu, RECRUIT);
        else
            Stage.StepSeconds(31);
        WaitUntil(() => !invitation.IsOpen() && Screens.Get<MatchRequestViewController>().IsOpen());
    }

    [Fact]
    public void A_call_that_nobody_has_answered_rings_on_in_the_match()
    {
        Menu.HandleMessage(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = RECRUIT }));
        WaitFor<VoiceChatRequestViewController>();

        Server.StartMatch(QueueType.EMBER_AND_OATH_1V1, Accounts.VETERAN);
        WaitUntil(() => Alert == Localization.Say(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH));
        Answer(LocKey.YES);
        // The invitation came before the match, so the call must be carried over the change of
        // scene and turn up there as a notice.
        WaitUntil(() => Scenes.FindFirst<CallNotice>() is { IsShown: true });
        Scenes.FindFirst<CallNotice>()!.ButtonClick_Accept();
        WaitUntil(() => Voice.IsConnectedToChannel);

        Assert.Equal("p2p_101_102", Voice.ChannelId);
    }

    [Fact]
    public void The_late_token_of_an_earlier_call_leaves_the_new_one_alone()
    {
        Server.Delay(CHANNEL_TOKEN, 1);
        Chat.ButtonClick_VoiceChat();
        // The first call must have asked for its token before the second one starts, or there
        // would be no late answer to ignore.
        WaitUntil(() => Server.CountOf(CHANNEL_TOKEN) == 1);

        Chat.StartVoiceChatWithFriend(RECRUIT, "Robin");
        LetAnswerCome(CHANNEL_TOKEN);
        WaitUntil(() => Voice.IsConnectedToChannel);

        // Read from the pretend service and not from the manager, because a late token could join
        // the wrong channel while the manager still names the right one.
        Assert.Equal("p2p_101_102", Pretend.Get<PretendVoice>().Login!.Channel!.Id.Name);
    }

    [Fact]
    public void After_the_service_has_ended_a_login_the_next_call_works()
    {
        Chat.ButtonClick_VoiceChat();
        WaitUntil(() => Voice.IsConnectedToChannel);

        // The logout happens at the service, without the manager having asked for it. The next
        // press has to notice this and log in again instead of relying on the old login.
        Pretend.Get<PretendVoice>().Login!.Logout();
        Stage.Press(View.voiceChatButton);

        WaitUntil(() => Voice.IsConnectedToChannel);
    }

    [Fact]
    public void Without_a_service_the_game_says_so()
    {
        PlatformServices.Voice = new NoVoice();

        Chat.ButtonClick_VoiceChat();
        WaitUntil(() => !Voice.IsBusy);

        Stage.Read(LocKey.ERROR_JOINING_VOICE_CHAT);
        Assert.True(View.voiceChatButton.Interactable);
    }

    [Fact]
    public void Signing_out_ends_the_call_and_throws_away_what_was_half_written()
    {
        Chat.ButtonClick_VoiceChat();
        WaitUntil(() => Voice.IsConnectedToChannel);
        View.input.textField.Text = "Don’t tell anybody, but";

        SigningOut.Run();
        // No frame passes between signing out and this check, so the call has to end within Run
        // itself.
        Assert.False(Voice.IsConnectedToChannel || Voice.IsLoggedIn);
        Assert.Equal("", View.input.textField.Text);
    }

    [Fact]
    public void Whoever_signs_in_after_an_expired_session_finds_no_call_and_no_half_written_message()
    {
        Chat.ButtonClick_VoiceChat();
        WaitUntil(() => Voice.IsConnectedToChannel);
        View.input.textField.Text = "Don’t tell anybody, but";

        ConnectionManager.Instance.Shutdown();
        Assert.False(Voice.IsConnectedToChannel || Voice.IsLoggedIn);   // already at the sign-in

        // A different account signs in, which would otherwise find the text typed by the one
        // before.
        ConnectAs(Accounts.RECRUIT);
        Assert.Equal("", View.input.textField.Text);
    }

    [Fact]
    public void The_microphone_is_asked_for_once()
    {
        var refusal = new Refusal();
        PlatformServices.Permissions = refusal;
        List<VoiceChatError> errors = [];
        Voice.OnLoginError += errors.Add;

        Chat.ButtonClick_VoiceChat();
        Stage.Press(LocKey.OK);
        // Regaining the focus is what happens when a system dialog closes. It must not lead to a
        // second request for the permission.
        GameLoop.FocusChanged.Invoke(true);
        Chat.ButtonClick_VoiceChat();

        // The second attempt fails with the same error but without asking again, hence two errors
        // and one request.
        Assert.Equal([VoiceChatError.PERMISSION_REQUIRED, VoiceChatError.PERMISSION_REQUIRED], errors);
        Assert.Equal(1, refusal.Asked);
    }

    /// <summary>
    /// Returns when the delayed answer to the request has been dealt with. The request must have
    /// reached the server before time is let pass there, and the later request then serves as a
    /// marker: once it is answered, the delayed answer has come too.
    /// </summary>
    private void LetAnswerCome(string request)
    {
        WaitUntil(() => Server.CountOf(request) > 0);
        Server.LetPass(2);
        Ask<PolicyServiceResult>(done => PolicyService.UnblockUser(RECRUIT, done));   // any later request: its answer comes after the delayed one
        WaitUntil(() => !Voice.IsBusy);
        Settle();
    }

    /// <summary>
    /// Grants nothing and counts how often it was asked, so that repeated requests become visible.
    /// </summary>
    private sealed class Refusal : IPermissions
    {
        public int Asked { get; private set; }

        public bool IsGranted(string permission) => false;

        public void Request(string permission) => Asked++;
    }
}
