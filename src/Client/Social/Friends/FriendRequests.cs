namespace EmberAndOath.Client;

/// <summary>Requests for friendship that the player has received, and whether this device has shown them.</summary>
internal static class FriendRequests
{
    public static bool IsIncoming(UserFriendship friendship) =>
        friendship.state == FriendshipState.INVITED && friendship.invitedUserId == InformationController.LocalUserId;

    public static bool IsUnseen(UserFriendship request) => !PersistentData.GetBool(Variables.FRIEND_INVITE + request.id, false);

    public static void MarkAsSeen(IEnumerable<UserFriendship> friendships)
    {
        foreach (UserFriendship request in friendships.Where(IsIncoming))
            PersistentData.SetBool(Variables.FRIEND_INVITE + request.id, true);
        PersistentData.Save();
    }
}
