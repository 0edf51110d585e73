using System.Collections;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The player chooses a skin. The troops of the selected one are shown, and a battle with them on a small map.</summary>
public sealed class SkinPickerViewController() : PickerViewController<SkinPickerView>(SkinPickerLayout.Build)
{
    /// <summary>Raised with the skin and its variant, which is null for a skin without variants.</summary>
    public Signal<SkinType, string?> OnSelectSkin = new();

    private List<SkinType>? offeredSkins;
    private SkinType selectedSkin;
    private int variantIdx;
    private bool isChanging;

    /// <summary>False while the picker opens, and while it changes to another skin.</summary>
    public bool TakesChoices => IsOpen() && !animController!.IsPlaying && !isChanging;

    private List<SkinType> SelectableSkins => offeredSkins ?? Wardrobe.SKINS.GetSelectable();

    /// <param name="selectableSkins">Null for all that the player owns, can win or can buy now.</param>
    public void Show(bool bundleSelectionMode, IEnumerable<SkinType>? selectableSkins, SkinType selectedSkin, string? selectedSkinTypeVariant,
        UIViewController parent)
    {
        this.bundleSelectionMode = bundleSelectionMode;
        offeredSkins = selectableSkins?.ToList();
        this.selectedSkin = SelectableSkins.Contains(selectedSkin) ? selectedSkin : SelectableSkins.FirstOrDefault(SkinType.DEFAULT);
        variantIdx = Math.Max(0, this.selectedSkin.GetVariants()?.ToList().IndexOf(selectedSkinTypeVariant ?? "") ?? 0);
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        ShowSkins();
        if (view.skins.Items.Find(item => item.Skin == selectedSkin) is { } shown)
            view.skins.Reveal(shown);

        StartRoutine(ShowSkin(selectedSkin, hideCurrent: false));
    }

    public void SelectSkin(SkinType skin)
    {
        if (TakesChoices && skin != selectedSkin)
            StartRoutine(ShowSkin(skin, hideCurrent: true));
    }

    public void ButtonClick_ChangeVariantLeft() => ChangeVariant(-1);

    public void ButtonClick_ChangeVariantRight() => ChangeVariant(1);

    public void ButtonClick_Select()
    {
        if (isChanging || view.Parade.animController.IsPlaying)
            return;

        SkinType skin = selectedSkin;
        string? variant = skin.GetVariants()?[variantIdx];
        Obtain(Wardrobe.SKINS, skin, () => Close(() => OnSelectSkin.Invoke(skin, variant)));
    }

    protected override void ShowRecords()
    {
        ShowSkins();
        ShowTerms();
    }

    protected override void Connect()
    {
        view.skins.OnNewItem += item => item.OnSelect += SelectSkin;
        view.selectButton.onClick += ButtonClick_Select;
        view.variantSelector.prevArrow.onClick += ButtonClick_ChangeVariantLeft;
        view.variantSelector.nextArrow.onClick += ButtonClick_ChangeVariantRight;
    }

    private void ShowSkins()
    {
        view.skins.Show(SelectableSkins);
        foreach (SkinPickerItem item in view.skins.Items)
        {
            item.IsLocked = IsLocked(item.Skin);
            item.IsPicked = item.Skin == selectedSkin;
        }
    }

    private void ShowTerms() =>
        view.ShowTerms(Wardrobe.SKINS.GetPrice(selectedSkin, bundleSelectionMode), IsLocked(selectedSkin) && selectedSkin.IsBattlePassSkin());

    private bool IsLocked(SkinType skin) => !bundleSelectionMode && Wardrobe.SKINS.IsLocked(skin);

    private IEnumerator ShowSkin(SkinType skin, bool hideCurrent)
    {
        isChanging = true;
        yield return LoadAtlas(skin);

        if (hideCurrent && IsOpen())
        {
            view.Parade.animController.Play(SkinParade.HIDE);
            yield return Wait.While(() => IsOpen() && view.Parade.animController.IsPlaying);
        }
        isChanging = false;
        if (!IsOpen())
            yield break;

        if (hideCurrent)
        {
            view.Parade.Dismiss();
            UnloadAtlas(selectedSkin);
            selectedSkin = skin;
            variantIdx = 0;
        }
        UpdateUI();
        view.Parade.animController.Play(SkinParade.SHOW);
    }

    private IEnumerator LoadAtlas(SkinType skin)
    {
        if (skin.GetSpriteAtlas() is not { } atlas || ResourcesController.Instance.IsSpriteAtlasesLoaded(atlas))
            yield break;

        ServerCall? spinner = null;
        CallServer(call => spinner = call);   // this spinner also ends if the picker is destroyed
        yield return ResourcesController.Instance.LoadSpriteAtlasAsync(new SpriteAtlasRef(ResourcesController.SKIN_ASSETS, atlas));

        spinner?.End();
    }

    // Keeps the atlas of the player's own skin, and those that the menu and the small map need. It keeps all in bundle selection mode,
    // because the bundle behind the picker shows skins too.
    private void UnloadAtlas(SkinType skin)
    {
        if (!bundleSelectionMode && skin != User.accountInfo.skinType.Value && skin.GetSpriteAtlas() is { } atlas
            && !ResourcesController.GetSpriteAtlasesRequiredForMenu().Exists(needed => needed.spriteAtlasName == atlas))
        {
            ResourcesController.Instance.UnloadSpriteAtlas(atlas);
        }
    }

    private void ChangeVariant(int step)
    {
        if (selectedSkin.GetVariants() is not { } variants)
            return;

        variantIdx = Math.Clamp(variantIdx + step, 0, variants.Count - 1);
        UpdateUI();
    }

    private void UpdateUI()
    {
        view.ShowSkin(selectedSkin, variantIdx, User.accountInfo.colorType.Value);
        ShowTerms();
    }
}
