namespace EmberAndOath.Client;

/// <param name="userInfo">The other player of a private channel.</param>
public sealed record ChatSectionInfo(ChatSource chatSource, UserInfo? userInfo = null)
{
    /// <summary>Leaves out private channels if their player isn't among the users.</summary>
    public static IEnumerable<ChatSectionInfo> Of(IEnumerable<ChatSource> sources, List<UserInfo> users)
    {
        foreach (ChatSource source in sources)
        {
            if (source.type != ChatMessageSourceType.USER)
                yield return new(source);
            else if (users.Find(user => user.accountInfo.userId == source.userId) is { } user)
                yield return new(source, user);
            else
                Log.Error($"No user info for id {source.userId}");
        }
    }
}
