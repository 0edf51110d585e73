namespace EmberAndOath.Client;

/// <summary>The things of a bundle on a stage. Each bundle's layout puts up those that it holds.</summary>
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

    public IEnumerable<BundlePart> Parts => new[] { card, skin, avatar, color }.OfType<BundlePart>();

    /// <summary>What is NONE leaves its place empty.</summary>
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
        avatarView.PlayerColor = InformationController.Instance.UserInfo.accountInfo.colorType.Value;
    }

    public void ShowCard(CardType cardType)
    {
        cardView.Active = cardType != CardType.NONE;
        if (cardView.Active)
            cardView.ShowNameOnly(cardType);
    }
}
