/*
 * Lists the friendships that aren't accepted yet, and marks received ones as seen when showing
 * them clears the alert.
 */
namespace EmberAndOath.Client;

/// <summary>Requests for friendship that the player has received or sent.</summary>
public sealed class PendingFriendsViewController() : UserListViewController<PendingFriendItem>(LocKey.NO_FRIEND_REQUESTS)
{
    protected override IEnumerable<long> UserIds =>
        User.userFriendships.Where(entry => entry.Value.state != FriendshipState.ACCEPTED).Select(entry => entry.Key);

    protected override void ShowRecords()
    {
        base.ShowRecords();
        // Without this check, each refresh would write to storage again.
        if (!ChatInbox.Instance.Alerts.Clear(ChatAlerts.FRIENDS_PENDING))
            return;

        // Comes before UpdateAlerts, so that the requests already count as seen there.
        FriendRequests.MarkAsSeen(User.userFriendships.Values);
        ChatInbox.Instance.UpdateAlerts();
    }
}
