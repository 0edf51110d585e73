using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows a skin before the player buys it: its troops, and a battle with them on a small map.</summary>
public sealed class SkinPreviewViewController() : UIModalViewController<SkinPreviewView>(SkinPreviewView.Build)
{
    private SkinType skinType;
    private int selectedSkinVariantIdx;

    public void Show(SkinType skinType, UIViewController parent)
    {
        this.skinType = skinType;
        StopAllRoutines();
        StartRoutine(PresentWhenLoaded(parent));
    }

    public override void Open()
    {
        base.Open();
        view.Show(skinType, selectedSkinVariantIdx);
    }

    public void ButtonClick_ChangeVariantLeft() => ChangeVariant(-1);

    public void ButtonClick_ChangeVariantRight() => ChangeVariant(1);

    protected override void Connect()
    {
        view.variantSelector.prevArrow.onClick += ButtonClick_ChangeVariantLeft;
        view.variantSelector.nextArrow.onClick += ButtonClick_ChangeVariantRight;
    }

    // The small map doesn't load the skin's pictures itself, so they have to be there when it is shown.
    private IEnumerator PresentWhenLoaded(UIViewController parent)
    {
        yield return ResourcesController.Instance.LoadSpriteAtlasAsync(
            new SpriteAtlasRef(ResourcesController.SKIN_ASSETS, skinType.GetSpriteAtlas()!));
        if (parent.IsOpen())
            parent.Present(this);
    }

    private void ChangeVariant(int step)
    {
        if (skinType.GetVariants() is not { } variants)
            return;

        selectedSkinVariantIdx = Math.Clamp(selectedSkinVariantIdx + step, 0, variants.Count - 1);
        view.Show(skinType, selectedSkinVariantIdx);
    }
}
