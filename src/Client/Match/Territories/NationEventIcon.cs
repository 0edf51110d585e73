using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A small disc in a player's colour that says what he did or plans on a territory.</summary>
public sealed class NationEventIcon : Widget, IPoolObject<(NationEventIconType Type, Player? Player)>
{
    public const float SIZE = 60;

    private readonly Image icon;
    private SKColor color;

    public NationEventIcon()
    {
        Touchable = false;
        Width = Height = SIZE;
        AddChild(icon = new Image { Touchable = false, KeepsAspect = true, Place = Place.Fill(9) });
    }

    public void Initialize((NationEventIconType Type, Player? Player) content)
    {
        icon.Sprite = Artwork.Picture($"NationEventIcon_{content.Type}");
        ChangeLook(ref color, (content.Player?.ColorType ?? ColorType.NEUTRAL).GetChipColor());
    }

    protected override void Draw(SKCanvas canvas)
    {
        Shape disc = Shapes.Disc(new SKPoint(SIZE / 2, SIZE / 2), SIZE / 2 - 3);
        canvas.Drop(disc, new Shadow(4, 10, SKColors.Black.Fade(0.5f)));
        canvas.Fill(disc, color);
        canvas.Outline(disc, Palette.INK, 5);
    }
}
