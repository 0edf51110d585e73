/*
 * Stores a friendship as two records, one with each user under the other's id, so either side can
 * be read directly. Add accepts when the caller already has a record for that user, and invites
 * otherwise. Both paths write through Keep, which updates the two records together and pushes the
 * change to the other user only.
 */
namespace EmberAndOath.Server;

/// <summary>
/// Requests for friendship, and the end of friendships. The sender of a request gets the new state as the answer, the other user by a
/// push.
/// </summary>
public sealed class Friendships : Area
{
    private const int MOST_FRIENDS = 100;

    public override void Forget(User user)
    {
        // The ids are copied first because Remove takes entries out of this dictionary.
        foreach (long otherId in user.info.userFriendships.Keys.ToList())
            Remove(user, otherId);
    }

    [Handles("/api/social/addFriend")]
    private Reply Add(User user, long userId)
    {
        User other = World.GetUser(userId);
        Require(other != user);
        Require(!other.info.policyInfo.blockedUserIds.Contains(user.Id), Result.BLOCKED_BY_RECIPIENT);
        Require(World.FriendsOf(user).Count() < MOST_FRIENDS, Result.YOU_REACHED_MAX_FRIENDS);
        Require(World.FriendsOf(other).Count() < MOST_FRIENDS, Result.OTHER_REACHED_MAX_FRIENDS);

        // An existing record doesn't prove there is something to accept. If the caller sent the
        // request or is already a friend, Accept changes nothing, and the answer repeats the
        // current state.
        if (user.info.userFriendships.ContainsKey(userId))
            Accept(user, other);
        else
            Invite(user, other);

        UserFriendship friendship = user.info.userFriendships[userId];
        bool accepted = friendship.state == FriendshipState.ACCEPTED;
        return Reply.Plain(new { accepted, friendship = Json.Write(friendship), presence = accepted ? Json.Write(other.presence) : null });
    }

    [Handles("/api/social/removeFriend")]
    private void Remove(User user, long userId)
    {
        user.info.userFriendships.Remove(userId);
        if (World.FindUser(userId) is { } other && other.info.userFriendships.Remove(user.Id))
            Push.Friendship(other, user.Id);
    }

    private void Invite(User user, User other)
    {
        Keep(new() { id = World.NextTextId(), inviterUserId = user.Id, invitedUserId = other.Id, state = FriendshipState.INVITED }, user, other);
        if (other.isMadeUp)
            InAMoment(() => Accept(other, user));
    }

    private void Accept(User user, User inviter)
    {
        // Only the invited user can accept, so repeating one's own request can't turn it into a
        // friendship.
        if (user.info.userFriendships.GetValueOrDefault(inviter.Id) is not { state: FriendshipState.INVITED } request
            || request.invitedUserId != user.Id)
        {
            return;
        }

        Keep(request with { state = FriendshipState.ACCEPTED }, user, inviter);
        Push.Presence([inviter], user);
    }

    private void Keep(UserFriendship friendship, User user, User other)
    {
        user.info.userFriendships[other.Id] = friendship;
        // The copy keeps the two users from sharing one record object.
        other.info.userFriendships[user.Id] = friendship with { };
        Push.Friendship(other, user.Id);
    }
}
