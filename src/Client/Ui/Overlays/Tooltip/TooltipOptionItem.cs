/*
 * Draws one entry of a small menu as a button with a symbol, a text and a divider. The widgets are
 * created once, and Initialize fills them from an option, so an item can be used again for another
 * entry.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public sealed class TooltipOptionItem : Button, IPoolObject<TooltipOption>
{
    public const float HEIGHT = 104;

    public readonly Divider divider = new() { Place = Place.Bottom(3, 20, 0, 20) };
    /// <summary>
    /// The left inset of 112 keeps the text clear of the symbol, which ends at 28 + 58 = 86.
    /// </summary>
    public readonly Caption label = new() { Place = Place.Fill(112, 0, 20, 0) };

    private readonly SymbolImage image = new() { Place = Place.At(Spot.LEFT, 28, 0, 58, 58) };

    public TooltipOptionItem()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        AddChild(image);
        AddChild(label);
        AddChild(divider);
        Height = HEIGHT;
    }

    public TooltipOption Option { get; private set; } = null!;

    /// <summary>
    /// Sets both colours in either case, or an item that has shown a final entry would stay red for
    /// the next one.
    /// </summary>
    public void Initialize(TooltipOption option)
    {
        Option = option;
        label.Format = TextStyle.BODY.In(option.isFinal ? Palette.WAX.Base : Palette.PAPER_INK);
        label.Text = option.locKey is { } key ? Localization.Say(key) : option.text;
        image.Symbol = option.symbol;
        image.Color = option.isFinal ? Palette.WAX.Base : Palette.PAPER_QUIET;
    }

    /// <summary>
    /// Needed because Draw picks the highlight from the state.
    /// </summary>
    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        if (State is ControlState.HOVER or ControlState.PRESSED or ControlState.FOCUSED)
            canvas.Fill(Shapes.Plate(Width, Height, 12), Palette.BRASS.Base.Fade(0.35f));
    }
}
