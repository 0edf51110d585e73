/*
 * Opens the pickers in prepared states on a test stage. Each sample opens a menu first, because
 * the picker needs it as its parent, and then shows the picker with chosen arguments. ShowSkin and
 * ShowAvatars hold the steps that several samples share.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

internal static class PickerSamples
{
    [Sample]
    public static void Skins(TestStage stage) => ShowSkin(stage, SkinType.SAMURAI);

    /// <summary>
    /// A skin with variants shows a single large troop instead of the row of four.
    /// </summary>
    [Sample]
    public static void SkinWithVariants(TestStage stage) => ShowSkin(stage, SkinType.COUNTRYBALL, CountryballVariants.variants[3]);

    /// <summary>
    /// Empties the list of owned skins, while the picker still offers the same ones.
    /// </summary>
    [Sample]
    public static void SkinForSale(TestStage stage) => ShowSkin(stage, SkinType.PIRATES, ownsAll: false);

    [Sample]
    public static void Avatars(TestStage stage) => ShowAvatars(stage);

    /// <summary>
    /// Opens the avatar picker first and goes on to the frames through its own button.
    /// </summary>
    [Sample]
    public static void Frames(TestStage stage) => ShowAvatars(stage).ButtonClick_Frames();

    /// <summary>
    /// Uses bundle selection mode, with no avatar as the current choice.
    /// </summary>
    [Sample]
    public static void AvatarsOfBundle(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("recruit");
        Screens.Get<AvatarPickerViewController>().Show(true, Enum.GetValues<AvatarType>()[2..], false, AvatarType.NONE, menu);
    }

    [Sample]
    public static void Colors(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        Screens.Get<ColorPickerViewController>().Show(false, null, InformationController.Instance.UserInfo.accountInfo.colorType.Value, menu);
    }

    /// <summary>
    /// The two emotes in the deck fill the first two slots and are left out of the grid below.
    /// </summary>
    [Sample]
    public static void Emotes(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("recruit", user => user.userEmote.emoteDeck = [EmoteType.ICON_SMILE, EmoteType.ICON_THUMBS_UP]);
        Screens.Get<EmotePickerViewController>().Show(null, menu);
    }

    /// <summary>
    /// Sets no ColorInUse. At its default of 0 no shield is marked, because colours count from 1.
    /// </summary>
    [Sample]
    public static void Shields(TestStage stage) => stage.OpenMenu().Present<ClanShieldPickerViewController>();

    [Sample]
    public static void Cards(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu("recruit");
        DeckInfo deck = InformationController.Instance.UserInfo.newDeckInfo;
        IEnumerable<CardType> cards = InformationController.Instance.GameData.cardStatsMap.Keys;
        // A card that is missing from the deck info gets null and is shown by name only.
        Screens.Get<CardPickerViewController>().Show(cards.Select(card => (card, deck.cards.GetValueOrDefault(card))), menu);
    }

    private static void ShowSkin(TestStage stage, SkinType skin, string? variant = null, bool ownsAll = true)
    {
        MenuViewController menu = stage.OpenMenu(arrange: user => user.economyInfo.ownedSkins = ownsAll ? [.. Enum.GetValues<SkinType>()] : []);
        skin.GetTroopIcon(1);   // loads its atlas at once
        Screens.Get<SkinPickerViewController>().Show(false, Enum.GetValues<SkinType>()[2..], skin, variant, menu);
        // Gives the routine that shows the skin, and its animation, time to run.
        stage.StepSeconds(0.4);
    }

    private static AvatarPickerViewController ShowAvatars(TestStage stage)
    {
        MenuViewController menu = stage.OpenMenu();
        AvatarPickerViewController picker = Screens.Get<AvatarPickerViewController>();
        picker.Show(false, null, true, InformationController.Instance.UserInfo.accountInfo.avatarType.Value, menu);
        return picker;
    }
}
