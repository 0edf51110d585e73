/*
 * Builds a large tile with the chest's picture, title and description, and an info button that
 * raises OnShowChestInfo. The constructor sets all of this once, since the tile stands for one
 * fixed product and isn't filled from an offer. CheckCanBuy adds the chest's own condition for a
 * purchase.
 */
namespace EmberAndOath.Client;

/// <summary>The tile of the shop's chest. It isn't sold to a player who has all cards at their highest level.</summary>
public sealed class ShopVirtualChestItem : ShopVirtualItem
{
    public readonly RoundButton infoButton = new() { Symbol = "Info", Place = Place.At(Spot.TOP_RIGHT, 64, 64) };
    public Signal<VirtualCurrencyProductType> OnShowChestInfo = new();

    public ShopVirtualChestItem() : base(2000, StageTone.PLUM)
    {
        virtualItemType = VirtualCurrencyProductType.CHEST;
        titleLabel.Text = Localization.Say(LocKey.SHOP_MEGA_CHEST);
        titleLabel.Format = TextStyle.HERO.Centred.Outlined(9);
        titleLabel.Place = Place.Top(210, 220, 60, 220);
        foot.Place = Place.At(Spot.BOTTOM, 0, 90, 860, 200);
        buyButtonGo.Height = 200;
        buyButtonGo.Glow = 80;
        Put(new ReadyGlow(), Place.At(Spot.CENTRE, 0, -70, 1500, 1500));
        Put(new Plinth { Size = 1300 }, Place.At(Spot.CENTRE, 0, 250));
        Put(new PrizePicture { Chest = ChestType.SHOP, Size = 1040 }, Place.At(Spot.CENTRE, 0, -130));
        Put(new Caption { Text = Localization.Say(LocKey.SHOP_MEGA_CHEST_INFO_NO_TITLE), Format = TextStyle.Body(64).Centred.Outlined(5) },
            Place.Bottom(100, 120, 340, 120));
        AddChild(infoButton).onClick += ButtonClick_ShowChestInfo;
    }

    /// <summary>One tile, or none if the server doesn't sell the chest.</summary>
    public static IEnumerable<ShopVirtualChestItem> All() =>
        GameData.virtualCurrencyProductsMap.ContainsKey(VirtualCurrencyProductType.CHEST) ? [new()] : [];

    /// <summary>
    /// The signal carries the product type, though ShopChestSectionViewController ignores it and
    /// shows one fixed text.
    /// </summary>
    public void ButtonClick_ShowChestInfo() => OnShowChestInfo.Invoke(GetProductType());

    /// <summary>
    /// One card left to unlock or to level up is enough. With 0 unlockable and 3 below their
    /// highest level the result is true; with 0 and 0 the player gets an alert and the result is
    /// false, so a caller needn't explain the refusal.
    /// </summary>
    public override bool CheckCanBuy()
    {
        if (User.GetChestUnlockableCardsCount() > 0 || User.GetNonMaxedCards().Count > 0)
            return true;

        AlertViewController.Instance.Tell(LocKey.SHOP_ALL_CARDS_MAXED);
        return false;
    }
}
