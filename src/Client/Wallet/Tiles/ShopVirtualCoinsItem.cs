/*
 * Offers coin packs on tiles that show the amount and the extra for VIPs. All creates the tiles
 * with their product type already set, and UpdateUI lets the base class set the price before it
 * fills the heap from the product.
 */
using static EmberAndOath.Rules.VirtualCurrencyProductType;

namespace EmberAndOath.Client;

/// <summary>A pack of coins, for diamonds.</summary>
public sealed class ShopVirtualCoinsItem : ShopVirtualItem
{
    /// <summary>
    /// The tiles appear in this order; a pack that isn't in the server's map is left out.
    /// </summary>
    private static readonly VirtualCurrencyProductType[] PACKS = [COINS_FOR_DIAMONDS_1, COINS_FOR_DIAMONDS_2, COINS_FOR_DIAMONDS_3];

    private readonly CurrencyHeap heap;

    public ShopVirtualCoinsItem() : base(500, StageTone.OCHRE) => heap = Put(new CurrencyHeap(), Place.Fill(32, 40, 32, FOOT));

    public Label coinsLabel => heap.amountLabel;

    /// <summary>A tile for each pack that the server sells.</summary>
    public static IEnumerable<ShopVirtualCoinsItem> All() =>
        PACKS.Where(GameData.virtualCurrencyProductsMap.ContainsKey).Select(pack => new ShopVirtualCoinsItem { virtualItemType = pack });

    public override void UpdateUI()
    {
        base.UpdateUI();
        // If the product is missing, the heap keeps what it showed before.
        if (Product is { } pack)
            heap.Show(virtualItemType.GetCoinPackType().GetIcon(), pack.softCurrencyReward, Price.COIN, pack.vipExtraSoftCurrencyReward);
    }
}
