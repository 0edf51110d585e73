/*
 * Decides which entries the menu for a player has, and opens it beside the given transform.
 * ShowUserTooltip gathers them in the order in which they appear: profile, friendship, chat,
 * spectating, clan, policy, the caller's extras and the admin's entry. The helpers below choose by
 * the local records of friendships, clan, presences and blocks, without asking the server. So a
 * menu shows the state at the moment of opening, and has to be opened again to show a change.
 */
namespace EmberAndOath.Client;

/// <summary>Opens the menu for a player, with everything that can be done with that player at the moment.</summary>
public sealed partial class TooltipManager : Singleton<TooltipManager>
{
    private static InformationController Records => InformationController.Instance;

    private static UserInfo User => Records.UserInfo;

    /// <param name="policyOptions">Whether the menu offers to report and to block the player.</param>
    public void ShowUserTooltip(long userId, RectTransform transform, bool policyOptions = true, IEnumerable<TooltipOption>? extraOptions = null,
        Action? friendsUpdatedCallback = null, bool showProfile = true, bool allowAddFriend = true)
    {
        MenuViewController? menu = MenuViewController.Current;
        // The chat and the report need a controller to be presented on: the menu's if there is
        // one, otherwise the match's. Without either, or when nobody is signed in, no tooltip
        // opens.
        UIViewController? presenter = menu ?? (UIViewController?)Screens.Find<GameViewController>();
        if (InformationController.SignedInUser is null || presenter is null)
            return;

        List<TooltipOption> options = [];
        // Profiles and live matches are shown by the menu, so both entries are left out during a
        // match.
        if (showProfile && menu != null)
            options.Add(CreateViewProfileTooltipOption(userId));
        // Nobody can befriend, invite or report himself. For the player's own id only the profile,
        // the extras and the admin's entry can remain.
        if (userId != User.accountInfo.userId)
        {
            options.AddRange(FriendshipOptions(userId, friendsUpdatedCallback, allowAddFriend));
            options.Add(CreateChatTooltipOption(userId, presenter));
            if (menu != null && FindWatchableMatch(userId) is { } matchId)
                options.Add(CreateSpectateTooltipOption(matchId));
            options.AddRange(ClanOptions(userId));
            if (policyOptions)
                options.AddRange(PolicyOptions(userId, presenter));
        }

        options.AddRange(extraOptions ?? []);
        if (User.accountInfo.admin)
            options.Add(CreateAdminViewFixedMatchTooltipOption(userId));
        // For example, the player's own id during a match, without extras and without admin
        // rights, gives an empty list, and nothing opens.
        if (options.Count > 0)
            TooltipViewController.Instance.Open(transform, [.. options]);
    }

    /// <summary>
    /// The order of the cases matters. An invitation from the other player matches first and can be
    /// accepted or rejected; one that the player sent himself falls through to the next case, where
    /// it can be withdrawn like a friendship. Other states offer nothing.
    /// </summary>
    private TooltipOption[] FriendshipOptions(long userId, Action? updated, bool allowAddFriend) =>
        User.userFriendships.GetValueOrDefault(userId) switch
        {
            null => allowAddFriend ? [CreateAddFriendTooltipOption(userId, updated)] : [],
            { state: FriendshipState.INVITED } invitation when invitation.inviterUserId != User.accountInfo.userId =>
                [CreateAcceptFriendTooltipOption(userId, updated), CreateRejectFriendTooltipOption(userId, updated)],
            { state: FriendshipState.INVITED or FriendshipState.ACCEPTED } => [CreateRemoveFriendTooltipOption(userId, updated)],
            _ => [],
        };

    private TooltipOption[] ClanOptions(long userId)
    {
        // Needs a clan id as well as the role of elder or admin. Without a clan the pattern fails,
        // and there are no clan entries.
        bool mayInvite = User.userClan is { clanId.Value: not null, role: ClanRole.ELDER or ClanRole.ADMIN };
        if (!mayInvite || Records.ClanInfo?.members.Exists(member => member.accountInfo.userId == userId) == true)
            return [];

        // While ClanInfo is null, nobody counts as a member or as invited, so the entry offered is
        // the invitation.
        bool isInvited = Records.ClanInfo?.requests.Exists(request => IsInvitationOf(userId, request)) == true;
        return [isInvited ? CreateCancelClanInvitationTooltipOption(userId) : CreateInviteToClanTooltipOption(userId)];
    }

    private TooltipOption[] PolicyOptions(long userId, UIViewController presenter) =>
    [
        CreateReportTooltipOption(userId, presenter),
        User.policyInfo.blockedUserIds.Contains(userId) ? CreateUnblockTooltipOption(userId) : CreateBlockTooltipOption(userId),
    ];

    /// <summary>
    /// Gives the match only if the presence allows spectating and its data holds a boxed long under
    /// "matchId". A missing key or a value of another type gives null, and the entry is left out.
    /// </summary>
    private static long? FindWatchableMatch(long userId) =>
        Records.UserPresences.GetValueOrDefault(userId) is { } presence && presence.state.CanSpectate()
            ? presence.data.GetValueOrDefault("matchId") as long?
            : null;

    private static bool IsInvitationOf(long userId, ClanRequestInfo request) =>
        request.userId == userId && request.type == ClanRequestType.INVITATION;
}
