using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>What cards look like, and the texts of their details. All else about cards is in <see cref="CardTypeExtensions"/>.</summary>
public static class CardCatalog
{
    private static readonly Accent[] METALS =
    [
        new(0xE2DED6, 0xA8A39B, 0x828282, 0x4D4A46, 0x252220),
        new(0xFFE0B0, 0xEFA24E, 0xC67221, 0x7C400D, 0x371B05),
        new(0xF7C8FF, 0xCE5CE0, 0x9F1DB4, 0x5F0F6E, 0x2B0633),
    ];

    extension(CardType type)
    {
        public Sprite? GetSprite() => Artwork.Find(ResourcesController.CARD_ASSETS, ResourcesController.CARD_SPRITES, type.ToString());

        /// <summary>The column titles of the table that shows what the card does at each level.</summary>
        public List<string> GetTableTitles() => [.. type.GetTableTitleKeys().Select(Localization.LocalizeKey)];
    }

    extension(CardRarity type)
    {
        public SKColor GetColor() => type.GetMetal().Base;

        /// <summary>The colours of a card's metal frame.</summary>
        public Accent GetMetal() => METALS[(int)Known(type)];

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
