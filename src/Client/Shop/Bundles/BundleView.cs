/*
 * Holds the pieces of a bundle's pop-up and fills them with the looks or the card on offer. The
 * pictures exist from the start, while BundleLayout wraps them into parts and sets the four part
 * fields. Controllers call ShowLooks or ShowCard from UpdateUI, so both must cope with repeated
 * calls.
 */
namespace EmberAndOath.Client;

/// <summary>The contents of a bundle. Each bundle's layout adds only the parts that the bundle has.</summary>
public sealed class BundleView : View
{
    public readonly TroopGroup skinImage = TroopGroup.Wide();
    public readonly Image flagImage = new() { Touchable = false };
    public readonly ColorHexagon colorImage = new();
    public readonly AvatarHexagon avatarView = new();
    public readonly CardView cardView = new() { Touchable = false };
    public readonly SymbolPill timeLabel = new() { Active = false };
    public readonly PriceButton buyButton = new();

    public BundlePart? skin, color, avatar, card;

    /// <summary>
    /// OfType drops the null parts. The order is that of the claim effects: for the starter bundle
    /// skin, avatar, colour.
    /// </summary>
    public IEnumerable<BundlePart> Parts => new[] { card, skin, avatar, color }.OfType<BundlePart>();

    /// <summary>Leaves a part empty if its value is NONE.</summary>
    public void ShowLooks(SkinType skinType, string? variant, ColorType colorType, AvatarType avatarType)
    {
        skinImage.Show(skinType, variant);
        flagImage.Active = skinType != SkinType.NONE;
        colorImage.Active = colorType != ColorType.NONE;
        avatarView.Active = avatarType != AvatarType.NONE;
        if (flagImage.Active)
            flagImage.Sprite = skinType.GetSkinSquaredImage();
        if (colorImage.Active)
            colorImage.PlayerColor = colorType;
        avatarView.Avatar = avatarType;
        // The avatar appears in the player's present colour, not in the one on offer.
        avatarView.PlayerColor = InformationController.Instance.UserInfo.accountInfo.colorType.Value;
    }

    public void ShowCard(CardType cardType)
    {
        cardView.Active = cardType != CardType.NONE;
        if (cardView.Active)
            cardView.ShowNameOnly(cardType);
    }
}
