/*
 * Shows a colour on a hexagon and finds it in the wardrobe by its colour type. One sealed class
 * takes the player's own offers, the other those to all players, as each implements the pool
 * interface for one type of offer.
 */
namespace EmberAndOath.Client;

public abstract class ColorTile(ColorHexagon colorImage, bool isGlobal) : HexagonTile(colorImage, isGlobal)
{
    private readonly ColorHexagon colorImage = colorImage;

    protected override bool IsInWardrobe(EconomyInfo owned) => owned.ownedColors.Contains(virtualItemType.GetColorType());

    protected override void ShowLook() => colorImage.PlayerColor = virtualItemType.GetColorType();
}

public sealed class ShopVirtualColorItem() : ColorTile(new ColorHexagon(), isGlobal: false), IPoolObject<ShopCosmeticOffer>
{
    public void Initialize(ShopCosmeticOffer offer) => Show(offer);
}

public sealed class ShopVirtualColorOfferItem() : ColorTile(new ColorHexagon(), isGlobal: true), IPoolObject<Offer>
{
    public void Initialize(Offer offer) => Show(offer);
}
