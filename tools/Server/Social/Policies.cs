namespace EmberAndOath.Server;

/// <summary>Reports and blocks. Reports aren't judged: the sender of each one gets the notification that it was successful.</summary>
public sealed class Policies : Area
{
    [Handles("/api/policy/report")]
    private void Report(User user, long reportedUserId, long matchId, ReportReason reason, string text)
    {
        Require(World.GetUser(reportedUserId) != user);
        Get<Letters>().Notify(user, NotificationType.REPORT_SUCCESS);
    }

    [Handles("/api/policy/blockUser")]
    private void Block(User user, long userId)
    {
        Require(World.GetUser(userId) != user);
        user.info.policyInfo.blockedUserIds.Add(userId);
    }

    [Handles("/api/policy/unblockUser")]
    private void Unblock(User user, long userId) => user.info.policyInfo.blockedUserIds.Remove(userId);
}
