namespace EmberAndOath.Client;

// Updates the player's records from pushes and replies. If a text can't be read, that is logged, nothing changes, and the methods
// return false.
public sealed partial class InformationController
{
    /// <summary>
    /// Increases whenever a part of the player's record is read again, or an answer has changed it. If it has changed between a request and
    /// its answer, the record may already contain what the answer grants or charges, and a record in the answer may be outdated.
    /// </summary>
    public int TimesRead { get; private set; }

    /// <summary>Must be called after an answer has changed the record without the methods of this class.</summary>
    public void NoteAnswer() => TimesRead++;

    public bool SetUserInfo(string? json)
    {
        // These were pushed, and wait until the menu can show them. The server's record may lack them.
        List<MatchRequest> waiting = UserInfo?.matchRequests.FindAll(request => !request.HasEnded) ?? [];
        return RefillOwn(json, () => UserInfo, user =>
            user.matchRequests = [.. waiting.UnionBy(user.matchRequests, request => (request.userId, request.matchId))]);
    }

    public bool SetStatsInfo(string? json) => RefillOwn(json, () => UserInfo.statsInfo);

    public bool SetEconomyInfo(string? json) => RefillOwn(json, () => UserInfo.economyInfo);

    public bool SetUserClan(string? json) => RefillOwn(json, () => UserInfo.userClan);

    public bool SetUserSeason(int season, string? json) => RefillOwn(json, () => UserInfo.userSeasons.FindOrCreate(season));

    public bool SetUserBattlePass(int season, string? json) => RefillOwn(json, () => UserInfo.userBattlePasses.FindOrCreate(season));

    public bool SetUserAward(AwardType awardType, string? identifier, string? json) =>
        RefillOwn(json, () => FindOrCreateAward(awardType, identifier), OnUserAwardUpdated.Invoke);

    /// <summary>Null means that the friendship has ended.</summary>
    public bool SetUserFriendship(long userId, string? json)
    {
        if (json is not null || UserInfo is null)
            return RefillOwn(json, () => UserInfo!.userFriendships.FindOrCreate(userId), now => OnFriendshipUpdated.Invoke(userId, now));
        RemoveFriendship(userId);
        NoteChange();
        OnFriendshipUpdated.Invoke(userId, null);
        return true;
    }

    public void RemoveFriendship(long userId)
    {
        UserInfo.userFriendships.Remove(userId);
        ForgetPresence(userId);
    }

    public UserPresence? GetPresence(long userId) =>
        userId == LocalUserId && OwnPresence is not null ? OwnPresence : UserPresences.GetValueOrDefault(userId);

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

    /// <summary>Null means that the player has no clan.</summary>
    public bool SetClanInfo(string? json)
    {
        List<long> members = [.. ClanInfo?.members.Select(member => member.accountInfo.userId) ?? []];
        bool isRead = ReplaceClan(json);
        members.FindAll(userId => UserInfo.userFriendships.GetValueOrDefault(userId) is not { state: FriendshipState.ACCEPTED })
            .ForEach(ForgetPresence);
        return isRead;
    }

    public void UpdateClan(Clan clan)
    {
        ClanInfo?.clan = clan;
        NoteChange();
        OnClanInfoUpdated.Invoke(ClanInfo);
    }

    /// <summary>
    /// Runs the handler of an answer, then undoes what it has changed in the player's record and clan, without any event. For an answer whose
    /// result they already contain, since they were read again after the request was carried out.
    /// </summary>
    public void RunAndUndo(Action handler) => DeferredEvents.During(() =>
    {
        string record = SharedJson.Write(UserInfo);
        string? clan = ClanInfo is null ? null : SharedJson.Write(ClanInfo);
        handler();
        SharedJson.TryRefill(UserInfo, record);
        if (ClanInfo is not null || clan is not null)
            SetClanInfo(clan);
    });

    private bool ReplaceClan(string? json)
    {
        if (json is not null)
            return Refill(json, () => ClanInfo ??= new ClanInfo(), OnClanInfoUpdated.Invoke);
        ClanInfo = null;
        NoteChange();
        OnClanInfoUpdated.Invoke(null);
        return true;
    }

    // The server tells only of friends and members of the clan. What it has told of others would stay as it is.
    private void ForgetPresence(long userId)
    {
        if (ClanInfo?.members.Exists(member => member.accountInfo.userId == userId) != true)
            UserPresences.Remove(userId);
    }

    private UserAward FindOrCreateAward(AwardType awardType, string? identifier)
    {
        UserAward? award = UserInfo.userAwards.Find(known => known.awardType == awardType && known.identifier == identifier);
        if (award is null)
        {
            award = new UserAward();
            UserInfo.userAwards.Add(award);
        }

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
