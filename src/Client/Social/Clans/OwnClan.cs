namespace EmberAndOath.Client;

/// <summary>The player's clan, for the pages that only members see. <see cref="ClanViewController"/> fetches it before it opens them.</summary>
public static class OwnClan
{
    /// <summary>Empty after a new connection has replaced the records, until it has been fetched again.</summary>
    public static ClanInfo Info => Records.ClanInfo ?? new ClanInfo();

    private static InformationController Records => InformationController.Instance;

    public static bool May(ClanRole requiredRole) => Records.UserInfo.userClan.HasPermissions(requiredRole);

    public static UserInfo? FindMember(long userId) => Info.members.Find(member => member.accountInfo.userId == userId);

    /// <summary>Stores the clan from an answer of the server. Returns false if it can't be read.</summary>
    public static bool Store(string? clanJson, Dictionary<long, UserPresence>? presences)
    {
        bool isRead = Records.SetClanInfo(clanJson);
        Records.AddUserPresences(presences ?? []);
        return isRead;
    }
}
