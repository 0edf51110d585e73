/*
 * Shows one of the player's own skin offers with the narrow group of troops, and reports the skin
 * through OnShowPreview when the preview button is clicked.
 */
namespace EmberAndOath.Client;

public sealed class ShopVirtualSkinItem : SkinTile, IPoolObject<ShopCosmeticOffer>
{
    public readonly RoundButton previewButton = new() { Symbol = "Eye" };
    public Signal<SkinType> OnShowPreview = new();

    public ShopVirtualSkinItem() : base(580, StageTone.SOOT, TroopGroup.Narrow())
    {
        // Puts the button ahead of what the foot already holds.
        foot.AddChild(previewButton).SceneObject.SetAsFirstSibling();
        previewButton.onClick += ButtonClick_ShowPreview;
    }

    public void Initialize(ShopCosmeticOffer offer) => Show(offer);

    public void ButtonClick_ShowPreview() => OnShowPreview.Invoke(Skin);
}
