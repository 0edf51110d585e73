using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The background of a message, with a pointer to the sender's portrait: light for the player's own messages, dark for others.</summary>
public sealed class MessageBalloon : Button
{
    private const float BITE = 16, POINTER_AT = 68;
    private static readonly Gradient SOOT = new(Palette.SOOT_3, Palette.SOOT_2), VELLUM = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK);
    private static readonly Shape POINTER = new(SKPath.ParseSvgPathData("M6 -28L-28 0L6 28Z")!);

    public MessageBalloon() => SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });

    public bool IsOwn { get; set => ChangeLook(ref field, value); }

    protected override void StateChanged(ControlState state) => Redraw();

    // Has no shadow, because each balloon has another size and would need a blurred shadow of its own.
    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        SKColor edge = State is ControlState.HOVER or ControlState.PRESSED ? Palette.BRASS.Base : Palette.INK;
        canvas.Outline(plate, edge, 10);
        canvas.Fill(plate, IsOwn ? VELLUM : SOOT);

        canvas.Translate(IsOwn ? Width : 0, POINTER_AT);
        canvas.Scale(IsOwn ? -1 : 1, 1);
        canvas.Save();
        canvas.ClipRect(new SKRect(-POINTER_AT, -POINTER_AT, 0, POINTER_AT));
        canvas.Outline(POINTER, edge, 10);
        canvas.Restore();
        canvas.Fill(POINTER, (IsOwn ? VELLUM : SOOT).Down(-POINTER_AT, Height - POINTER_AT));
    }
}
