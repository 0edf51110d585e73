using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A balloon with a text and a pointer, as large as its text.</summary>
public sealed class HelpBalloon : Widget
{
    /// <summary>The length of the pointer.</summary>
    public const float REACH = 42;

    /// <summary>The least distance between the pointer and a corner.</summary>
    public const float CORNER = 60;

    private const float BITE = 16, MARGIN = 54, MOST_WIDTH = 1100, POINTER = 52;

    private static readonly Gradient FACE = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK);

    private readonly Caption caption;
    private Widget? portrait;
    private Spot side = Spot.BOTTOM;
    private float pointerAt = 0.5f;
    private Shape? outline;

    public HelpBalloon()
    {
        Touchable = false;
        caption = AddChild(new Caption
        {
            Format = TextStyle.BODY.In(Palette.PAPER_INK).Centred with { Wrap = true }, Place = Place.Fill(MARGIN - 4, 0, MARGIN - 4, 0),
        });
    }

    /// <summary>Must be set before the text.</summary>
    public float MaxWidth { get; set; } = MOST_WIDTH;

    private float PortraitWidth => portrait?.Width ?? 0;

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            System.Numerics.Vector2 size = caption.GetPreferredSize(MaxWidth - 2 * MARGIN - PortraitWidth);
            Width = MathF.Ceiling(size.X) + 2 * MARGIN + PortraitWidth;
            Height = MathF.Max(MathF.Ceiling(size.Y) + 70, (portrait?.Height ?? 0) + 50);
        }
    }

    /// <summary>Shows a speaker at the left of the text. Must be called before the text is set.</summary>
    public void ShowSpeaker(Widget speaker)
    {
        if (portrait == speaker)
            return;

        portrait = speaker;
        speaker.Place = Place.At(Spot.LEFT, MARGIN / 2);
        AddChild(speaker);
        caption.Place = Place.Fill(MARGIN - 4 + PortraitWidth, 0, MARGIN - 4, 0);
    }

    /// <summary>The side of the balloon at which the pointer is: top, bottom, left or right.</summary>
    public Spot Side
    {
        get => side;
        set
        {
            if (ChangeLook(ref side, value))
                outline = null;
        }
    }

    /// <summary>The pointer's place along that side, from 0 to 1.</summary>
    public float PointerAt
    {
        get => pointerAt;
        set
        {
            if (ChangeLook(ref pointerAt, value))
                outline = null;
        }
    }

    protected override void OnResized() => outline = null;

    protected override void Draw(SKCanvas canvas)
    {
        Shape shape = outline ??= MakeOutline();
        canvas.Drop(shape, new Shadow(10, 24, SKColors.Black.Fade(0.5f)));
        canvas.Outline(shape, Palette.INK, 10);
        canvas.Fill(shape, FACE.Down(0, Height));
        canvas.Grain(shape);
    }

    private Shape MakeOutline()
    {
        bool isUpright = side is Spot.TOP or Spot.BOTTOM;
        float length = isUpright ? Width : Height, margin = MathF.Min(CORNER, length / 2);
        float at = Math.Clamp(length * pointerAt, margin, length - margin);
        (SKPoint root, SKPoint tip) = side switch
        {
            Spot.TOP => (new SKPoint(at, 8), new SKPoint(at, -REACH)),
            Spot.LEFT => (new SKPoint(8, at), new SKPoint(-REACH, at)),
            Spot.RIGHT => (new SKPoint(Width - 8, at), new SKPoint(Width + REACH, at)),
            _ => (new SKPoint(at, Height - 8), new SKPoint(at, Height + REACH)),
        };
        SKPoint half = isUpright ? new SKPoint(POINTER / 2, 0) : new SKPoint(0, POINTER / 2);
        using var pointer = new SKPathBuilder();
        pointer.MoveTo(root - half);
        pointer.LineTo(tip);
        pointer.LineTo(root + half);
        pointer.Close();
        using SKPath triangle = pointer.Detach();
        return new Shape(Shapes.Plate(Width, Height, BITE).Path.Op(triangle, SKPathOp.Union));
    }
}
