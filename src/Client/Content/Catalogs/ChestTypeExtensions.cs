/*
 * Maps each chest type to a name key and to a build, which holds the picture prefix and the layout
 * of the parts. Names, sprites and rectangles come from that one table, while the glow scale and
 * the right to double depend on the type alone. A type that isn't in the table gets an error text,
 * null sprites and empty rectangles instead of an exception.
 */
using SkiaSharp;
using static EmberAndOath.Rules.ChestType;

namespace EmberAndOath.Client;

/// <summary>The names and pictures of chests. Several types share a set of pictures, and some have none.</summary>
public static class ChestTypeExtensions
{
    /// <summary>A chest's pictures, and the place and size of its parts while it is opened.</summary>
    private sealed record Build(string Name, SKRect ClosedLid, SKRect OpenLid, SKRect Front);

    /// <summary>
    /// SKRect.Create takes left, top, width and height, so this closed lid spans 105 to 789 across
    /// and 107 to 456 down.
    /// </summary>
    private static readonly Build BATTLE_CHEST = new("Battle",
        SKRect.Create(105, 107, 684, 349), SKRect.Create(63, 193, 745, 448), SKRect.Create(105, -47, 683, 410));

    private static readonly Build SHOP_CHEST = new("Shop",
        SKRect.Create(98, 172, 861, 453), SKRect.Create(49, 220, 936, 526), SKRect.Create(105, -47, 866, 456));

    private static readonly Build FREE_CHEST = new("Free",
        SKRect.Create(97, 70, 467, 224), SKRect.Create(69, 137, 508, 304), SKRect.Create(105, -47, 502, 329));

    private static readonly Dictionary<ChestType, (LocKey Name, Build Build)> CATALOG = new()
    {
        [FREE] = (LocKey.CHEST_FREE, FREE_CHEST),
        [SHOP] = (LocKey.CHEST_SHOP, SHOP_CHEST),
        [SHOP_GUARANTEED_NEW_CARD] = (LocKey.CHEST_SHOP, SHOP_CHEST),
        [OLD_USER] = (LocKey.CHEST_BATTLE, BATTLE_CHEST),
        [BATTLE_SILVER] = (LocKey.CHEST_BATTLE, BATTLE_CHEST),
        [BATTLE_GOLD] = (LocKey.CHEST_BATTLE, BATTLE_CHEST),
        [BATTLE_PLATINUM] = (LocKey.CHEST_BATTLE, BATTLE_CHEST),
        [GIFT] = (LocKey.CHEST_GIFT, BATTLE_CHEST),
        [CARDS] = (LocKey.CHEST_CARDS, BATTLE_CHEST),
        [PROMO_CODE] = (LocKey.PROMO_CODE, BATTLE_CHEST),
    };

    extension(ChestType type)
    {
        public LocKey GetNameKey() => CATALOG.TryGetValue(type, out var chest) ? chest.Name : LocKey.ERROR;

        public Sprite? GetSpriteFront() => type.GetPart("Front");
        // The open lid's picture ends in "Back", and "Lid" is the closed one.
        public Sprite? GetSpriteLidOpen() => type.GetPart("Back");
        public Sprite? GetSpriteLidClosed() => type.GetPart("Lid");
        public Sprite? GetSpriteClosed() => type.GetPart("Closed");

        public SKRect GetClosedLidRect() => type.GetBuild()?.ClosedLid ?? default;
        public SKRect GetOpenLidRect() => type.GetBuild()?.OpenLid ?? default;
        public SKRect GetFrontRect() => type.GetBuild()?.Front ?? default;

        public float GetGlowParticlesScale() => type == FREE ? 200 : 250;

        /// <summary>Whether its cards can be doubled, as a VIP, for an advertisement or for diamonds.</summary>
        public bool CanDouble() => type is FREE or BATTLE_SILVER;

        // The default of the tuple has a null Build, so a missing type gives null here.
        private Build? GetBuild() => CATALOG.GetValueOrDefault(type).Build;

        // SHOP with "Lid" gives "Shop_Chest_Lid". Without a build nothing is looked up, so no
        // warning is logged.
        private Sprite? GetPart(string part) => type.GetBuild() is { } build
            ? Artwork.Find(ResourcesController.CHEST_ASSETS, ResourcesController.CHEST_SPRITES, $"{build.Name}_Chest_{part}")
            : null;
    }
}
