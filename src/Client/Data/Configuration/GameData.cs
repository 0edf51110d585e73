/*
 * Holds the configuration as fields that deserialization fills, and answers questions that depend
 * on it: the server's time, version limits, the current season and running offers. The clock rests
 * on serverTime and timeWhenDeserialized, which SetServerTime sets as a pair and
 * GetServerTimestamp combines with the device's current time. The version checks share
 * CompareWithThisVersion, and the offer methods filter the same list anew on each call, so their
 * results change as time passes.
 */
using Newtonsoft.Json;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The server's configuration of the game, and the server's clock. Many values are sent as texts. Each text is followed by the field
/// into which it is unpacked; only that field is meant to be read.
/// </summary>
public sealed partial class GameData : IClearable
{
    // Trophies and leagues
    public string? rankedPointsV3, teamRankedPoints, rankedPoints1V1, gameEventPointsV2, teamGameEventPoints;
    /// <summary>
    /// JsonIgnore keeps the unpacked fields out of the JSON in both directions. They start empty,
    /// so reading one before it is unpacked finds no elements instead of null.
    /// </summary>
    [JsonIgnore] public List<int> rankedPointsList = [], teamRankedPointsList = [], rankedPoints1V1List = [];
    [JsonIgnore] public List<int> gameEventPointsList = [], teamGameEventPointsList = [];
    public string? rankedLossMultiplierV2, rankedLossMultiplier1V1;
    [JsonIgnore] public List<float> rankedLossMultiplierList = [], rankedLossMultiplier1V1List = [];
    public string? rankedLeagueStepsV3;
    /// <summary>
    /// Entry 0 is where league 1 begins, since league 0 has no entry: with steps 100 and 300, a
    /// player with 250 points is in league 1.
    /// </summary>
    [JsonIgnore] public List<int> rankedLeagueStepsList = [];
    public List<RankedReward> rankedRewards = [];

    // Seasons
    public List<Season> seasons = [];
    public string? seasonHardCurrencyReward;
    [JsonIgnore] public List<int> seasonHardCurrencyRewardList = [];
    public BattlePass? battlePass;
    public bool battlePassEnabled;
    public int battlePassSkipCost;
    public int battlePassEndRewardProgressRequired;

    // Missions and prices
    public int missionRefreshTimeInSecondsV2;
    public float costToSpeedUpOneHourOfMissionCooldown;
    public int missionChangeCost;
    public int nameChangeCost;
    public int referralHardReward;

    // Tokens, chests and cards
    public int tokenLimit, tokenRefreshTimeInSeconds, tokenRefreshAmount;
    public int freeTokensAmount, tokenBoostAmount, battleChestTokenLimit;
    public int duplicateRewardsHardCurrency;
    public string? chestSequence;
    [JsonIgnore] public List<ChestType> chestSequenceList = [];
    public string? chestRewardMultiplierV2;
    [JsonIgnore] public List<float> chestRewardMultiplierList = [];
    public string? casualGameRewards;
    [JsonIgnore] public List<CasualGameReward> casualGameRewardsList = [];
    public List<Chest> chests = [];
    [JsonIgnore] public Dictionary<ChestType, Chest> chestsMap = [];
    public List<CardStat> cardStats = [];
    /// <summary>
    /// Has no entry for UNSUPPORTED cards or for cards that the server didn't send, so a lookup
    /// must allow for a missing one.
    /// </summary>
    [JsonIgnore] public Dictionary<CardType, CardStat> cardStatsMap = [];

    // The shop
    public List<VirtualCurrencyProduct> virtualCurrencyProducts = [];
    [JsonIgnore] public Dictionary<VirtualCurrencyProductType, VirtualCurrencyProduct> virtualCurrencyProductsMap = [];
    public List<StoreProduct> storeProducts = [];
    [JsonIgnore] public Dictionary<StoreProductType, StoreProduct> storeProductsMap = [];

    /// <summary>Some may have ended. The methods below leave those out.</summary>
    public List<Offer> offers = [];

    // Clans
    public int clanNameChangeCost, clanCreationPriceSoftCurrency;
    public int clanMaxMembersV2;
    public int clanCardRequestDurationInSeconds;
    public string? clanCardRequestAmount3Upgrades, clanCardRequestAmount5Upgrades, clanCardRequestAmount7Upgrades;
    /// <summary>
    /// Indexed by card level minus 1, with higher levels using the last entry. This list serves
    /// cards with three upgrades, whose maximum level is 4.
    /// </summary>
    [JsonIgnore] public List<int> clanCardRequestAmount3UpgradesList = [];
    [JsonIgnore] public List<int> clanCardRequestAmount5UpgradesList = [];
    [JsonIgnore] public List<int> clanCardRequestAmount7UpgradesList = [];

    // Matches and events
    public List<MatchSetting> matchSettings = [];
    [JsonIgnore] public Dictionary<string, MatchSetting> matchSettingsMap = [];
    public List<GameEvent> gameEvents = [];
    [JsonIgnore] public Dictionary<GameEventType, GameEvent> gameEventsMap = [];
    public int draftMapVoteTimeInSeconds, draftChooseDeckTimeInSeconds;
    public string? friendlyDraftExcludedCardTypes;
    [JsonIgnore] public List<CardType> friendlyDraftExcludedCards = [];
    public string? gameModeRotation;
    /// <summary>
    /// Each inner list holds the modes that are open during one turn, and gameModeRotationPosition
    /// is the index of the current turn.
    /// </summary>
    [JsonIgnore] public List<List<QueueType>> gameModeRotationList = [];
    public int gameModeRotationPosition, gameModeRotationDurationMinutes;
    /// <summary>
    /// Moves together with gameModeRotationPosition: UpdateGameModeRotation advances both by the
    /// same number of turns. Changing only one would shift the whole schedule.
    /// </summary>
    public long lastGameModeRotationTimestamp;

    // Versions and news
    public string? currentAppVersionAndroid, currentAppVersionIos, minAppVersionAndroid, minAppVersionIos;
    public string? showAllProductsForVersion, promoCodesMaxAppVersion;
    public List<News> news = [];

    // Devices and outside services
    public string? deviceSafeAreas;
    [JsonIgnore] public Dictionary<string, SKRect> deviceSafeAreasMap = [];
    public string? amplitudeAnalyticsEventFilter;
    [JsonIgnore] public Dictionary<string, float> amplitudeAnalyticsEventFilterMap = [];
    public string? disableAds;
    [JsonIgnore] public Dictionary<string, List<string>> disableAdsMap = [];
    public bool initAdmobForX3M, disableBannerAds, useFallbackBanner, useGoogleConsent;
    public bool fbExpiredSessionEnabled, voiceChatEnabled, useAnrSupervisor;
    public int enableABTest;

    // The server's time, and the device's time when it was received
    public long serverTime;
    /// <summary>
    /// Belongs to serverTime and is set by SetServerTime, never by the JSON.
    /// </summary>
    [JsonIgnore] public long timeWhenDeserialized;

    /// <summary>
    /// Adds the device time that has passed since SetServerTime to the time received then. Without
    /// an offset, 1000 received at device time 400 becomes 1050 at device time 450.
    /// </summary>
    public long GetServerTimestamp() => serverTime + TimeUtils.GetTimestamp(withOffset: true) - timeWhenDeserialized;

    /// <summary>
    /// Sets both halves of the clock. Changing serverTime alone would leave the old starting point,
    /// and the time since then would be added to the new value as well.
    /// </summary>
    public void SetServerTime(long serverTime)
    {
        this.serverTime = serverTime;
        timeWhenDeserialized = TimeUtils.GetTimestamp(withOffset: false);
    }

    public int GetSecondsToNextDay()
    {
        long now = GetServerTimestamp();
        // Integer division finds the current day, and adding 1 gives the start of the next. A
        // quarter into day 7, the result is the three quarters left until day 8; exactly at a
        // day's start, it is a whole day.
        return ServerClock.SecondsBetween(now, (now / ServerClock.DAY + 1) * ServerClock.DAY);
    }

    /// <summary>
    /// A positive result means that the server's version is higher than this one. A missing or
    /// unreadable text gives null and so announces no update.
    /// </summary>
    public bool IsNewVersionAvailable() => CompareWithThisVersion(currentAppVersionAndroid) > 0;

    /// <summary>
    /// This version itself still passes when it equals the minimum.
    /// </summary>
    public bool IsNewVersionRequired() => CompareWithThisVersion(minAppVersionAndroid) > 0;

    /// <summary>
    /// The limit is inclusive: with "5.64.2", that version and lower ones have promo codes. Without
    /// a readable limit, there are none.
    /// </summary>
    public bool HasPromoCodes() => CompareWithThisVersion(promoCodesMaxAppVersion) >= 0;

    /// <summary>True in the version that a store is reviewing, which must show everything that can be bought.</summary>
    public bool ShowAllProducts() => showAllProductsForVersion == VersionUtils.ApplicationVersion;

    /// <summary>
    /// Relies on the server's order, in which the current season comes last. Null if there are no
    /// seasons.
    /// </summary>
    public Season? GetCurrentSeason() => seasons.LastOrDefault();

    /// <summary>
    /// Running offers for the same product multiply: factors of 2 and 1.5 give 3. Without an offer
    /// the result is 1, so a caller can multiply by it unconditionally.
    /// </summary>
    public float GetOfferQuantityMultiplier(StoreProductType storeProductType) =>
        GetStoreProductOffers().Where(offer => offer.storeProductType == storeProductType)
            .Aggregate(1f, (factor, offer) => factor * offer.quantityMultiplier);

    /// <summary>
    /// Returns a new list, so changing it leaves the configuration as it is. Offers whose store
    /// product is NONE are left out.
    /// </summary>
    public List<Offer> GetStoreProductOffers() => offers.FindAll(offer => offer.IsRunning && offer.storeProductType != StoreProductType.NONE);

    /// <summary>
    /// Needs the user's data besides the configuration, because an offer disappears from the result
    /// once its item is owned.
    /// </summary>
    public List<Offer> GetGlobalCosmeticOffersNotOwned()
    {
        EconomyInfo economy = InformationController.Instance.UserInfo.economyInfo;
        // The first matching case decides, so each product is checked against the owned items of
        // its own kind. Products that are no skin, color or avatar fall through to false.
        return offers.FindAll(offer => offer.IsRunning && offer.virtualCurrencyProductType switch
        {
            VirtualCurrencyProductType.NONE => false,
            var product when product.IsSkin() => !economy.ownedSkins.Contains(product.GetSkinType()),
            var product when product.IsColor() => !economy.ownedColors.Contains(product.GetColorType()),
            var product when product.IsAvatar() => !economy.ownedAvatars.Contains(product.GetAvatarType()),
            _ => false,
        });
    }

    /// <summary>Null if the text isn't a version. Every comparison with null is false.</summary>
    private static int? CompareWithThisVersion(string? version) =>
        Version.TryParse(version, out Version? parsed) ? parsed.CompareTo(Version.Parse(VersionUtils.ApplicationVersion)) : null;
}
