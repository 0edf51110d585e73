using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A troop on its round base, as it stands on the map, for menus and offers.</summary>
public sealed class TroopFigure : Widget
{
    private readonly Image foot;
    private readonly TroopImageViewInitializer troop;

    /// <param name="strength">From 1, a few men, to 4, an army.</param>
    public TroopFigure(int strength)
    {
        Touchable = false;
        AddChild(foot = new Image { Sprite = Artwork.Picture($"Troop_Base_{strength}"), Touchable = false, Place = Place.Fill() });
        AddChild(troop = new TroopImageViewInitializer { troopId = strength, Touchable = false, Place = Place.Fill() });
        // Smaller than its foot and a little higher, so that the colour shows around it.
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

    /// <summary>A skin or a variant that this version doesn't know gives way to the first.</summary>
    public void Show(SkinType skin, string? variant)
    {
        IReadOnlyList<string>? variants = skin.GetVariants();
        troop.ShowSkin(skin > SkinType.UNSUPPORTED ? skin : SkinType.DEFAULT, variants?.FirstOrDefault(known => known == variant, variants[0]));
    }
}
