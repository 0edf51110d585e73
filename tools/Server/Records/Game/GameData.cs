/*
 * Holds the catalog and the tuning values of the game, and looks entries up in them. Settings
 * marked with AsText are written as a string that contains JSON, while the lists further down,
 * such as chests and offers, are written as plain JSON. The Get overloads choose their list by the
 * type of the enum that is passed and return the catalog's own object, so a change to the result
 * changes the catalog. NewSettings returns a copy instead, because a match alters its rules.
 */
namespace EmberAndOath.Server;

/// <summary>The configuration that every client gets: game.json, with the dates of seasons, offers and events.</summary>
public sealed class GameData
{
    /// <summary>
    /// Written as a string such as "[0,10,20]" and read from that form or from a plain array. A
    /// setting added without the converter would reach the client as a plain array.
    /// </summary>
    [JsonConverter(typeof(AsText))] public int[] rankedPointsV3 = [], teamRankedPoints = [], rankedPoints1V1 = [];
    [JsonConverter(typeof(AsText))] public int[] gameEventPointsV2 = [], teamGameEventPoints = [];
    [JsonConverter(typeof(AsText))] public int[] rankedLeagueStepsV3 = [];
    [JsonConverter(typeof(AsText))] public float[] rankedLossMultiplierV2 = [], rankedLossMultiplier1V1 = [];
    public int missionRefreshTimeInSecondsV2;
    public float costToSpeedUpOneHourOfMissionCooldown;
    public int missionChangeCost, nameChangeCost;
    public bool fbExpiredSessionEnabled;
    [JsonConverter(typeof(AsText))] public JObject deviceSafeAreas = [];
    /// <summary>
    /// The second argument sets bareNames, so the names are written without quotes, as in
    /// "[FREE,VIP]", and are split at the commas when read.
    /// </summary>
    [JsonConverter(typeof(AsText), true)] public ChestType[] chestSequence = [];
    public int tokenLimit, tokenRefreshTimeInSeconds, tokenRefreshAmount, freeTokensAmount;
    [JsonConverter(typeof(AsText))] public float[] chestRewardMultiplierV2 = [];
    public int battleChestTokenLimit, duplicateRewardsHardCurrency;
    [JsonConverter(typeof(AsText))] public List<CasualGameReward> casualGameRewards = [];
    public int tokenBoostAmount;
    public string showAllProductsForVersion = "";
    public int clanNameChangeCost, clanCreationPriceSoftCurrency, clanMaxMembersV2, clanCardRequestDurationInSeconds;
    [JsonConverter(typeof(AsText))] public int[] clanCardRequestAmount3Upgrades = [], clanCardRequestAmount5Upgrades = [];
    [JsonConverter(typeof(AsText))] public int[] clanCardRequestAmount7Upgrades = [];
    public string currentAppVersionAndroid = "", currentAppVersionIos = "", minAppVersionAndroid = "", minAppVersionIos = "";
    public int referralHardReward;
    public bool voiceChatEnabled;
    [JsonConverter(typeof(AsText))] public Dictionary<string, float>? amplitudeAnalyticsEventFilter;
    public bool battlePassEnabled;
    public int battlePassSkipCost, battlePassEndRewardProgressRequired;
    [JsonConverter(typeof(AsText))] public int[] seasonHardCurrencyReward = [];
    public int draftMapVoteTimeInSeconds, draftChooseDeckTimeInSeconds;
    [JsonConverter(typeof(AsText))] public List<List<QueueType>> gameModeRotation = [];
    public int gameModeRotationPosition, gameModeRotationDurationMinutes;
    public long lastGameModeRotationTimestamp;
    [JsonConverter(typeof(AsText))] public List<CardType> friendlyDraftExcludedCardTypes = [];
    public string promoCodesMaxAppVersion = "";
    public bool initAdmobForX3M, disableBannerAds, useFallbackBanner, useAnrSupervisor, useGoogleConsent;
    [JsonConverter(typeof(AsText))] public Dictionary<string, List<string>>? disableAds;
    public long serverTime;
    public List<VirtualCurrencyProduct> virtualCurrencyProducts = [];
    public List<StoreProduct> storeProducts = [];
    public List<GameEvent> gameEvents = [];
    public List<MatchSetting> matchSettings = [];
    public List<News> news = [];
    public List<Chest> chests = [];
    public List<CardStat> cardStats = [];
    public List<RankedReward> rankedRewards = [];

    /// <summary>Every season since the first, so that a season's number is its index.</summary>
    public List<Season> seasons = [];
    public BattlePass battlePass = new();
    public List<Offer> offers = [];
    public int enableABTest;

    /// <summary>
    /// Takes the last season of the list, so seasons must be in order and must not be empty, or the
    /// index throws.
    /// </summary>
    [JsonIgnore] public int CurrentSeason => seasons[^1].season;

    /// <summary>
    /// Counts the steps reached, with a step's own value included: for steps 100 and 300, 99 points
    /// give league 0, 100 give 1 and 300 give 2.
    /// </summary>
    public int LeagueOf(int points) => rankedLeagueStepsV3.Count(step => points >= step);

    // These refuse the request if the catalog has no such entry.

    public Chest Get(ChestType type) => chests.Find(chest => chest.type == type) ?? throw new Refusal();

    /// <summary>
    /// The available flag plays no part in the search, here or in the overloads for products and
    /// events, so a caller that cares about it must look at it itself.
    /// </summary>
    public CardStat Get(CardType type) => cardStats.Find(card => card.type == type) ?? throw new Refusal();

    public StoreProduct Get(StoreProductType type) => storeProducts.Find(product => product.type == type) ?? throw new Refusal();

    public VirtualCurrencyProduct Get(VirtualCurrencyProductType type) =>
        virtualCurrencyProducts.Find(product => product.type == type) ?? throw new Refusal();

    /// <summary>
    /// Returns the first match, so a second event of the same type would not be found.
    /// </summary>
    public GameEvent Get(GameEventType type) => gameEvents.Find(gameEvent => gameEvent.type == type) ?? throw new Refusal();

    /// <summary>A copy of the named rules, without seats. The queues' rules are named as the queues are.</summary>
    public GameSettings NewSettings(string name) =>
        Json.Copy((matchSettings.Find(setting => setting.name == name) ?? throw new Refusal()).gameSettings);
}

/// <summary>
/// Pairs a set of rules with the name by which NewSettings finds it. The rules are a template that
/// is copied for each use.
/// </summary>
public sealed class MatchSetting
{
    public string name = "";
    public GameSettings gameSettings = new();
}

public sealed class CasualGameReward
{
    public int softCurrency, hardCurrency, tokenBoostAmount;
    public ChestType chestType;
}
