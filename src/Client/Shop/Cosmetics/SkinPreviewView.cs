namespace EmberAndOath.Client;

public sealed class SkinPreviewView : View
{
    private const float STAGE_WIDTH = 1500;

    public LargeModal frame = null!;
    public TroopGroup troops = null!;
    public Stepper variantStepper = null!;
    public CameraImage demoPicture = null!;

    private MapPreview? mapPreview;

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
                    view.variantStepper = new Stepper { Place = Place.At(Spot.BOTTOM, 0, 80, 1100, 112) },
                ],
            },
            new DemoFrame(view.demoPicture = new CameraImage()) { Place = Place.Fill(STAGE_WIDTH + 40, 0, 0, 0) },
        ],
    };

    /// <param name="variantIdx">Counts only for a skin that has variants.</param>
    public void Show(SkinType skin, int variantIdx)
    {
        IReadOnlyList<string>? variants = skin.GetVariants();
        frame.Title = Localization.Say(skin.GetName());
        troops.Show(skin, variants?[variantIdx]);
        variantStepper.Active = variants is not null;
        if (variants is not null)
        {
            variantStepper.Show(Localization.Prepare(CountryballVariants.GetName(variantIdx)));
            (variantStepper.previousButton.Active, variantStepper.nextButton.Active) = (variantIdx > 0, variantIdx < variants.Count - 1);
        }

        StopDemo();
        (mapPreview ??= MapPreview.Build(Scenes.Active.Root, demoPicture)).PreviewSkin(skin, variants?[variantIdx], loop: true);
    }

    protected override void OnDisable() => StopDemo();

    private void StopDemo()
    {
        if (mapPreview != null)
            mapPreview.Stop();
    }
}
