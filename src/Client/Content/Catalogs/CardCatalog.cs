using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What a card looks like, and the wording of its details. The rules know the rest.</summary>
public static class CardCatalog
{
    extension(CardType type)
    {
        public Sprite? GetSprite() => Artwork.Find(ResourcesController.CARD_ASSETS, ResourcesController.CARD_SPRITES, type.ToString());

        /// <summary>The column titles of the table that shows what the card does at each level.</summary>
        public List<string> GetTableTitles() => [.. type.GetTableTitleKeys().Select(Localization.LocalizeKey)];
    }

    extension(CardRarity type)
    {
        public SKColor GetColor() => CardLook.Metal(Known(type)).Base;

        public Sprite? GetFrameSprite() => Artwork.Picture(FrameOf(type));

        public Sprite? GetRoundedFrameSprite() => Artwork.Picture(FrameOf(type) + "_Rounded");
    }

    private static string FrameOf(CardRarity type) => Known(type) switch
    {
        CardRarity.COMMON => "Card_Frame_Common",
        CardRarity.SPECIAL => "Card_Frame_Special",
        _ => "Card_Frame_Legendary",
    };

    private static CardRarity Known(CardRarity type) =>
        Enum.IsDefined(type) ? type : throw new ArgumentOutOfRangeException(nameof(type), type, null);
}
