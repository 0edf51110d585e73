/*
 * Shows a skin on a stage at the left, with a selector for its variants, and a demo on a map at
 * the right. Build has to run before Show, since it creates the parts that Show fills.
 */
namespace EmberAndOath.Client;

public sealed class SkinPreviewView : View
{
    /// <summary>
    /// The map starts 40 units further right, at 1540.
    /// </summary>
    private const float STAGE_WIDTH = 1500;

    public LargeModal frame = null!;
    public TroopGroup troops = null!;
    public Selector variantSelector = null!;
    public SkinDemo mapPreview = null!;

    public static LargeModal Build(SkinPreviewView view) => view.frame = new LargeModal(view)
    {
        Content =
        [
            new Stage
            {
                Tone = StageTone.WAX, Place = Place.Left(STAGE_WIDTH),
                Children =
                [
                    new Showcase(view.troops = TroopGroup.Narrow(), 1200) { Place = Place.Fill(80, 100, 80, 220) },
                    view.variantSelector = new Selector { Place = Place.At(Spot.BOTTOM, 0, 80, 1100, 112) },
                ],
            },
            view.mapPreview = new SkinDemo { Place = Place.Fill(STAGE_WIDTH + 40, 0, 0, 0) },
        ],
    };

    /// <param name="variantIdx">Ignored for a skin without variants.</param>
    public void Show(SkinType skin, int variantIdx)
    {
        // If GetVariants returns null, the index isn't used and variant is null. Otherwise the
        // index has to lie within the list.
        string? variant = skin.GetVariants()?[variantIdx];
        frame.Title = Localization.Say(skin.GetName());
        troops.Show(skin, variant);
        variantSelector.ShowVariant(skin, variantIdx);
        mapPreview.Play(skin, variant);
    }
}
