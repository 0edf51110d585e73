/*
 * Makes the entries of the player menu, each a text, a symbol and an action that runs when the
 * entry is chosen. ShowUserTooltip decides which of them a player gets; nothing here checks that
 * again. The actions go through Relations for friends and blocks, through CallServer for requests
 * that need a ServerCall, or straight to another screen. Several of them change the local records
 * after the server has answered, and the next menu is built from those records.
 */
namespace EmberAndOath.Client;

// The entries of the menu.
public sealed partial class TooltipManager
{
    // Requests belong to the scene's main controller, so that their spinner ends with the scene.
    private static Component Owner => MenuViewController.Current ?? (Component?)Screens.Find<GameViewController>() ?? Instance;

    /// <summary>
    /// The menu is looked up when the entry is chosen, not when it is made. If it has gone by then,
    /// nothing happens.
    /// </summary>
    public TooltipOption CreateViewProfileTooltipOption(long userId) =>
        new(LocKey.USER_TOOLTIP_VIEW_PROFILE, "User", () => MenuViewController.Current?.ViewUser(userId));

    public TooltipOption CreateAddFriendTooltipOption(long userId, Action? friendsUpdatedCallback) =>
        new(LocKey.USER_TOOLTIP_ADD_FRIEND, "Plus", () => AddFriend(userId, friendsUpdatedCallback));

    /// <summary>
    /// Accepting is the same request as adding. AddFriend tells the two apart afterwards by the
    /// state of the friendship.
    /// </summary>
    public TooltipOption CreateAcceptFriendTooltipOption(long userId, Action? friendsUpdatedCallback) =>
        new(LocKey.USER_TOOLTIP_ACCEPT_FRIEND, "Accept", () => AddFriend(userId, friendsUpdatedCallback));

    /// <summary>
    /// Rejecting removes the pending friendship, as ending one does, but without a question first
    /// and with a toast of its own.
    /// </summary>
    public TooltipOption CreateRejectFriendTooltipOption(long userId, Action? friendsUpdatedCallback) =>
        new(LocKey.USER_TOOLTIP_REJECT_FRIEND, "Cross", () => RemoveFriend(userId, LocKey.FRIEND_REQUEST_REJECTED, friendsUpdatedCallback));

    /// <summary>
    /// RemoveFriend only runs from the callback of the question, so choosing the entry alone
    /// changes nothing.
    /// </summary>
    public TooltipOption CreateRemoveFriendTooltipOption(long userId, Action? friendsUpdatedCallback) =>
        new(LocKey.USER_TOOLTIP_REMOVE_FRIEND, "Minus", () => AlertViewController.Instance.Ask(
            LocKey.REMOVE_FRIEND_CONFIRM, () => RemoveFriend(userId, LocKey.FRIEND_REMOVED, friendsUpdatedCallback)));

    /// <summary>
    /// Fetches the player's info first, and opens the chat only when that has succeeded and the
    /// call is still wanted.
    /// </summary>
    public TooltipOption CreateChatTooltipOption(long userId, UIViewController presenter) => Asking(LocKey.USER_TOOLTIP_CHAT, "Chat", call =>
        UserModule.GetBatchedUserInfo([userId], null, null, (result, _) =>
        {
            if (!call.Succeeded(result) || !call.IsWanted)
                return;

            // The chat needs a conversation to show even if the two have never written. TryAdd
            // keeps one that is already there, so its contents aren't replaced by this empty one.
            var conversation = new UserConversation { userId = User.accountInfo.userId, otherUserId = userId, lastMessageDate = ServerClock.Now };
            User.userConversations.TryAdd(userId, conversation);
            ChatViewController.Instance.Show(ChatSource.OfUser(userId), presenter);
        }));

    public TooltipOption CreateSpectateTooltipOption(long matchId) =>
        new(LocKey.USER_TOOLTIP_SPECTATE, "Spectate", () => MenuViewController.Current?.ViewLive(matchId));

    /// <summary>
    /// The server answers in one of two ways: the player has joined at once, or there is now an
    /// open invitation.
    /// </summary>
    public TooltipOption CreateInviteToClanTooltipOption(long userId) => Asking(LocKey.INVITE_TO_CLAN, "Clan", call =>
        ClanService.InviteUserToClan(userId, (result, joined, request) =>
        {
            if (!call.Succeeded(result))
                return;

            // Only an open invitation comes with a request to keep. Once it is in the list,
            // ClanOptions offers to cancel it instead of inviting again.
            if (!joined)
                Records.ClanInfo?.requests.Add(request!);
            ToastViewController.Instance.Show(joined ? LocKey.CLAN_INVITATION_JOINED : LocKey.CLAN_INVITATION_SENT);
        }));

    public TooltipOption CreateCancelClanInvitationTooltipOption(long userId) => Asking(LocKey.CANCEL_CLAN_INVITATION, "Clan", call =>
        ClanService.CancelClanInvitation(userId, result =>
        {
            if (!call.Succeeded(result))
                return;

            // Removes invitations only. If the same player has asked to join, that request has
            // another type and stays.
            Records.ClanInfo?.requests.RemoveAll(request => IsInvitationOf(userId, request));
            ToastViewController.Instance.Show(LocKey.CLAN_INVITATION_CANCELED);
        }));

    /// <summary>
    /// The 0 says that the report is about no particular match.
    /// </summary>
    public TooltipOption CreateReportTooltipOption(long userId, UIViewController presenter) =>
        new(LocKey.USER_TOOLTIP_REPORT, "Report", () => Screens.Get<ReportViewController>().Show(userId, 0, presenter)) { isFinal = true };

    /// <summary>
    /// Owner is evaluated when the entry is chosen, so the request belongs to the controller of
    /// that moment.
    /// </summary>
    public TooltipOption CreateBlockTooltipOption(long userId) => new(LocKey.USER_TOOLTIP_BLOCK, "Block",
        () => Relations.Block(Owner, userId, () => AlertViewController.Instance.Tell(LocKey.USER_BLOCKED)));

    public TooltipOption CreateUnblockTooltipOption(long userId) => new(LocKey.USER_TOOLTIP_UNBLOCK, "Block",
        () => Relations.Unblock(Owner, userId, () => AlertViewController.Instance.Tell(LocKey.USER_UNBLOCKED)));

    public TooltipOption CreateAdminViewFixedMatchTooltipOption(long userId) => new()
    {
        text = Localization.Prepare("View fixed match"), symbol = "Replay", callback = () => ViewFixedMatch(userId),
    };

    private static TooltipOption Asking(LocKey text, string symbol, Action<ServerCall> request) => new(text, symbol, () => CallServer(request));

    private static void CallServer(Action<ServerCall> request) => ServerCall.Start(Owner, request);

    /// <summary>
    /// The callback reads the friendship from the local records, so it relies on Relations having
    /// updated them before it calls back.
    /// </summary>
    private static void AddFriend(long userId, Action? updated) => Relations.AddFriend(Owner, userId, () =>
    {
        // Whoever is asked has yet to agree.
        bool areFriends = User.userFriendships.GetValueOrDefault(userId) is { state: FriendshipState.ACCEPTED };
        // With the state ACCEPTED the toast says that a friend was added. With INVITED, or no
        // record, it says that a request went out.
        ToastViewController.Instance.Show(areFriends ? LocKey.FRIEND_ADDED : LocKey.OUTGOING_FRIEND_REQUEST);
        updated?.Invoke();
    });

    /// <summary>
    /// The two delegates are joined and run in order, first the toast and then the caller's update.
    /// If updated is null, the toast alone remains.
    /// </summary>
    private static void RemoveFriend(long userId, LocKey toast, Action? updated) =>
        Relations.RemoveFriend(Owner, userId, Toast(toast) + updated);

    private static Action Toast(LocKey text) => () => ToastViewController.Instance.Show(text);

    /// <summary>
    /// Shows a replay of the match that the player's onboarding data describes, for admins.
    /// </summary>
    private static void ViewFixedMatch(long userId) => CallServer(call => OnboardingService.GetUserOnboarding(userId, (result, onboarding) =>
    {
        if (!call.Succeeded(result) || !call.IsWanted)
            return;

        // Settings, record and actions must all be present. If one of the three is null, the
        // message below appears instead of a replay.
        if (onboarding is { lostFixedMatchGameSettings: { } settings, lostFixedMatchGameJson: { } json, lostFixedMatchMatchActions: { } actions })
            Whereabouts.GoElsewhere(() => MatchLoader.LoadReplay(0, settings, json, actions));
        else
            AlertViewController.Instance.Tell(Localization.Prepare("No lost fixed match data found"));
    }));
}
