/*
 * Holds what a player has and may claim: currencies, owned cosmetics, tokens, chest progress,
 * subscription and the dates of the next free items. Looks and VirtualCurrencyProduct.IsOwnedBy
 * decide by the owned lists, so an item counts as owned only once its type is in the matching
 * list.
 */
namespace EmberAndOath.Server;

public sealed class EconomyInfo
{
    public int softCurrency, hardCurrency;
    public bool vipSubscriptionActive, specialVip;
    public SubscriptionInfo vipSubscriptionInfo = new();
    public List<ColorType> ownedColors = [];
    public List<MapType> ownedMaps = [];
    /// <summary>
    /// Looks accepts SkinType.DEFAULT, and FrameType.DEFAULT likewise, without an entry here.
    /// Colours have no such exception and must be listed.
    /// </summary>
    public List<SkinType> ownedSkins = [];
    public List<AvatarType> ownedAvatars = [];
    public List<FrameType> ownedFrames = [];
    public List<StoreProductType> purchasedBundles = [];
    public bool usedFreeNameChange;
    public List<RewardInfo> availableRewards = [];
    public int tokensAvailable;
    public long tokensChangeDate;
    public int battleChestTokens, battleChestCyclePosition;
    public ChestType currentBattleChestType;
    public long nextFreeChestAvailableDate, nextVipChestAvailableDate;
    public int newCardCounter, newCardThreshold;
    public int tokenBoostAmount;
    public Dictionary<string, RankedRewardState> rankedRewards = [];
    public long lastFreeTokensClaimDate;
    public long nextFreeCardsRefreshDate;
    public FreeCardSlotInfo[] freeCardSlots = [];
    public int oldUserChestCount;
    public int dailyRewardsClaimed;
    public long nextDailyRewardAvailableDate;
    public bool claimableStarterBundle, claimableBasicBundle, claimableUnlockCardBundle;
    public long nextDailyOffersDate;
    /// <summary>
    /// Null as long as no chest reward has been stored, so readers must allow for that.
    /// </summary>
    public RewardInfo? lastChestRewardInfo;
}

public sealed class SubscriptionInfo
{
    public StoreType store = StoreType.NONE;
    public long purchaseDate, expirationDate;
    public bool inFreeTrial, pendingPayment, cancelled;
    public StoreProductType productType;
}

public sealed class FreeCardSlotInfo
{
    public CardType type;
    public int amount;
    public bool claimed;
}
