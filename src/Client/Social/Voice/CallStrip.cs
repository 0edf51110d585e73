/*
 * Draws the strip for a voice call, with a spinner while it is being set up and a sound symbol
 * once it is connected; the owner calls Show on each change and handles clicks on hangUpButton.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows the voice call that runs or is being set up, and a button that ends it.</summary>
public sealed class CallStrip : Widget
{
    public const float HEIGHT = 132;

    private const float BITE = 20;
    private static readonly Gradient FACE = new(Palette.VERDIGRIS.Dark, Palette.VERDIGRIS.Deep);

    public readonly Seal hangUpButton = new() { Kind = SealKind.SWORN, Symbol = "Cross", Radius = 46, Place = Place.At(Spot.RIGHT, 30) };

    private readonly BusyFlames spinner = new() { Radius = 32, Place = Place.At(Spot.LEFT, 44) };
    private readonly SymbolImage icon = new() { Symbol = "Sound", Color = Palette.VERDIGRIS.Light, Place = Place.At(Spot.LEFT, 46, 0, 76, 76) };
    /// <summary>
    /// Leaves room for the symbol on the left and the button on the right. A longer name is cut
    /// with an ellipsis.
    /// </summary>
    private readonly Caption label = new() { Format = TextStyle.Display(52) with { Ellipsis = true }, Place = Place.Fill(156, 0, 140, 0) };

    public CallStrip()
    {
        Children = [spinner, icon, label, hangUpButton];
        Height = HEIGHT;
    }

    /// <summary>
    /// The symbol and the spinner share the left side, so exactly one is active. Until the call is
    /// connected, partner is ignored and the label says that it is connecting.
    /// </summary>
    public void Show(bool isConnected, string partner)
    {
        icon.Active = isConnected;
        spinner.Active = !isConnected;
        label.Text = isConnected ? partner : Localization.Say(LocKey.CONNECTING);
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.SootPlate(Shapes.Plate(Width, Height, BITE), FACE, Palette.VERDIGRIS.Bright.Fade(0.7f));
}
