/*
 * Plays matches against a pretend server to check which chat and voice channels a match offers. A
 * ranked duel has no channel for the opponents, so the client itself must turn a message away,
 * whereas a 2v2 team gets a text source and a voice channel, both derived from the match and team
 * ids. The tests press the real buttons and step the client until the views have followed.
 */
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client.Tests;

public sealed class MatchChatTests : ServerMatchTest
{
    private static ChatViewController Chat => ChatViewController.Instance;
    private static VoiceChatManager Voice => VoiceChatManager.Instance;

    [Fact]
    public void Opponents_of_a_ranked_duel_have_no_channel_and_cannot_write_in_private()
    {
        BeginDuel();
        // The conversation must exist beforehand, so that the refusal comes from sharing a match
        // and not from a missing conversation.
        Me.userConversations[Other.UserId] = new UserConversation { otherUserId = Other.UserId };
        SceneObject header = Match.headerPlayerListViewController.GetPlayerView(Other.UserId)!.SceneObject;
        TooltipManager.Instance.ShowUserTooltip(Other.UserId, header.Rect!);
        Stage.Press(LocKey.USER_TOOLTIP_CHAT);
        RunUntil(() => Chat.IsOpen() && Chat.view.sections.Items.Any());

        Chat.view.input.textField.Text = "Truce?";
        Chat.ButtonClick_Send();

        Stage.Read(LocKey.CANNOT_CHAT_WITH_PLAYERS_IN_MATCH);
        // Distinct keeps the order of first appearance, so this checks that clan rows come before
        // user rows and that no match source is among them.
        Assert.Equal([CLAN, USER], Chat.view.sections.Items.Select(row => row.ChatSectionInfo.chatSource.type).Distinct());
        // A count of 0 shows that the client refused by itself, before anything went to the
        // server.
        Assert.Equal(0, Server.CountOf("SEND_CHAT"));
        Assert.False(Match.VoiceChatController.Active);
    }

    [Fact]
    public void A_team_writes_in_its_own_channel()
    {
        Begin(QueueType.EMBER_AND_OATH_2V2, others: Accounts.RECRUIT);
        Stage.Press(Scenes.FindFirst<MatchChatButton>()!.chatButton);
        Run(1);

        Chat.view.input.textField.Text = "North first";
        Chat.ButtonClick_Send();

        RunUntil(() => Chat.view.messages.Data.Count == 1);
        Assert.Equal(new ChatSource { type = MATCH_TEAM, matchId = MatchId, teamId = Local.TeamId }, Chat.view.messages.Data[0].GetSource());
    }

    [Fact]
    public void The_teams_voice_channel_shows_who_speaks_and_ends_with_the_match()
    {
        Begin(QueueType.EMBER_AND_OATH_2V2, others: Accounts.RECRUIT);
        VoiceMarks marks = Match.headerPlayerListViewController.GetPlayerView(Local.UserId)!.SceneObject.GetAllBelow<VoiceMarks>().Single();

        Stage.Press(Match.VoiceChatController.loginButtonGo);
        RunUntil(() => Match.VoiceChatController.logoutButtonGo.Active);
        Assert.Equal($"match_{MatchId}_team_{Local.TeamId}", Voice.ChannelId);

        // Speech is raised at the pretend service, so the mark lights up only if the event travels
        // through the manager to the player's header view.
        Pretend.Get<PretendVoice>().Login!.Channel!.Speak(Local.UserId, isSpeaking: true);
        RunUntil(() => marks.speakingGo.Active);
        Match.inGameChatViewController.ButtonClick_OpenChat();
        Stage.Press(Match.inGameChatViewController.view.muteVoiceButtonGo);
        RunUntil(() => marks.mutedGo.Active);

        Enter();
        Assert.False(Voice.IsConnectedToChannel);
    }

    [Fact]
    public void Who_talks_and_writes_goes_on_with_both_after_a_resync()
    {
        Begin(QueueType.EMBER_AND_OATH_2V2, others: Accounts.RECRUIT);
        Stage.Press(Match.VoiceChatController.loginButtonGo);
        RunUntil(() => Match.VoiceChatController.logoutButtonGo.Active);
        Match.Ending.PresentGameOver();
        RunUntil(Match.gameOverViewController.IsOpen);
        Match.gameOverViewController.ButtonClick_Chat();
        RunUntil(Chat.IsOpen);

        // The match gets back the state that it has just written, so whatever closes or
        // disconnects here is due to the resync alone.
        Match.ApplyResync(Game.Write(), null, showMessage: false);
        Run(1);

        Assert.True(Voice.IsConnectedToChannel && Eyes.IsShown(Match.VoiceChatController.logoutButtonGo));
        Assert.True(Chat.IsOpen() && Match.IsPresentingModal());
        Chat.Close();
        // The chat was opened over the game-over screen, and closing it must also end the modal
        // state that the resync kept.
        RunUntil(() => !Match.IsPresentingModal());
    }
}
