/*
 * Builds one shop tile per VIP plan and decides which of them counts as owned. All goes through
 * the plan table, drops the plans missing from the server's product map, and creates the rest. The
 * base class then fills in the price when the tile is enabled, and uses IsOwned both to swap the
 * price for the mark and to ignore clicks.
 */
namespace EmberAndOath.Client;

/// <summary>A VIP subscription of one length. It is marked as owned while the player has it.</summary>
public sealed class ShopStoreSubscriptionItem : ShopStoreItem
{
    /// <summary>
    /// Tiles appear in this order. Crown is the upper limit for the picture's size, so a longer
    /// plan can show a larger crown.
    /// </summary>
    private static readonly (StoreProductType Type, LocKey Name, StageTone Tone, float Crown)[] PLANS =
    [
        (StoreProductType.VIP_SUBSCRIPTION_1, LocKey.SHOP_SUBSCRIPTION_1, StageTone.TEAL, 300),
        (StoreProductType.VIP_SUBSCRIPTION_3, LocKey.SHOP_SUBSCRIPTION_3, StageTone.PLUM, 370),
        (StoreProductType.VIP_SUBSCRIPTION_12, LocKey.SHOP_SUBSCRIPTION_12, StageTone.EMBER, 440),
    ];

    private ShopStoreSubscriptionItem(StoreProductType type, LocKey name, StageTone tone, float crown) : base(700, tone)
    {
        // Must be set before the tile is enabled, because the base class skips the update while
        // the type is NONE.
        storeItemType = type;
        titleLabel.Text = Localization.Say(name);
        titleLabel.Format = TextStyle.Display(84).Centred.Outlined(6);
        CentreButton(600);
        Put(new Showcase(new PrizePicture { Sprite = Artwork.Picture("Shop_Crown") }, crown), Place.Fill(MARGIN, HEAD, MARGIN, FOOT));
    }

    /// <summary>A tile for each length that the server sells.</summary>
    public static IEnumerable<ShopStoreSubscriptionItem> All() => PLANS
        .Where(plan => GameData.storeProductsMap.ContainsKey(plan.Type))
        .Select(plan => new ShopStoreSubscriptionItem(plan.Type, plan.Name, plan.Tone, plan.Crown));

    /// <summary>
    /// Both checks are needed: with VIP_SUBSCRIPTION_3 active, only that tile is owned, and the
    /// other two lengths can still be bought.
    /// </summary>
    public override bool IsOwned() =>
        User.economyInfo.vipSubscriptionActive.Value && User.economyInfo.vipSubscriptionInfo.productType.Value == storeItemType;
}
