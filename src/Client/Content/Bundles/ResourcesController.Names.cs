using SkiaSharp;

namespace EmberAndOath.Client;

public sealed partial class ResourcesController
{
    // The colours of the bar that counts a card's copies

    public static readonly SKColor cardProgressNormalColor = new(0, 163, 212);
    public static readonly SKColor cardProgressUpgradeColor = new(4, 191, 0);
    public static readonly SKColor cardProgressMaxLevelColor = new(200, 153, 0);
    public static readonly SKColor cardProgressLockedColor = new(50, 50, 50);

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

    /// <summary>Loaded while the progress bar is shown, in this order.</summary>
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

    /// <summary>Every troop skin has an atlas, named "skin_" and its name. The menu always loads these four.</summary>
    public const string SKIN_DEFAULT_SPRITES = "skin_default";
    public const string SKIN_HALLOWEEN_SPRITES = "skin_halloween";
    public const string SKIN_AZTECS_SPRITES = "skin_aztecs";
    public const string SKIN_WINTER_SPRITES = "skin_winter";

    private static readonly SpriteAtlasRef[] FOR_MENU_AND_MATCH =
    [
        new(UI_ASSETS, UI_SPRITES), new(UI_ASSETS, ACHIEVEMENT_SPRITES), new(UI_ASSETS, FLAG_SPRITES),
        new(AVATAR_ASSETS, AVATAR_SPRITES), new(CARD_ASSETS, CARD_SPRITES), new(CLAN_COLOR_ASSETS, CLAN_COLOR_SPRITES),
        new(MEDAL_ASSETS, MEDAL_SPRITES), new(AVATAR_ASSETS, AVATAR_RETRO_SPRITES),
    ];

    /// <summary>The other atlases of the bundle "ui": the symbols, and the small pictures of each area.</summary>
    public static IReadOnlyList<string> FurtherUiSprites =>
        field ??= [.. (ShippedAssets.Open(UI_ASSETS)?.AtlasNames ?? []).Except([UI_SPRITES, ACHIEVEMENT_SPRITES, FLAG_SPRITES])];

    /// <summary>The atlases that elements and overlays need in every scene. Every change of scene adds them to its list.</summary>
    public static List<SpriteAtlasRef> GetSpriteAtlasesRequiredEverywhere() =>
    [
        .. FurtherUiSprites.Select(atlas => new SpriteAtlasRef(UI_ASSETS, atlas)),
        new(BACKGROUND_ASSETS, BACKGROUND_SPRITES), new(AVATAR_ASSETS, GUIDE_SPRITES), new(MAP_ASSETS, MAP_EFFECT_SPRITES),
    ];

    /// <summary>The caller has to add the atlas of the account's own skin.</summary>
    public static List<SpriteAtlasRef> GetSpriteAtlasesRequiredForMenu() =>
    [
        .. FOR_MENU_AND_MATCH[..3], new(BACKGROUND_ASSETS, BACKGROUND_SPRITES), .. FOR_MENU_AND_MATCH[3..],
        new(CHEST_ASSETS, CHEST_SPRITES), new(MINIGAME_ASSETS, MINIGAME_SPRITES), new(FRAME_ASSETS, FRAME_SPRITES),
        new(SKIN_ASSETS, SKIN_PREVIEW_SPRITES), new(SKIN_ASSETS, SKIN_DEFAULT_SPRITES), new(SKIN_ASSETS, SKIN_HALLOWEEN_SPRITES),
        new(SKIN_ASSETS, SKIN_AZTECS_SPRITES), new(SKIN_ASSETS, SKIN_WINTER_SPRITES),
    ];

    /// <summary>The caller has to add the atlases of the players' skins and of the map.</summary>
    public static List<SpriteAtlasRef> GetSpriteAtlasesRequiredForInGame() =>
        [.. FOR_MENU_AND_MATCH, new(FRAME_ASSETS, FRAME_SPRITES), new(SKIN_ASSETS, SKIN_DEFAULT_SPRITES)];
}
