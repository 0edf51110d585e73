/*
 * Paints the menu's background in layers: the chart, or the gradient TABLE if there is no such
 * picture, then a dark veil, then the sparks, which lie above the veil and aren't dimmed by it.
 * The veil is left out at a darkness of 0.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of the menus: a chart on a table, with sparks.</summary>
public sealed class Backdrop : Widget
{
    private const int SPARKS = 90;

    private static readonly Gradient TABLE = new(Palette.Rgb(0x133B4D), Palette.Rgb(0x0C1A20), Palette.Rgb(0x4A1608));

    private float darkness;

    public Backdrop()
    {
        Touchable = false;
        Place = Place.Fill();
    }

    /// <summary>From 0 to 1. Higher behind screens with much content.</summary>
    public float Darkness
    {
        get => darkness;
        set => ChangeLook(ref darkness, value);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var room = SKRect.Create(Width, Height);
        if (Artwork.Background("Chart") is { } chart)
            DrawCovering(canvas, chart, room);
        else
            canvas.Fill(room, TABLE.Down(0, Height));
        if (darkness > 0)
            canvas.Fill(room, Palette.PITCH.Fade(darkness));
        DrawSparks(canvas);
    }

    private static void DrawCovering(SKCanvas canvas, Sprite picture, SKRect room)
    {
        // The larger ratio makes the picture cover the room, and the clip cuts the excess. A 1000
        // × 1000 picture in a 2000 × 1000 room gets scale 2 and starts at y = -1000, so its lower
        // half is seen.
        float scale = MathF.Max(room.Width / picture.Width, room.Height / picture.Height);
        float width = picture.Width * scale, height = picture.Height * scale;
        canvas.Save();
        canvas.ClipRect(room);
        canvas.Picture(picture, SKRect.Create((room.Width - width) / 2, room.Height - height, width, height));
        canvas.Restore();
    }

    // The sparks don't move, so that the menu isn't redrawn in each frame.
    private void DrawSparks(SKCanvas canvas)
    {
        var random = new Random(88);
        for (int i = 0; i < SPARKS; i++)
        {
            // The product of two random numbers crowds the sparks at the lower edge: their mean
            // height is 1700 / 4 = 425.
            float x = Width / 2 + (random.NextSingle() - 0.5f) * 3400, y = Height - random.NextSingle() * random.NextSingle() * 1700;
            float size = 2 + random.NextSingle() * 5, strength = 0.25f + 0.6f * random.NextSingle();
            Sparks.DrawOne(canvas, new SKPoint(x, y), size, isPale: i % 2 == 0, strength, degrees: 23);
        }
    }
}
