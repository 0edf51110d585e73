namespace EmberAndOath.Client;

public sealed class SkinPickerView : View
{
    public PooledList<SkinPickerItem, SkinType> skins = null!;
    public Caption nameLabel = null!;
    public SkinParade groupContent = null!, singleContent = null!;
    public Stepper variantStepper = null!;
    public CameraImage demoPicture = null!;
    public ChooseButton selectButton = null!;
    public Ribbon battlePassLabel = null!;

    private MapPreview? mapPreview;

    /// <summary>The troops that are shown at the moment.</summary>
    public SkinParade Parade => singleContent.Active ? singleContent : groupContent;

    public void ShowSkin(SkinType skin, int variantIdx, ColorType color)
    {
        IReadOnlyList<string>? variants = skin.GetVariants();
        skins.Items.ForEach(item => item.IsPicked = item.Skin == skin);
        nameLabel.Text = Localization.Say(skin.GetName());
        singleContent.Active = variantStepper.Active = variants is not null;
        groupContent.Active = variants is null;
        Parade.Show(skin, variants?[variantIdx], color);
        if (variants is not null)
        {
            variantStepper.Show(Localization.Prepare(CountryballVariants.GetName(variantIdx)));
            variantStepper.previousButton.Active = variantIdx > 0;
            variantStepper.nextButton.Active = variantIdx < variants.Count - 1;
        }

        StopDemo();
        (mapPreview ??= MapPreview.Build(Scenes.Active.Root, demoPicture)).PreviewSkin(skin, variants?[variantIdx], loop: true);
    }

    public void ShowTerms(VirtualCurrencyProduct? price, bool isInBattlePass)
    {
        (selectButton.Active, battlePassLabel.Active) = (!isInBattlePass, isInBattlePass);
        selectButton.Show(price);
    }

    protected override void OnDisable() => StopDemo();

    private void StopDemo()
    {
        if (mapPreview != null)
            mapPreview.Stop();
    }
}
