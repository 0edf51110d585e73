using static EmberAndOath.Client.ResourcesController;

namespace EmberAndOath.Client;

/// <summary>
/// Finds pictures by name, in the atlases that <see cref="ResourcesController"/> has loaded for the scene. Gives null, and logs a
/// warning, when the atlas isn't loaded or doesn't have the picture.
/// </summary>
public static class Artwork
{
    /// <summary>A white symbol that can be tinted: "Settings", "Close", "Energy".</summary>
    public static Sprite? Symbol(string? name) => name is null ? null : Find(UI_ASSETS, SYMBOL_SPRITES, "Symbol_" + name);

    /// <summary>A picture in its own colours: "softcurrency", "trophy". It is in the main atlas or in that of an area.</summary>
    public static Sprite? Picture(string name) => Find(UI_ASSETS, FindUiAtlas(name), name);

    /// <summary>A picture for tutorials: "Captain", "General", "PointingHand".</summary>
    public static Sprite? Guide(string name) => Find("avatars", GUIDE_SPRITES, name);

    /// <summary>A picture from the skin's own atlas.</summary>
    public static Sprite? Skin(SkinType skin, string name) => skin.GetSpriteAtlas() is { } atlas ? Find(SKIN_ASSETS, atlas, name) : null;

    /// <summary>The medal of a league from 0 to 11, or of the training when the league is null.</summary>
    public static Sprite? Medal(int? league) => Find(MEDAL_ASSETS, MEDAL_SPRITES, league is null ? "Medal_Training" : $"Medal_{league}");

    /// <summary>Decorations and effects on maps: "Sea_Ship", "Blast_Smoke", "Retro_Ship".</summary>
    public static Sprite? MapPiece(string name) => Find(MAP_ASSETS, name.StartsWith("Retro_") ? MAP_RETRO_SPRITES : MAP_EFFECT_SPRITES, name);

    public static Sprite? Background(string name) => Find(BACKGROUND_ASSETS, BACKGROUND_SPRITES, name);

    public static Sprite? Find(string bundle, string atlas, string sprite)
    {
        TryToProvide(bundle, atlas);
        return ResourcesController.HasInstance ? ResourcesController.Instance.GetSprite(atlas, sprite) : Atlases.Find(atlas, sprite);
    }

    private static string FindUiAtlas(string sprite)
    {
        if (Holds(UI_SPRITES))
            return UI_SPRITES;
        for (int i = 0; i < FurtherUiSprites.Count; i++)
        {
            if (Holds(FurtherUiSprites[i]))
                return FurtherUiSprites[i];
        }

        return UI_SPRITES;

        bool Holds(string atlas) => TryToProvide(UI_ASSETS, atlas) && Atlases.Holds(atlas, sprite);
    }
}
