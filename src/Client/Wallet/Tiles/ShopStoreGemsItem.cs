using static EmberAndOath.Rules.StoreProductType;

namespace EmberAndOath.Client;

/// <summary>A pack of diamonds for money. A running offer may raise its amount.</summary>
public sealed class ShopStoreGemsItem : ShopStoreItem
{
    /// <summary>From the smallest to the largest.</summary>
    private static readonly StoreProductType[] PACKS = [DIAMOND_PACK_5, DIAMOND_PACK_6, DIAMOND_PACK_4, DIAMOND_PACK_7, DIAMOND_PACK_8];

    private readonly CurrencyHeap heap;

    public ShopStoreGemsItem() : base(500, StageTone.BLUE) => heap = Put(new CurrencyHeap(), Place.Fill(32, 40, 32, FOOT));

    public Label gemsLabel => heap.amountLabel;

    /// <summary>A tile for each pack that the server sells.</summary>
    public static IEnumerable<ShopStoreGemsItem> All() =>
        PACKS.Where(GameData.storeProductsMap.ContainsKey).Select(pack => new ShopStoreGemsItem { storeItemType = pack });

    public override void UpdateUI()
    {
        base.UpdateUI();
        if (Product is not { } pack)
            return;

        float multiplier = GameData.GetOfferQuantityMultiplier(storeItemType);
        heap.Show(storeItemType.GetSprite(), (int)(multiplier * pack.hardCurrencyReward),
            Price.DIAMOND, (int)(multiplier * pack.vipExtraHardCurrencyReward));
        Tone = multiplier > 1 ? StageTone.EMBER : StageTone.BLUE;
    }
}
