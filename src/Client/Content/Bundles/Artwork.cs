using static EmberAndOath.Client.ResourcesController;

namespace EmberAndOath.Client;

/// <summary>
/// The pictures that elements show, by name. A bundle that nobody has loaded yet is loaded now, so that an element works
/// in any screen, preview or test.
/// </summary>
public static class Artwork
{
    /// <summary>White, to be tinted: "Settings", "Close", "Energy".</summary>
    public static Sprite? Symbol(string? name) => name is null ? null : Find(UI_ASSETS, UI_SPRITES, "Symbol_" + name);

    /// <summary>In its own colours: "softcurrency", "trophy".</summary>
    public static Sprite? Picture(string name) => Find(UI_ASSETS, UI_SPRITES, name);

    /// <summary>Who explains the game: "Captain", "General", "PointingHand".</summary>
    public static Sprite? Guide(string name) => Find("avatars", "guides", name);

    /// <summary>Of a skin's own atlas.</summary>
    public static Sprite? Skin(SkinType skin, string name) => skin.GetSpriteAtlas() is { } atlas ? Find(SKIN_ASSETS, atlas, name) : null;

    /// <summary>For a league from 0 to 11, or for matches that don't count.</summary>
    public static Sprite? Medal(int? league) => Find(MEDAL_ASSETS, MEDAL_SPRITES, league is null ? "Medal_Training" : $"Medal_{league}");

    /// <summary>What stands, swims and bursts on maps: "Sea_Ship", "Blast_Smoke", "Retro_Ship".</summary>
    public static Sprite? MapPiece(string name) => Find(MAP_ASSETS, name.StartsWith("Retro_") ? MAP_RETRO_SPRITES : "map_effects", name);

    public static Sprite? Background(string name) => Find(BACKGROUND_ASSETS, BACKGROUND_SPRITES, name);

    public static Sprite? Find(string bundle, string atlas, string sprite)
    {
        if (!Atlases.IsLoaded(atlas) && ShippedAssets.Open(bundle) is { } shipped && shipped.AtlasNames.Contains(atlas))
            Atlases.Add(shipped.ReadAtlas(atlas));
        return Atlases.Find(atlas, sprite);
    }
}
