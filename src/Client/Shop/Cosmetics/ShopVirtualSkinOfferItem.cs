namespace EmberAndOath.Client;

public sealed class ShopVirtualSkinOfferItem : SkinTile, IPoolObject<Offer>
{
    public ShopVirtualSkinOfferItem() : base(1200, StageTone.EMBER, TroopGroup.Wide())
    {
        (buyButtonGo.Grow, buyButtonGo.Width, buyButtonGo.Glow, oldPriceLabel.Width) = (0, 440, 60, 240);
        foot.AddChild(oldPriceLabel).SceneObject.SetAsFirstSibling();
        AddChild(timeLabel).Place = Place.At(Spot.TOP_RIGHT, 48, 66);
        titleLabel.Place = Place.Top(130, 188, 42, 640);
    }

    public void Initialize(Offer offer) => Show(offer);
}
