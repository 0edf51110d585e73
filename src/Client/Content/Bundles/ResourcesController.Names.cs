using SkiaSharp;

namespace EmberAndOath.Client;

public sealed partial class ResourcesController
{
    /// <summary>Of the bar that counts a card's copies.</summary>
    public static readonly SKColor cardProgressNormalColor = new(0, 163, 212), cardProgressUpgradeColor = new(4, 191, 0),
        cardProgressMaxLevelColor = new(200, 153, 0), cardProgressLockedColor = new(50, 50, 50);

    public const string UI_ASSETS = "ui";
    public const string BACKGROUND_ASSETS = "backgrounds";
    public const string AVATAR_ASSETS = "avatars";
    public const string CARD_ASSETS = "cards";
    public const string CHEST_ASSETS = "chests";
    public const string CLAN_COLOR_ASSETS = "clancolors";
    public const string MEDAL_ASSETS = "medals";
    public const string SKIN_ASSETS = "skins";
    public const string MINIGAME_ASSETS = "minigames";
    public const string MAP_ASSETS = "maps";
    public const string FRAME_ASSETS = "frames";

    /// <summary>Loaded before anything is shown.</summary>
    public static readonly IReadOnlyList<string> BASE_ASSET_BUNDLES = [UI_ASSETS, BACKGROUND_ASSETS];

    /// <summary>Loaded behind the progress bar, in this order.</summary>
    public static readonly IReadOnlyList<string> ASSET_BUNDLES =
    [
        AVATAR_ASSETS, CARD_ASSETS, CHEST_ASSETS, CLAN_COLOR_ASSETS, MEDAL_ASSETS, SKIN_ASSETS, MINIGAME_ASSETS, MAP_ASSETS, FRAME_ASSETS,
    ];

    public const string UI_SPRITES = "ui";
    public const string ACHIEVEMENT_SPRITES = "achievements";
    public const string FLAG_SPRITES = "flags";
    public const string BACKGROUND_SPRITES = "backgrounds";
    public const string AVATAR_SPRITES = "avatars";
    public const string AVATAR_RETRO_SPRITES = "avatar_retro";
    public const string CARD_SPRITES = "cards";
    public const string CHEST_SPRITES = "chests";
    public const string CLAN_COLOR_SPRITES = "clancolors";
    public const string MEDAL_SPRITES = "medals";
    public const string MINIGAME_SPRITES = "minigames";
    public const string FRAME_SPRITES = "frames";
    public const string MAP_RETRO_SPRITES = "map_retro";
    public const string SKIN_PREVIEW_SPRITES = "skins";
    public const string SYMBOL_SPRITES = "symbols";
    public const string GUIDE_SPRITES = "guides";
    public const string MAP_EFFECT_SPRITES = "map_effects";

    /// <summary>Every troop skin has an atlas "skin_" and its name; these are always at hand.</summary>
    public const string SKIN_DEFAULT_SPRITES = "skin_default";
    public const string SKIN_HALLOWEEN_SPRITES = "skin_halloween";
    public const string SKIN_AZTECS_SPRITES = "skin_aztecs";
    public const string SKIN_WINTER_SPRITES = "skin_winter";

    private static readonly SpriteAtlasRef[] FOR_BOTH =
    [
        new(UI_ASSETS, UI_SPRITES), new(UI_ASSETS, ACHIEVEMENT_SPRITES), new(UI_ASSETS, FLAG_SPRITES),
        new(AVATAR_ASSETS, AVATAR_SPRITES), new(CARD_ASSETS, CARD_SPRITES), new(CLAN_COLOR_ASSETS, CLAN_COLOR_SPRITES),
        new(MEDAL_ASSETS, MEDAL_SPRITES), new(AVATAR_ASSETS, AVATAR_RETRO_SPRITES),
    ];

    /// <summary>The symbols, and the atlases in which areas keep their own small pictures: all else that the bundle "ui" holds.</summary>
    public static IReadOnlyList<string> FurtherUiSprites =>
        field ??= [.. (ShippedAssets.Open(UI_ASSETS)?.AtlasNames ?? []).Except([UI_SPRITES, ACHIEVEMENT_SPRITES, FLAG_SPRITES])];

    /// <summary>What elements and overlays show in any scene. Every change of scene adds these to its list.</summary>
    public static List<SpriteAtlasRef> GetSpriteAtlasesRequiredEverywhere() =>
    [
        .. FurtherUiSprites.Select(atlas => new SpriteAtlasRef(UI_ASSETS, atlas)),
        new(BACKGROUND_ASSETS, BACKGROUND_SPRITES), new(AVATAR_ASSETS, GUIDE_SPRITES), new(MAP_ASSETS, MAP_EFFECT_SPRITES),
    ];

    /// <summary>The menu shows the account's own skin as well, which the caller adds.</summary>
    public static List<SpriteAtlasRef> GetSpriteAtlasesRequiredForMenu() =>
    [
        .. FOR_BOTH[..3], new(BACKGROUND_ASSETS, BACKGROUND_SPRITES), .. FOR_BOTH[3..],
        new(CHEST_ASSETS, CHEST_SPRITES), new(MINIGAME_ASSETS, MINIGAME_SPRITES), new(FRAME_ASSETS, FRAME_SPRITES),
        new(SKIN_ASSETS, SKIN_PREVIEW_SPRITES), new(SKIN_ASSETS, SKIN_DEFAULT_SPRITES), new(SKIN_ASSETS, SKIN_HALLOWEEN_SPRITES),
        new(SKIN_ASSETS, SKIN_AZTECS_SPRITES), new(SKIN_ASSETS, SKIN_WINTER_SPRITES),
    ];

    /// <summary>The caller adds the skins of the players and what the map needs.</summary>
    public static List<SpriteAtlasRef> GetSpriteAtlasesRequiredForInGame() =>
        [.. FOR_BOTH, new(FRAME_ASSETS, FRAME_SPRITES), new(SKIN_ASSETS, SKIN_DEFAULT_SPRITES)];
}
