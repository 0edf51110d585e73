/*
 * Lets the player put together a bundle of four parts and claim it. Open either starts afresh,
 * with new lists from BundleChoices, or keeps the earlier ones, and UpdateChoices then removes
 * what he owns and fills gaps. The change buttons open pickers, whose answers replace one selected
 * value and redraw the screen. SendClaim sends the four values to the server and, on success,
 * enters them in the local UserInfo.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A bundle of a skin, a colour, an avatar and a card, which the player chooses.</summary>
public sealed class BasicBundleViewController : BundleViewController
{
    /// <summary>
    /// The lists are filled by UpdateSelectableLists; after that UpdateChoices only shortens them,
    /// so they don't follow changes in the shop's offers.
    /// </summary>
    private List<SkinType> selectableSkins = [];
    private List<ColorType> selectableColors = [];
    private List<AvatarType> selectableAvatars = [];
    private List<CardType> selectableCards = [];

    private SkinType selectedSkin;
    private string? selectedVariant;
    private ColorType selectedColor;
    private AvatarType selectedAvatar;
    private CardType selectedCard;

    public BasicBundleViewController() : base(BundleLayout.Basic) => productType = StoreProductType.BUNDLE_BASIC;

    protected override bool IsClaimable => User.economyInfo.claimableBasicBundle;

    /// <summary>
    /// A part stays NONE when its list is empty, so a player who already owns all cards on offer,
    /// for example, has an incomplete bundle.
    /// </summary>
    protected override bool IsComplete =>
        selectedSkin != SkinType.NONE && selectedColor != ColorType.NONE && selectedAvatar != AvatarType.NONE && selectedCard != CardType.NONE;

    /// <summary>
    /// A bundle that waits to be claimed is shown in any case; BundleOffers is asked only if there
    /// is none.
    /// </summary>
    public bool ShouldShow() => IsClaimable || BundleOffers.Allow("basic bundle", BundleOffers.AgainstBasic());

    public override void Open()
    {
        if (!KeepsChoices)
        {
            selectedSkin = SkinType.NONE;
            selectedColor = ColorType.NONE;
            selectedAvatar = AvatarType.NONE;
            selectedCard = CardType.NONE;
            UpdateSelectableLists();   // otherwise they stay, because the shop may no longer offer what was chosen
        }
        // Needed in both cases: after a reset it replaces each NONE with a first choice, and with
        // kept choices it drops what the player has come to own.
        UpdateChoices();
        base.Open();
    }

    public void UpdateSelectableLists()
    {
        selectableSkins = BundleChoices.Skins();
        selectableColors = BundleChoices.Colors();
        selectableAvatars = BundleChoices.Avatars();
        selectableCards = BundleChoices.Cards();
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        view.ShowLooks(selectedSkin, selectedVariant, selectedColor, selectedAvatar);
        view.ShowCard(selectedCard);
        // The lists include what is chosen now, so a single remaining choice still has its button.
        view.skin!.changeButton.Active = selectableSkins.Count > 0;
        view.color!.changeButton.Active = selectableColors.Count > 0;
        view.avatar!.changeButton.Active = selectableAvatars.Count > 0;
        view.card!.changeButton.Active = selectableCards.Count > 0;
    }

    public void ButtonClick_SelectSkin()
    {
        SkinPickerViewController picker = Screens.Get<SkinPickerViewController>();
        // Set before each Show, so that the picker's answer comes to this bundle.
        picker.OnSelectSkin.SetListener((skin, variant) =>
        {
            selectedSkin = skin;
            selectedVariant = variant;
            UpdateUI();
        });
        picker.Show(bundleSelectionMode: true, selectableSkins, selectedSkin, null, this);
    }

    public void ButtonClick_SelectColor()
    {
        ColorPickerViewController picker = Screens.Get<ColorPickerViewController>();
        picker.OnSelectColor.SetListener(color =>
        {
            selectedColor = color;
            UpdateUI();
        });
        picker.Show(bundleSelectionMode: true, selectableColors, selectedColor, this);
    }

    public void ButtonClick_SelectAvatar()
    {
        AvatarPickerViewController picker = Screens.Get<AvatarPickerViewController>();
        picker.OnSelectAvatar.SetListener(avatar =>
        {
            selectedAvatar = avatar;
            UpdateUI();
        });
        picker.Show(bundleSelectionMode: true, selectableAvatars, showCountryAndFrames: false, selectedAvatar, this);
    }

    public void ButtonClick_SelectCard() => PickCard(selectableCards, card => selectedCard = card);

    protected override void UpdateChoices()
    {
        // Keep also removes owned entries from the list itself, so the pickers no longer offer
        // them. With A, B and C to choose from, B chosen and B now owned, the list becomes A and
        // C, and A is chosen.
        selectedSkin = BundleChoices.Keep(selectedSkin, selectableSkins, User.economyInfo.ownedSkins);
        selectedColor = BundleChoices.Keep(selectedColor, selectableColors, User.economyInfo.ownedColors);
        selectedAvatar = BundleChoices.Keep(selectedAvatar, selectableAvatars, User.economyInfo.ownedAvatars);
        // Starting from NONE, this gives the nuclear bomb if it is in the list, otherwise the
        // first card.
        selectedCard = BundleChoices.KeepCard(selectedCard, selectableCards);
    }

    protected override void Connect()
    {
        base.Connect();
        // The four parts of the view are nullable; this class relies on BundleLayout.Basic to
        // create them all.
        view.skin!.changeButton.onClick += ButtonClick_SelectSkin;
        view.color!.changeButton.onClick += ButtonClick_SelectColor;
        view.avatar!.changeButton.onClick += ButtonClick_SelectAvatar;
        view.card!.changeButton.onClick += ButtonClick_SelectCard;
    }

    protected override void SendClaim(ServerCall call)
    {
        // The player may choose something else before the answer comes.
        (SkinType skin, ColorType color, AvatarType avatar, CardType card) = (selectedSkin, selectedColor, selectedAvatar, selectedCard);
        ShopModule.ClaimBasicBundle(skin, color, avatar, card, (result, reward) =>
        {
            // After a failure nothing below runs, so the bundle stays claimable and nothing is
            // granted.
            if (!call.SucceededOrOfferRetry(result))
                return;

            // Brings the local UserInfo up to date with the claim, using the values that were sent
            // and not the current selection.
            GrantLooks(skin, color, avatar);
            User.UnlockCard(card);
            User.AddReward(reward!);
            User.economyInfo.claimableBasicBundle = false;
            AnalyticsController.Instance.LogEvent(AnalyticsController.CLAIM_BASIC_BUNDLE, new()
            {
                [AnalyticsController.CARD_TYPE] = $"{card}", [AnalyticsController.SKIN_TYPE] = $"{skin}",
                [AnalyticsController.AVATAR_TYPE] = $"{avatar}", [AnalyticsController.COLOR_TYPE] = $"{color}",
            });
            Claims.ReportChest(ChestType.SHOP);
            Claims.AnnounceCard(card);
            // Comes last, when the player's records already contain the new things.
            Celebrate(call, reward);
        });
    }
}
