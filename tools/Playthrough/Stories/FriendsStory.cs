/*
 * Plays a friendship from both ends: Play acts for Aurelia and PlayRobin for Robin, in two games
 * on one server. They run side by side and hand over through notes, from "home" and "asked" to
 * "blocked" and "refused". A note is set when its step is done and is awaited by the other side,
 * so a changed name or order leaves one game waiting.
 */
namespace EmberAndOath.Playthrough;

internal sealed class FriendsStory : OnlineStory
{
    private const string AURELIA = "Aurelia", ROBIN = "Rookie Robin";
    /// <summary>
    /// Friendships and voice participants are looked up by these ids, so they must belong to the
    /// two names above.
    /// </summary>
    private const long AURELIAS_ID = 101, ROBINS_ID = 102;

    public override string Title => "Two players find each other, become friends, write and talk, until one blocks the other";

    protected override string Account => Accounts.VETERAN;

    private static ChatView Chat => ChatViewController.Instance.view;
    private static VoiceChatManager Voice => VoiceChatManager.Instance;
    private static UserInfo Me => InformationController.Instance.UserInfo;

    public override void Play(LiveGame game)
    {
        game.Join(2, PlayRobin);
        game.ReachHome();
        game.WaitForNote("home");
        game.Press(game.See<ChatButton>());
        game.See<ChatItem>();
        game.TakePicture("World");

        game.Press(Chat.friendsButton);
        game.Press(LocKey.ADD_FRIEND);
        game.Type(game.See<AddFriendView>().aliasInput, "Rookie R");
        game.Press(Key.ENTER);
        // The row is kept because it is pressed again later, when the tooltip offers a chat.
        AddFriendItem found = game.See<AddFriendItem>(ROBIN);
        game.Press(found);
        game.Press(LocKey.USER_TOOLTIP_ADD_FRIEND, within: game.See<TooltipView>());
        game.Read(LocKey.OUTGOING_FRIEND_REQUEST);
        game.Notes["asked"] = "yes";
        game.TakePicture("Asked");

        game.WaitForNote("accepted");
        // Robin's note comes from his game; this client's record of the friendship may follow
        // later.
        game.StepUntil(() => Me.userFriendships[ROBINS_ID].state == FriendshipState.ACCEPTED);
        game.Press(found);
        game.Press(LocKey.USER_TOOLTIP_CHAT, within: game.See<TooltipView>());
        game.Read(LocKey.NO_MESSAGES_YET);
        Write(game, "Welcome, Robin!");
        game.WaitForNote("answered");
        // Must equal the text that PlayRobin writes. Its Cyrillic and Korean letters have to
        // survive typing, sending and display.
        game.See<ChatItem>("Спасибо! 고마워요");

        game.Press(Chat.voiceChatButton);
        game.WaitForNote("talking");
        game.StepUntil(() => Voice.GetParticipant(ROBINS_ID) != null);
        game.TakePicture("Call");
        game.Press(Chat.callStrip.hangUpButton);
        game.SeeNo<CallStrip>();

        game.Press(game.See<ChatItem>("Спасибо! 고마워요").balloon);
        game.Press(LocKey.USER_TOOLTIP_REPORT);
        game.Press<ReportView>(report => report.sendButton);
        game.Read(LocKey.REPORT_THANKS);
        game.Press(LocKey.OK);
        game.Press(game.See<ChatItem>("Спасибо! 고마워요").balloon);
        game.Press(LocKey.USER_TOOLTIP_BLOCK);
        game.Press(LocKey.OK);
        game.Notes["blocked"] = "yes";
        game.Press(Chat.friendsButton);
        game.Press(LocKey.BLOCKED_USERS);
        game.See<BlockedUserItem>(ROBIN);
        game.WaitForNote("refused");
        // Counted after Robin was refused: the call above must have stayed the only request.
        Check(Server.CountOf("VOICE_CHAT_REQUEST") == 1);

        game.Press(Chat.settingsButton);
        game.Press<ChatSettingsView>(settings => settings.nonFriendsToggle);
        game.Press(Key.ESCAPE);
        // Asks the server, since the toggle alone wouldn't prove that the setting was saved.
        game.StepUntil(() => !Server.Read(Account).userSetting.allowMessagesFromNonFriends);
    }

    private static void PlayRobin(LiveGame game)
    {
        game.ReachHome();
        game.Notes["home"] = "yes";
        ChatButton button = game.See<ChatButton>();
        game.WaitForNote("asked");
        // One request must show as 1 on the button before the chat is opened.
        game.StepUntil(() => button.badge.Count == 1);
        game.Press(button);
        game.Press(Chat.friendsButton);
        game.Press(LocKey.PENDING_FRIENDS);
        game.Press(game.See<PendingFriendItem>(AURELIA).answers.yesButton);
        game.Read(LocKey.NO_FRIEND_REQUESTS);
        game.Notes["accepted"] = "yes";

        game.Press(game.See<ChatSectionItem>(AURELIA));
        game.See<ChatItem>("Welcome, Robin!");
        Write(game, "Спасибо! 고마워요");
        game.Notes["answered"] = "yes";

        // The call comes from Aurelia's voice button, and she can't go on before "talking" is set.
        game.Press<InvitationView>(view => view.acceptButton);
        game.StepUntil(() => Voice.GetParticipant(AURELIAS_ID) != null);
        game.Notes["talking"] = "yes";

        game.WaitForNote("blocked");
        // Aurelia hangs up before she blocks, so the channel must be left before the last message
        // is tried.
        game.StepUntil(() => !Voice.IsConnectedToChannel);
        Write(game, "Hello?");
        game.Read(LocKey.BLOCKED_BY_RECIPIENT);
        game.TakePicture("Blocked");
        game.Notes["refused"] = "yes";
    }

    private static void Write(LiveGame game, string text)
    {
        game.Type(Chat.input.textField, text);
        game.Press(Key.ENTER);
    }
}
