using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Troops on a round base, as on the map. For menus and offers.</summary>
public sealed class TroopFigure : Widget
{
    private readonly Image foot;
    private readonly TroopImageViewInitializer troop;

    /// <param name="strength">The size of the troops, from 1 to 4.</param>
    public TroopFigure(int strength)
    {
        Touchable = false;
        foot = AddChild(new Image { Sprite = Artwork.Picture($"Troop_Base_{strength}"), Touchable = false, Place = Place.Fill() });
        troop = AddChild(new TroopImageViewInitializer { troopId = strength, Touchable = false, Place = Place.Fill() });
        // Smaller than the base and a little higher, so that the player's colour is visible around it.
        troop.Rect.SetAnchors(new Vector2(0.08f, 0.09f), new Vector2(0.92f, 0.93f), new Vector2(0.5f));
        Size = 190;
        PlayerColor = ColorType.NEUTRAL;
        Skin = SkinType.DEFAULT;
    }

    public float Size
    {
        set => Width = Height = value;
    }

    public ColorType PlayerColor
    {
        set => foot.Color = PlayerPaint.Of(value).Base;
    }

    public SkinType Skin
    {
        set => Show(value, null);
    }

    public int Strength => troop.troopId;

    /// <summary>Skins and variants that this version doesn't know are replaced by the first one.</summary>
    public void Show(SkinType skin, string? variant)
    {
        IReadOnlyList<string>? variants = skin.GetVariants();
        troop.ShowSkin(skin > SkinType.UNSUPPORTED ? skin : SkinType.DEFAULT, variants?.FirstOrDefault(known => known == variant, variants[0]));
    }
}
