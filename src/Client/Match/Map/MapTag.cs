using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A label on the map, for example of a continent. Its background can have the colour of a player, which fades in and out.</summary>
public sealed class MapTag : Widget
{
    private const float HEIGHT = 108, PADDING = 40;

    private static readonly TextFormat ON_LIGHT = TextStyle.Display(60).In(SKColors.Black).Centred;
    private static readonly TextFormat ON_DARK = ON_LIGHT.In(SKColors.White).Outlined(6);

    private readonly Caption label;
    private ColorType? cloth;
    private float dissolved;

    public MapTag()
    {
        Touchable = false;
        Height = HEIGHT;
        label = new Caption { Place = Place.Fill() };
        AddChild(label);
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

    /// <summary>The colour of the background; null for plain vellum.</summary>
    public ColorType? Cloth
    {
        get => cloth;
        set
        {
            ChangeLook(ref cloth, value);
            label.Format = value is { } color && color != ColorType.NEUTRAL && !color.IsLight() ? ON_DARK : ON_LIGHT;
        }
    }

    /// <summary>How much of the player's colour has disappeared, from 0 to 1.</summary>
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
