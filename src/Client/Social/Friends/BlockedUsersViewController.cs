/*
 * Lists the ids in the player's policyInfo.blockedUserIds, without sorting the players.
 */
namespace EmberAndOath.Client;

public sealed class BlockedUsersViewController() : UserListViewController<BlockedUserItem>(LocKey.NO_BLOCKED_USERS)
{
    protected override IEnumerable<long> UserIds => User.policyInfo.blockedUserIds;
}
