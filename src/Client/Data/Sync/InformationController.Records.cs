namespace EmberAndOath.Client;

// Refills the player's records from pushes and replies. A text that can't be read is logged and changes nothing; the
// answer is then false.
public sealed partial class InformationController
{
    /// <summary>
    /// Goes up whenever a part of the player's record is read anew. An answer that finds another number than its request left is overtaken: what it
    /// grants or charges may be in the record already.
    /// </summary>
    public int TimesRead { get; private set; }

    public bool SetUserInfo(string? json) => RefillOwn(json, () => UserInfo);

    public bool SetStatsInfo(string? json) => RefillOwn(json, () => UserInfo.statsInfo);

    public bool SetEconomyInfo(string? json) => RefillOwn(json, () => UserInfo.economyInfo);

    public bool SetUserClan(string? json) => RefillOwn(json, () => UserInfo.userClan);

    public bool SetUserSeason(int season, string? json) => RefillOwn(json, () => UserInfo.userSeasons.FindOrCreate(season));

    public bool SetUserBattlePass(int season, string? json) => RefillOwn(json, () => UserInfo.userBattlePasses.FindOrCreate(season));

    public bool SetUserAward(AwardType awardType, string? identifier, string? json) =>
        RefillOwn(json, () => FindOrCreateAward(awardType, identifier), OnUserAwardUpdated.Invoke);

    /// <summary>Without a text the friendship has ended.</summary>
    public bool SetUserFriendship(long userId, string? json)
    {
        if (json is not null || UserInfo is null)
            return RefillOwn(json, () => UserInfo!.userFriendships.FindOrCreate(userId), now => OnFriendshipUpdated.Invoke(userId, now));
        UserInfo.userFriendships.Remove(userId);
        NoteChange();
        OnFriendshipUpdated.Invoke(userId, null);
        return true;
    }

    public bool SetUserPresence(long userId, string? json) => UserInfo is not null
        && SharedJson.TryRefill(() => UserPresences.FindOrCreate(userId), json, presence => OnPresenceUpdated.Invoke(userId, presence));

    public void AddUserPresences(IReadOnlyDictionary<long, UserPresence> presences)
    {
        foreach ((long userId, UserPresence presence) in presences)
        {
            UserPresences[userId] = presence;
            OnPresenceUpdated.Invoke(userId, presence);
        }
    }

    /// <summary>Without a text the player has no clan.</summary>
    public bool SetClanInfo(string? json)
    {
        if (json is not null)
            return Refill(json, () => ClanInfo ??= new ClanInfo(), OnClanInfoUpdated.Invoke);
        ClanInfo = null;
        NoteChange();
        OnClanInfoUpdated.Invoke(null);
        return true;
    }

    public void UpdateClan(Clan clan)
    {
        ClanInfo?.clan = clan;
        NoteChange();
        OnClanInfoUpdated.Invoke(ClanInfo);
    }

    /// <summary>
    /// Runs the handler of an answer whose deed the player's record and clan have already, since they were read after it. Whatever the
    /// handler adds, takes or reads from the answer is undone, and nobody hears of it.
    /// </summary>
    public void KeepAsRead(Action handler) => HeldNews.DuringFill(() =>
    {
        string record = SharedJson.Write(UserInfo);
        string? clan = ClanInfo is null ? null : SharedJson.Write(ClanInfo);
        handler();
        SharedJson.TryRefill(UserInfo, record);
        if (ClanInfo is not null || clan is not null)
            SetClanInfo(clan);
    });

    private UserAward FindOrCreateAward(AwardType awardType, string? identifier)
    {
        UserAward? award = UserInfo.userAwards.Find(known => known.awardType == awardType && known.identifier == identifier);
        if (award is null)
            UserInfo.userAwards.Add(award = new UserAward());
        return award;
    }

    private bool RefillOwn<T>(string? json, Func<T?> find, Action<T>? refilled = null) where T : class
    {
        if (!Refill(json, find, refilled))
            return false;

        TimesRead++;
        return true;
    }

    private bool Refill<T>(string? json, Func<T?> find, Action<T>? refilled = null) where T : class
    {
        if (UserInfo is null || !SharedJson.TryRefill(find, json, refilled))
            return false;

        NoteChange();
        return true;
    }
}
