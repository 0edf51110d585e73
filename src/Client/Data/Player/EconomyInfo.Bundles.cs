using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client;

// Which bundles the player is offered.
public sealed partial class EconomyInfo
{
    private static readonly StoreProductType[] BOUGHT_ONCE =
    [
        BUNDLE_STARTER, BUNDLE_STARTER_2, BUNDLE_BASIC, BUNDLE_TRIPLE_1, BUNDLE_TRIPLE_2, BUNDLE_TRIPLE_3,
        BUNDLE_UNLOCK_CARD_1, BUNDLE_UNLOCK_CARD_2,
    ];

    public List<StoreProductType> purchasedBundles = [];
    public bool claimableStarterBundle, claimableBasicBundle, claimableUnlockCardBundle;

    /// <summary>Progress towards the next chest that has a new card.</summary>
    public int newCardCounter, newCardThreshold;

    public StoreProductType GetTripleBundleProductType() =>
        HasBought(BUNDLE_TRIPLE_3) ? NONE
        : HasBought(BUNDLE_TRIPLE_2) ? BUNDLE_TRIPLE_3
        : HasBought(BUNDLE_TRIPLE_1) ? BUNDLE_TRIPLE_2
        : BUNDLE_TRIPLE_1;

    public StoreProductType GetUnlockCardBundleProductType() =>
        HasBought(BUNDLE_UNLOCK_CARD_2) ? BUNDLE_UNLOCK_CARD_3
        : HasBought(BUNDLE_UNLOCK_CARD_1) ? BUNDLE_UNLOCK_CARD_2
        : BUNDLE_UNLOCK_CARD_1;

    /// <summary>The time starts when this device first shows the offer, and is measured by this device's clock.</summary>
    public int GetBundleRemainingTimeSeconds(StoreProductType productType)
    {
        long window = (GameData.storeProductsMap.GetValueOrDefault(productType)?.availableTimeInSeconds ?? 0) * ServerClock.SECOND;
        long end = PersistentData.GetLong(Variables.BUNDLE_ACTIVATION_TIME + productType, 0) + window;
        return ServerClock.SecondsBetween(TimeUtils.GetTimestamp(withOffset: true), end);
    }

    public bool IsBundleAvailable(StoreProductType productType)
    {
        if (FindUnclaimed(productType) is { } paid)
            return productType == paid;
        if (productType != BUNDLE_STARTER && GameData.ShowAllProducts())
            return true;
        if (productType.IsTripleBundle())
            return productType == GetTripleBundleProductType();
        return PersistentData.HasKey(Variables.BUNDLE_ACTIVATION_TIME + productType)
            && GetBundleRemainingTimeSeconds(productType) > 0
            && !PersistentData.GetBool(Variables.BUNDLE_DISABLED + productType, false)
            && MayBuy(productType);
    }

    /// <summary>
    /// The paid bundle of the same kind whose contents the player hasn't taken yet, or null. Until he has, it is the only one of its kind.
    /// </summary>
    public StoreProductType? FindUnclaimed(StoreProductType productType) => productType switch
    {
        BUNDLE_BASIC when claimableBasicBundle => BUNDLE_BASIC,
        BUNDLE_STARTER or BUNDLE_STARTER_2 when claimableStarterBundle => LastBought(BUNDLE_STARTER, BUNDLE_STARTER_2),
        _ when productType.IsUnlockCardBundle() && claimableUnlockCardBundle =>
            LastBought(BUNDLE_UNLOCK_CARD_1, BUNDLE_UNLOCK_CARD_2, BUNDLE_UNLOCK_CARD_3),
        _ => null,
    };

    /// <summary>Whether the bundle is paid, and the player hasn't taken its contents yet.</summary>
    public bool IsUnclaimed(StoreProductType productType) => FindUnclaimed(productType) == productType;

    /// <summary>False if the bundle can be bought only once and the player has it.</summary>
    public bool MayBuy(StoreProductType productType) => !BOUGHT_ONCE.Contains(productType) || !HasBought(productType);

    private StoreProductType LastBought(params StoreProductType[] kind) => purchasedBundles.LastOrDefault(kind.Contains, kind[0]);

    private bool HasBought(StoreProductType bundle) => purchasedBundles.Contains(bundle);
}
