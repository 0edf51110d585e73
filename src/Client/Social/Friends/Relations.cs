/*
 * Sends changes in the player's relations to the server and copies them into the local record.
 * Each method starts a ServerCall for its owner and leaves the answer early if the call has
 * failed. The callback comes last, so it already finds the new state in the record.
 */
namespace EmberAndOath.Client;

/// <summary>Adds, removes, blocks and unblocks other players. Only a success changes the player's record and calls back.</summary>
internal static class Relations
{
    private static InformationController Records => InformationController.Instance;

    /// <summary>Sends a request for friendship, or accepts the other player's.</summary>
    public static void AddFriend(Component owner, long userId, Action? done = null) =>
        ServerCall.Start(owner, call => SocialService.AddFriend(userId, (result, accepted, friendship, presence) =>
        {
            if (!call.Succeeded(result))
                return;

            Records.SetUserFriendship(userId, friendship);
            // A request that was only sent brings no presence to record. It counts once both
            // players are friends.
            if (accepted)
                Records.SetUserPresence(userId, presence);
            done?.Invoke();
        }));

    /// <summary>Also declines or withdraws a request for friendship.</summary>
    public static void RemoveFriend(Component owner, long userId, Action? done = null) =>
        ServerCall.Start(owner, call => SocialService.RemoveFriend(userId, result =>
        {
            if (!call.Succeeded(result))
                return;

            // Friends and open requests share one entry for each player, so this step serves for
            // ending, declining and withdrawing alike.
            Records.RemoveFriendship(userId);
            done?.Invoke();
        }));

    public static void Block(Component owner, long userId, Action? done = null) =>
        ServerCall.Start(owner, call => PolicyService.BlockUser(userId, result =>
        {
            if (!call.Succeeded(result))
                return;

            Records.UserInfo.policyInfo.blockedUserIds.Add(userId);
            // There may be no chat controller, and the block is complete without it.
            ChatViewController.Instance?.StopVoiceChatWith(userId);
            done?.Invoke();
        }));

    public static void Unblock(Component owner, long userId, Action? done = null) =>
        ServerCall.Start(owner, call => PolicyService.UnblockUser(userId, result =>
        {
            if (!call.Succeeded(result))
                return;

            // The tab of blocked players reads this list, so the player is gone from it when the
            // records are next shown.
            Records.UserInfo.policyInfo.blockedUserIds.Remove(userId);
            done?.Invoke();
        }));
}
