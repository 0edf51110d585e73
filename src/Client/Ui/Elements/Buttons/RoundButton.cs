/*
 * Draws a round iron button in two layers, a dark foot and a face above it, with a symbol as a
 * child on top. Radius is the one measure: it is kept as half the width, and its setter resizes
 * both the button and the symbol. StateChanged recolours and moves the symbol and then asks for a
 * redraw, in which Draw picks the face for the current state.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A small round button with a symbol, for example to close a screen.</summary>
public class RoundButton : Button
{
    public const float RADIUS = 64;

    private static readonly Gradient REST = Face(0), HOVER = Face(0.22f);
    private static readonly Gradient PRESSED = new(Palette.IRON_BUTTON.Dark, Palette.IRON_BUTTON.Base);
    private static readonly Gradient DISABLED = new(Palette.DISABLED.Bright, Palette.DISABLED.Dark);

    private readonly SymbolImage image;

    public RoundButton()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SECONDARY });
        image = AddChild(new SymbolImage { Color = Palette.TEXT, Place = Place.Centre(RADIUS, RADIUS) });
        // Set last, as the setter also sizes the symbol, which must exist by then.
        Radius = RADIUS;
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    public float Radius
    {
        get => Width / 2;
        set
        {
            Width = Height = 2 * value;
            image.Size = value * 1.15f;
        }
    }

    protected override void StateChanged(ControlState state)
    {
        image.Color = state == ControlState.DISABLED ? Palette.TEXT_DISABLED : Palette.TEXT;
        // The symbol sinks by the same 4 units as the face in Draw; change both together or it
        // slides off the middle of the face.
        image.Place = Place.At(Spot.CENTRE, 0, state == ControlState.PRESSED ? 4 : 0);
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        float radius = Radius, depth = State == ControlState.PRESSED ? 4 : 0;
        // The foot stays 6 units below the rest position while a pressed face sinks 4, so 2 units
        // of the foot still show.
        Shape foot = Shapes.Disc(new SKPoint(radius, radius + 6), radius), face = Shapes.Disc(new SKPoint(radius, radius + depth), radius);
        canvas.Drop(foot, State == ControlState.HOVER ? Shadow.Glow(Palette.BRASS.Bright, 40, 0.5f) : Shadow.PIECE);
        canvas.Fill(foot, Palette.INK);
        canvas.Outline(foot, Palette.INK, 5);
        canvas.Fill(face, State switch
        {
            ControlState.HOVER => HOVER,
            ControlState.PRESSED => PRESSED,
            ControlState.DISABLED => DISABLED,
            _ => REST,
        });
        canvas.Outline(face, Palette.INK, 5);
        canvas.Outline(Shapes.Disc(new SKPoint(radius, radius + depth), radius - 10), Palette.IRON_BUTTON.Light.Fade(0.4f), 3);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Disc(new SKPoint(radius, radius), radius + 12), Palette.VALUE, 5);
    }

    private static Gradient Face(float lift) => new(
        Palette.IRON_BUTTON.Bright.Mix(Palette.IRON_BUTTON.Light, lift),
        Palette.IRON_BUTTON.Base.Mix(Palette.IRON_BUTTON.Light, lift),
        Palette.IRON_BUTTON.Dark.Mix(Palette.IRON_BUTTON.Light, lift));
}
