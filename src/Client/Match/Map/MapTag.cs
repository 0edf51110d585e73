using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A plate that lies on the map and names a part of it. A player's colour can crumble away from it, or grow on it.</summary>
public sealed class MapTag : Widget
{
    private const float HEIGHT = 84, PADDING = 36;

    private readonly Caption label;
    private ColorType? cloth;
    private float dissolved;

    public MapTag()
    {
        Touchable = false;
        Height = HEIGHT;
        AddChild(label = new Caption { Place = Place.Fill() });
        Cloth = null;
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Width = MathF.Ceiling(label.GetPreferredSize().X) + 2 * PADDING;
        }
    }

    /// <summary>None: vellum.</summary>
    public ColorType? Cloth
    {
        get => cloth;
        set
        {
            ChangeLook(ref cloth, value);
            bool isDark = value is { } color && !color.IsLight() && PlayerPaint.Of(color).Base is var ground && ground.Red + ground.Green + ground.Blue < 400;
            label.Format = TextStyle.Display(46).In(isDark ? Palette.TEXT : Palette.PAPER_INK).Centred;
        }
    }

    /// <summary>How much of the colour is gone, from 0 to 1.</summary>
    public float Dissolved { get => dissolved; set => ChangeLook(ref dissolved, value); }

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, 14);
        canvas.Vellum(plate);
        if (cloth is { } color && dissolved < 1)
        {
            int saved = canvas.SaveLayer();
            canvas.Fill(plate, PlayerPaint.Of(color).Ground);
            if (dissolved > 0)
                ImageEffects.CutAway(canvas, plate.Bounds, dissolved);
            canvas.RestoreToCount(saved);
        }

        canvas.Outline(plate, Palette.INK, 6);
    }
}
