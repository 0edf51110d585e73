namespace EmberAndOath.Server;

/// <summary>Reports and blocks. Nobody here judges a report, so each is thanked for at the next start.</summary>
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
