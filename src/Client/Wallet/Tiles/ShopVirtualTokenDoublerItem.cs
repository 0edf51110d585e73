/*
 * Sells token doublers on a tile with a picture and a line of explanation. The constructor fixes
 * the product type and lays out both parts, while UpdateUI adds the text, whose number comes from
 * the game data.
 */
namespace EmberAndOath.Client;

public sealed class ShopVirtualTokenDoublerItem : ShopVirtualItem
{
    public readonly Showcase tokenDoublerIcon;

    private readonly Caption infoLabel;

    public ShopVirtualTokenDoublerItem() : base(700, StageTone.WAX)
    {
        virtualItemType = VirtualCurrencyProductType.TOKEN_DOUBLER;
        // The picture stops where the text begins: FOOT is 48 + 130 + 24 = 202, and the text above
        // it is 140 high, so 342 stays free at the bottom.
        tokenDoublerIcon = Put(new Showcase(new PrizePicture { Kind = PrizeKind.TOKEN_DOUBLER }, 520),
            Place.Fill(MARGIN, 50, MARGIN, FOOT + 140));
        infoLabel = Put(new Caption { Format = TextStyle.Body(52, 700).Centred.Outlined(4) with { Wrap = true } },
            Place.Bottom(140, 100, FOOT, 100));
    }

    /// <summary>One tile, or none if the server doesn't sell token doublers.</summary>
    public static IEnumerable<ShopVirtualTokenDoublerItem> All() =>
        GameData.virtualCurrencyProductsMap.ContainsKey(VirtualCurrencyProductType.TOKEN_DOUBLER) ? [new()] : [];

    public override void UpdateUI()
    {
        base.UpdateUI();
        // Written at each update rather than in the constructor, so that it follows the game data.
        infoLabel.Text = Localization.Say(LocKey.SHOP_TOKEN_DOUBLER_INFO, GameData.tokenBoostAmount);
    }
}
