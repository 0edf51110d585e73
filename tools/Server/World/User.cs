namespace EmberAndOath.Server;

/// <summary>A player: the record that their client is sent, and what only the server knows.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class User
{
    [JsonProperty] public UserInfo info = new();
    [JsonProperty] public UserPresence presence = new();
    [JsonProperty] public bool isMadeUp;
    [JsonProperty] public string language = "EN";

    [JsonProperty] private Parts parts = [];

    public long Id => Account.userId;
    public string Alias => Account.alias;
    public string? ClanId => info.userClan.clanId;
    public bool IsVip => Economy.vipSubscriptionActive;
    public AccountInfo Account => info.accountInfo;
    public StatsInfo Stats => info.statsInfo;
    public EconomyInfo Economy => info.economyInfo;
    public Dictionary<CardType, CardInfo> Cards => info.newDeckInfo.cards;

    /// <summary>The running match that the initial data offers to rejoin; 0 for none. Matches aren't saved.</summary>
    public long RunningMatchId { get; set; }

    /// <summary>As <see cref="World.Part{T}"/>, for this user.</summary>
    public T Part<T>() where T : class, new() => parts.Get<T>();

    /// <summary>Takes the whole price, or refuses the request and takes nothing.</summary>
    public void Pay(int coins = 0, int diamonds = 0)
    {
        if (coins < 0 || diamonds < 0)
            throw new Refusal();
        if (Economy.softCurrency < coins)
            throw new Refusal(Result.INSUFFICIENT_SOFT_CURRENCY);
        if (Economy.hardCurrency < diamonds)
            throw new Refusal(Result.INSUFFICIENT_HARD_CURRENCY);
        Economy.softCurrency -= coins;
        Economy.hardCurrency -= diamonds;
    }

    public UserSeason SeasonOf(int season) =>
        info.userSeasons.GetOrAdd(season, () => new() { userId = Id, season = season, group = Stats.league });

    public UserBattlePass PassOf(int season) => info.userBattlePasses.GetOrAdd(season, () => new() { userId = Id, season = season });

    /// <summary>The record without private data such as sign-ins, money, friends and penalties.</summary>
    public UserInfo AsSeenByOthers() => new()
    {
        activityInfo = info.activityInfo,
        accountInfo = Account.WithoutSignIns(),
        statsInfo = Stats,
        economyInfo = new() { vipSubscriptionActive = IsVip },
        newDeckInfo = info.newDeckInfo,
        userClan = info.userClan,
        userSeasons = info.userSeasons,
        userAwards = info.userAwards,
        userAchievement = info.userAchievement,
    };
}
