/*
 * Shows a skin offered to all players on a wide tile, with the end of the offer and the usual
 * price.
 */
namespace EmberAndOath.Client;

public sealed class ShopVirtualSkinOfferItem : SkinTile, IPoolObject<Offer>
{
    public ShopVirtualSkinOfferItem() : base(1200, StageTone.EMBER, TroopGroup.Wide())
    {
        buyButtonGo.Grow = 0;
        buyButtonGo.Width = 440;
        buyButtonGo.Glow = 60;
        oldPriceLabel.Width = 240;
        foot.AddChild(oldPriceLabel).SceneObject.SetAsFirstSibling();
        AddChild(timeLabel).Place = Place.At(Spot.TOP_RIGHT, 48, 66);
        // Runs after the constructor of SkinTile and so replaces the title's smaller format and
        // its place.
        titleLabel.Format = TextStyle.Display(72).Outlined(6) with { Wrap = true };
        titleLabel.Place = Place.Top(170, 188, 22, 600);
    }

    public void Initialize(Offer offer) => Show(offer);
}
