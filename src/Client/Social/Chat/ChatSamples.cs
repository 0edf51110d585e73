/*
 * Puts the chat's window into chosen states, one for each sample, with recorded users and messages
 * or with made-up extremes. Samples of the chat itself start with Open, which opens the menu,
 * selects a source and fills the sections. Those of the friends pages go through OpenTab, which
 * calls Open and then swaps the channel's panel for the friends view. Samples write straight into
 * the user's record, the inbox and the views, so the order matters: open first, then fill.
 */
using static EmberAndOath.Client.ChatMessageSourceType;

namespace EmberAndOath.Client;

// Without a server the window is filled by hand.
internal static class ChatSamples
{
    private static ChatViewController Chat => ChatViewController.Instance;
    private static UserInfo User => InformationController.Instance.UserInfo;
    private static List<UserInfo> Acquaintances => Recording.Read<List<UserInfo>>("users", "users");
    private static ChatSource Clan => ChatSource.OfClan(User.userClan.clanId.Value);

    [Sample]
    public static void Channel(TestStage stage)
    {
        ChatView view = Open(stage, () => Clan);
        List<ChatInfo> lines = Recording.Read<List<ChatInfo>>("clanChat", "chats");
        // Turns two recorded lines into the player's own, so that both sides of a talk appear. The
        // recording needs at least five lines for this.
        foreach (ChatInfo own in (ChatInfo[])[lines[2], lines[4]])
        {
            own.userId = User.accountInfo.userId;
            own.alias = User.accountInfo.alias.Value!;
            own.avatarType = User.accountInfo.avatarType.Value;
        }
        view.messages.SetItems(lines, idxOfFirstUnread: 5);
        view.ShowCall(isInCall: true, isConnected: true, PlayerText.Line(lines[0].userClanName));
        view.voiceChatButton.Interactable = false;
        view.input.textField.Text = "Meet at eight, then";
    }

    [Sample]
    public static void Worst(TestStage stage)
    {
        ChatView view = Open(stage, () => ChatSource.OfUser(User.userConversations.Keys.Last()));
        // Hard cases for the text layout: 160 wide letters without a space to break at, tags and a
        // placeholder, half a surrogate pair, a control character, stacked accents, right-to-left
        // text mixed with Latin, and several scripts in one line.
        string[] texts =
        [
            new('W', 160), "<b>No markup</b> <size=400>here</noparse> {0} \ud83d \u0007 e\u0301\u0301\u0301",
            "مرحبًا Aurelia، هل نلعب 2 ضد 2 الليلة؟",
            "안녕하세요 你好 Привет",
        ];
        // Each message has its own sender, 900 to 903, and is a day (86,400,000 ms) older than the
        // one before, so the last is three days old.
        view.messages.SetItems([.. texts.Select((text, i) => new ChatInfo
        {
            userId = 900 + i, alias = "WWWWWWWWWWWWWWW", userClanName = new string('W', 25), admin = true, text = text,
            avatarType = AvatarType.CROWN, creationDate = ServerClock.Now - i * 86_400_000L,
        })], idxOfFirstUnread: 0);
        view.ShowNotice(true);
        view.ShowCall(isInCall: true, isConnected: false, "");
        view.frame.Opacity = 0.5f;
        view.frame.LeavesRoomForBanner = true;
        // Setting a count doesn't announce it; UpdateAlerts raises the signal that listeners wait
        // for.
        ChatInbox.Instance.Alerts[Clan.GetAlertKey()] = 120;
        ChatInbox.Instance.UpdateAlerts();
    }

    [Sample]
    public static void Support(TestStage stage)
    {
        ChatView view = Open(stage, () => new());
        // Both panels fill the same place, so the channel's must go before support appears.
        view.chatPanel.Active = false;
        view.ShowSupport(true);
        // The feedback is listed twice, so a single recorded entry is enough for Items[1] to
        // exist.
        view.supportList.Show([.. User.userFeedbacks, .. User.userFeedbacks]);
        view.supportList.Items[1].ShowNewMarker(true);
    }

    [Sample]
    public static void Settings(TestStage stage)
    {
        Open(stage, () => new() { type = GLOBAL }).messages.SetItems([], idxOfFirstUnread: -1);
        Chat.ButtonClick_Settings();
    }

    [Sample]
    public static void Friends(TestStage stage) => ShowList<FriendListViewController, FriendItem>(stage, 0, FriendshipState.ACCEPTED);

    [Sample]
    public static void Requests(TestStage stage) => ShowList<PendingFriendsViewController, PendingFriendItem>(stage, 1, FriendshipState.INVITED);

    /// <summary>
    /// The rows are users with an open invitation, since Known selects by friendship and not by
    /// block.
    /// </summary>
    [Sample]
    public static void Blocked(TestStage stage) => ShowList<BlockedUsersViewController, BlockedUserItem>(stage, 3, FriendshipState.INVITED);

    [Sample]
    public static void RequestsOfLongNames(TestStage stage)
    {
        UserListView<PendingFriendItem> view = OpenTab<PendingFriendsViewController>(stage, 1).view;
        // Known is lazy and would run its query again each time. The list holds on to the very
        // users whose names are changed next.
        List<UserInfo> users = [.. Known(FriendshipState.INVITED)];
        users.ForEach(user => user.accountInfo.alias.Value = "WWWWWWWWWWWWWWW");
        view.Show();
        view.list.Show(users);
    }

    [Sample]
    public static void NoFriends(TestStage stage) => ShowList<FriendListViewController, FriendItem>(stage, 0, null);

    [Sample]
    public static void AddFriend(TestStage stage)
    {
        AddFriendViewController page = OpenTab<AddFriendViewController>(stage, 2);
        page.Open();
        // Up to two friends, then the invited users, then up to nine from the end of the
        // recording. Nothing removes duplicates, so a user can appear twice.
        page.view.results.Show([.. Known(FriendshipState.ACCEPTED).Take(2), .. Known(FriendshipState.INVITED), .. Acquaintances.TakeLast(9)]);
    }

    /// <summary>
    /// The source comes as a function so that it is evaluated after the menu is open, not while the
    /// arguments are being prepared.
    /// </summary>
    private static ChatView Open(TestStage stage, Func<ChatSource> current)
    {
        stage.OpenMenu();
        Chat.CurrentSource = current();
        // Mutes the third conversation before the sections are filled, so that they can show a
        // muted one. With fewer than three conversations ElementAt throws.
        User.userSetting.mutedChats.Add(ChatSource.OfUser(User.userConversations.Keys.ElementAt(2)).GetAlertKey());
        Chat.view.Show();
        // These new channels have no lobby match, so the sections are the global chat, the clan if
        // there is one, and the conversations.
        Chat.view.sections.Show(ChatSectionInfo.Of(new ChatChannels().GetSources(), Acquaintances));
        return Chat.view;
    }

    private static TPage OpenTab<TPage>(TestStage stage, int tab) where TPage : UIViewController
    {
        ChatView view = Open(stage, () => new());
        view.chatPanel.Active = false;
        view.ShowFriends(true);
        FriendsView friends = Scenes.FindFirst<FriendsViewController>()!.view;
        friends.Show();
        friends.tabs.Selected = tab;
        return Scenes.FindFirst<TPage>()!;
    }

    private static void ShowList<TPage, TItem>(TestStage stage, int tab, FriendshipState? state)
        where TPage : UserListViewController<TItem> where TItem : FriendRow, new()
    {
        UserListView<TItem> view = OpenTab<TPage>(stage, tab).view;
        view.Show();
        // Without a state the list is shown empty, which is what NoFriends is for.
        view.list.Show(state is { } wanted ? Known(wanted) : []);
    }

    /// <summary>
    /// A user without a friendship record gives null here, which equals no state, and is left out.
    /// </summary>
    private static IEnumerable<UserInfo> Known(FriendshipState state) =>
        Acquaintances.Where(user => User.userFriendships.GetValueOrDefault(user.accountInfo.userId)?.state == state);
}
