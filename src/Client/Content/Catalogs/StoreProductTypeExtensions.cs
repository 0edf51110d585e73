/*
 * Sorts store products into subscriptions and bundles, and gives them a name and a picture.
 * PICTURES serves two purposes: it supplies the sprite, and GetName treats each product listed in
 * it as a diamond pack.
 */
using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client;

/// <summary>The products that are sold for money.</summary>
public static class StoreProductTypeExtensions
{
    /// <summary>
    /// The numbers of packs and pictures don't match, as DIAMOND_PACK_5 uses Shop_GemPack1, so a
    /// picture can't be derived from the product's name.
    /// </summary>
    private static readonly Dictionary<StoreProductType, string> PICTURES = new()
    {
        [DIAMOND_PACK_4] = "Shop_GemPack4",
        [DIAMOND_PACK_5] = "Shop_GemPack1",
        [DIAMOND_PACK_6] = "Shop_GemPack2",
        [DIAMOND_PACK_7] = "Shop_GemPack5",
        [DIAMOND_PACK_8] = "Shop_GemPack6",
    };

    extension(StoreProductType type)
    {
        public bool IsSubscription() => type is VIP_SUBSCRIPTION_1 or VIP_SUBSCRIPTION_3 or VIP_SUBSCRIPTION_12;

        public bool IsBundle() => type is BUNDLE_STARTER or BUNDLE_BASIC || type.IsTripleBundle() || type.IsUnlockCardBundle();

        public bool IsTripleBundle() => type is BUNDLE_TRIPLE_1 or BUNDLE_TRIPLE_2 or BUNDLE_TRIPLE_3;

        public bool IsUnlockCardBundle() => type is BUNDLE_UNLOCK_CARD_1 or BUNDLE_UNLOCK_CARD_2 or BUNDLE_UNLOCK_CARD_3;

        /// <summary>Only diamond packs have a picture. Other products are shown by what they contain.</summary>
        public Sprite? GetSprite() => PICTURES.TryGetValue(type, out string? picture) ? Artwork.Picture(picture) : null;

        // Diamond packs share one name. Products without a case here, such as subscriptions, give
        // ERROR.
        public LocKey GetName() => type switch
        {
            BUNDLE_STARTER or BUNDLE_STARTER_2 => LocKey.BUNDLE_STARTER,
            BUNDLE_BASIC => LocKey.BUNDLE_BASIC,
            _ => PICTURES.ContainsKey(type) ? LocKey.DIAMOND_PACK : LocKey.ERROR,
        };
    }
}
