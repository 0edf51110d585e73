using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum SocialServiceResult
{
    SUCCESS = 0,
    INVALID_DATA = 1,
    YOU_REACHED_MAX_FRIENDS = 2,
    OTHER_REACHED_MAX_FRIENDS = 3,
    BLOCKED_BY_RECIPIENT = 4,
    CONNECTION_FAILED = 5,
    UNKNOWN_ERROR = 6,
}

/// <summary>Friendships.</summary>
public static class SocialService
{
    /// <summary>
    /// Sends a friend request, or accepts that of the other player. Gives whether the two are friends now, the friendship as
    /// JSON, and a new friend's presence.
    /// </summary>
    public static void AddFriend(long userId, Action<SocialServiceResult, bool, string?, string?> callback) =>
        Post("/api/social/addFriend", new AboutUser(userId), Answer.To(callback, reply => reply.Data["accepted"].As<bool>()
            ? (true, reply.Data["friendship"].Text, reply.Data["presence"].IfThere?.Text)
            : (false, reply.Data["friendship"].Text, null)));

    /// <summary>Also withdraws or declines a friend request.</summary>
    public static void RemoveFriend(long userId, Action<SocialServiceResult> callback) =>
        Post("/api/social/removeFriend", new AboutUser(userId), callback);

    public static LocKey GetLocKey(this SocialServiceResult result) => ResultTexts.Of(result);
}
