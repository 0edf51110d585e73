/*
 * Takes the ids of accepted friendships from the player's record. The base class loads these
 * players and passes them through Order before it shows them.
 */
namespace EmberAndOath.Client;

/// <summary>The player's friends, those who are online first.</summary>
public sealed class FriendListViewController() : UserListViewController<FriendItem>(LocKey.NO_FRIENDS_YET)
{
    protected override IEnumerable<long> UserIds =>
        User.userFriendships.Where(entry => entry.Value.state == FriendshipState.ACCEPTED).Select(entry => entry.Key);

    /// <summary>
    /// Descending, because false sorts before true. Names decide among players who are equally
    /// online.
    /// </summary>
    public static IEnumerable<UserInfo> OnlineFirst(IEnumerable<UserInfo> users) =>
        users.OrderByDescending(IsOnline).ThenBy(user => user.accountInfo.alias.Value, NameOrder.Current);

    protected override IEnumerable<UserInfo> Order(IEnumerable<UserInfo> users) => OnlineFirst(users);

    private static bool IsOnline(UserInfo user) =>
        InformationController.Instance.UserPresences.GetValueOrDefault(user.accountInfo.userId) is { state: not PresenceState.OFFLINE };
}
