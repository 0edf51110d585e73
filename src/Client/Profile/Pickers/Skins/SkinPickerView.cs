/*
 * Shows the selected skin on the stage and in the demo, and the terms on which the player can get
 * it. The picker calls ShowSkin and then ShowTerms whenever the skin or its variant changes.
 */
namespace EmberAndOath.Client;

public sealed class SkinPickerView : View
{
    public PooledList<SkinPickerItem, SkinType> skins = null!;
    public Caption nameLabel = null!;
    public SkinParade groupContent = null!, singleContent = null!;
    public Selector variantSelector = null!;
    public SkinDemo mapPreview = null!;
    public ChooseButton selectButton = null!;
    public Ribbon battlePassLabel = null!;

    /// <summary>The troops that are visible: a single one for skins with variants, otherwise all four.</summary>
    public SkinParade Parade => singleContent.Active ? singleContent : groupContent;

    public void ShowSkin(SkinType skin, int variantIdx, ColorType color)
    {
        // Null for a skin without variants, whose index is ignored. Otherwise the index must lie
        // within the list.
        string? variant = skin.GetVariants()?[variantIdx];
        skins.Items.ForEach(item => item.IsPicked = item.Skin == skin);
        nameLabel.Text = Localization.Say(skin.GetName());
        // Must be set before Parade is read below, because Parade chooses by it.
        singleContent.Active = variant is not null;
        groupContent.Active = variant is null;
        Parade.Show(skin, variant, color);
        variantSelector.ShowVariant(skin, variantIdx);
        mapPreview.Play(skin, variant);
    }

    public void ShowTerms(Price price, bool isInBattlePass)
    {
        selectButton.Active = !isInBattlePass;
        battlePassLabel.Active = isInBattlePass;
        selectButton.Show(price);
    }
}
