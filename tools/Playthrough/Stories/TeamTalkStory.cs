/*
 * Opens the chat in the menu, then joins a team battle with random players and uses voice and text
 * chat there. Play runs it all in one session, and the chat's view is the same entry point in both
 * places; what changes is the source that the messages go to.
 */
namespace EmberAndOath.Playthrough;

internal sealed class TeamTalkStory : OnlineStory
{
    public override string Title => "The chat follows the player from the menu into a team match, where the team writes and talks";

    protected override string Account => Accounts.VETERAN;

    private static ChatView Chat => ChatViewController.Instance.view;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        game.Press(Key.TAB);
        game.See<ChatItem>();
        // The field takes the focus a little after the chat opens, and Escape is pressed only
        // then, so closing is tried from within the text field.
        game.StepUntil(() => Chat.input.textField.IsFocused);
        game.Press(Key.ESCAPE);
        game.SeeNo<ChatView>();

        GameModeView modes = game.OpenGameModes();
        game.Press(modes.teamBattle.playButton);
        game.Press(modes.teamBattleWithRandomButton);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.WaitForTurn());

        GameViewController match = game.Hand.Match;
        game.Press(match.VoiceChatController.loginButtonGo);
        game.StepUntil(() => match.VoiceChatController.logoutButtonGo.Active);
        // Login and Channel exist only once the voice login is through, which is why the logout
        // button is awaited first.
        Pretend.Get<PretendVoice>().Login!.Channel!.Speak(InformationController.LocalUserId, isSpeaking: true);
        game.TakePicture("Speaking");

        game.Press(game.See<MatchChatButton>().chatButton);
        game.Type(Chat.input.textField, "North first");
        game.Press(LocKey.REPORT_SEND);
        game.See<ChatItem>("North first");
        Check(ChatViewController.Instance.CurrentSource.type == ChatMessageSourceType.MATCH_TEAM);
        game.TakePicture("Team");
        game.Press(Chat.callStrip.hangUpButton);
        game.Press(Key.ESCAPE);
        game.SeeNo<ChatView>();
        // Hanging up in the chat's strip must also reset the match's own voice button, ready for
        // another login.
        Check(match.VoiceChatController.loginButtonGo is { Active: true, Interactable: true });
    }

    protected override void Arrange() => Server.ChangeRules(QueueType.EMBER_AND_OATH_2V2, new { turnDuration = 300 });
}
