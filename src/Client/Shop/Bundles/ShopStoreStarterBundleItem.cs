/*
 * Shows the starter bundle as a shop tile. The constructor lays out the pieces, and UpdateUI fills
 * them from the stored StarterBundleParams, which the pop-up reads too, so both show the same set.
 */
namespace EmberAndOath.Client;

public sealed class ShopStoreStarterBundleItem : TimedOfferTile
{
    /// <summary>
    /// The flag is 130 wide and set in by 64, together 194, which leaves 26 between it and the
    /// text.
    /// </summary>
    private const float FLAG_ROOM = 220;

    private readonly TroopGroup skinImage = TroopGroup.Wide();
    private readonly Image flagImage = new() { Touchable = false, Place = Place.At(Spot.TOP_RIGHT, 64, 60, 130, 130) };
    private readonly ColorHexagon colorImage = new();
    private readonly AvatarHexagon avatarView = new();

    public ShopStoreStarterBundleItem() : base(StageTone.EMBER)
    {
        titleLabel.Text = Localization.Say(LocKey.BUNDLE_STARTER);
        infoLabel.Text = Localization.Say(LocKey.BUNDLE_STARTER_DESCRIPTION);
        titleLabel.Place = Place.Top(140, 64, 40, FLAG_ROOM);
        // Right-to-left text begins on the flag's side, so here the description has to make room
        // as well.
        if (infoLabel.RightToLeft)
            infoLabel.Place = Place.Top(76, 68, 168, FLAG_ROOM);
        PutSideBySide((new Showcase(colorImage, 320), 1), (new Showcase(skinImage, 800), 3.4f), (new Showcase(avatarView, 320), 1));
        AddChild(flagImage);
    }

    public override void UpdateUI()
    {
        base.UpdateUI();
        StarterBundleParams set = StarterBundleParams.GetStarterBundleParams();
        skinImage.Show(set.skinType);
        flagImage.Sprite = set.skinType.GetSkinSquaredImage();
        colorImage.PlayerColor = set.colorType;
        avatarView.Avatar = set.avatarType;
        avatarView.PlayerColor = User.accountInfo.colorType.Value;
        ShowBundleTime();
    }
}
