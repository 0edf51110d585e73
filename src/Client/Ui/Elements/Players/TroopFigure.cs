using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A troop on its round base, as it stands on the map, for menus and offers.</summary>
public sealed class TroopFigure : Widget
{
    private readonly Image foot, figure;
    private SkinType skin;
    private ColorType color;
    private int strength;

    public TroopFigure()
    {
        Touchable = false;
        AddChild(foot = new Image { Touchable = false, KeepsAspect = true, Place = Place.Fill() });
        AddChild(figure = new Image { Touchable = false, KeepsAspect = true, Place = Place.Fill() });
        // Smaller than its foot and a little higher, so that the colour shows around it.
        figure.Rect.SetAnchors(new Vector2(0.08f, 0.09f), new Vector2(0.92f, 0.93f), new Vector2(0.5f));
        Size = 190;
        (skin, color, strength) = (SkinType.DEFAULT, ColorType.NEUTRAL, 1);
        Show();
    }

    public float Size
    {
        get => Height;
        set => Width = Height = value;
    }

    public SkinType Skin { get => skin; set => Change(ref skin, value); }

    public ColorType PlayerColor { get => color; set => Change(ref color, value); }

    /// <summary>From 1, a few men, to 4, an army.</summary>
    public int Strength { get => strength; set => Change(ref strength, value); }

    private void Change<T>(ref T field, T value)
    {
        field = value;
        Show();
    }

    private void Show()
    {
        foot.Sprite = Artwork.Picture($"Troop_Base_{strength}");
        foot.Color = PlayerPaint.Of(color).Base;
        figure.Sprite = skin.GetTroopIcon(strength);
    }
}
