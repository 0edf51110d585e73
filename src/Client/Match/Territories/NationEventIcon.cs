using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>An icon below a territory's chip, in the colour of the owner or of the player who acts there.</summary>
public sealed class NationEventIcon : Widget, IPoolObject<(NationEventIconType Type, Player? Player)>
{
    public const float SIZE = 60;

    /// <summary>Larger, because the loss of a headquarters can decide a match.</summary>
    public const float HEADQUARTERS_SIZE = 96;

    private readonly Image icon;
    private ColorType color = ColorType.NEUTRAL;

    public NationEventIcon()
    {
        Touchable = false;
        Width = Height = SIZE;
        icon = new Image { Touchable = false, KeepsAspect = true, Place = Place.Fill(9) };
        AddChild(icon);
    }

    public void Initialize((NationEventIconType Type, Player? Player) content)
    {
        Width = Height = SizeOf(content.Type);
        icon.Sprite = Artwork.Picture($"NationEventIcon_{content.Type}");
        ChangeLook(ref color, content.Player?.ColorType ?? ColorType.NEUTRAL);
    }

    public static float SizeOf(NationEventIconType type) => type == NationEventIconType.COMMAND_CENTER ? HEADQUARTERS_SIZE : SIZE;

    protected override void Draw(SKCanvas canvas)
    {
        Shape disc = Shapes.Disc(new SKPoint(Width / 2, Width / 2), Width / 2 - 3);
        canvas.Drop(disc, new Shadow(4, 10, SKColors.Black.Fade(0.5f)));
        PlayerPaint paint = PlayerPaint.Of(color);
        canvas.Fill(disc, paint.Dark);   // the pictures are light
        canvas.Outline(disc, Palette.INK, 10);
        canvas.Outline(disc, paint.Base.Mix(SKColors.White, 0.18f), 6);
    }
}
