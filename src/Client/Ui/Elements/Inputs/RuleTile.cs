/*
 * Shows a rule with its symbol, name and optional explanation, and lets the player switch it. A
 * change of state, value or explanation calls UpdateLook, which places and colours the children
 * and asks for a redraw. Draw paints only what lies behind them and the check mark. Whether there
 * is an explanation decides between two layouts: a head line with text below, or a large symbol
 * beside a name that has the whole height.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A tile that switches a rule of a match on or off.</summary>
public sealed class RuleTile : Toggle
{
    public const float HEIGHT = 248;

    /// <summary>
    /// The check mark has its middle 52 from the right edge and a radius of 34, so it reaches 86
    /// inwards. CHECK_ROOM keeps texts 10 further away and must grow with it.
    /// </summary>
    private const float BITE = 20, CHECK = 34, CHECK_ROOM = 96, MARGIN = 34, HEAD = 116;

    private static readonly Gradient FACE = new(Palette.SOOT_4.Mix(Palette.SOOT_3, 0.3f), Palette.SOOT_3, Palette.SOOT_2);
    private static readonly Gradient CHECK_FACE = new(Palette.VERDIGRIS.Bright, Palette.VERDIGRIS.Base, Palette.VERDIGRIS.Dark);

    private readonly Caption caption, explanation;
    private readonly SymbolImage image;

    public RuleTile()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.KNOB });
        image = AddChild(new SymbolImage());
        caption = AddChild(new Caption());
        explanation = AddChild(new Caption { LocalizesAlignment = true });
        Height = HEIGHT;
        // Places the children even if no explanation is ever set.
        UpdateLook();
    }

    public string Text
    {
        get => caption.Text;
        // Needs no UpdateLook, as the layout depends on the explanation and not on the name.
        set => caption.Text = value;
    }

    /// <summary>One or two lines below the name that tell what the rule does.</summary>
    public string Explanation
    {
        get => explanation.Text;
        set
        {
            explanation.Text = value;
            UpdateLook();
        }
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    protected override void StateChanged(ControlState state) => UpdateLook();

    protected override void ValueChanged(bool value) => UpdateLook();

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        // The plate looks the same for a disabled tile as for one at rest. The paler name and
        // symbol from UpdateLook show the difference.
        bool isPointedAt = State is ControlState.HOVER or ControlState.PRESSED;
        if (IsOn)
        {
            canvas.SootPlate(plate, FACE, isPointedAt ? Palette.BRASS.Light : Palette.BRASS.Bright.Fade(0.8f));
            DrawCheck(canvas, new SKPoint(Width - 52, 50));
        }
        else
        {
            canvas.Fill(plate, SKColors.Black.Fade(0.28f));
            canvas.Outline(plate, isPointedAt ? Palette.BRASS.Bright.Fade(0.7f) : Palette.BRASS.Base.Fade(0.3f), 3);
        }

        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }

    private static void DrawCheck(SKCanvas canvas, SKPoint middle)
    {
        Shape disc = Shapes.Disc(middle, CHECK);
        // The same disc in ink, 4 lower and painted first, so that it shows as a hard shadow below
        // the check mark.
        canvas.Fill(Shapes.Disc(middle with { Y = middle.Y + 4 }, CHECK), Palette.INK);
        canvas.Fill(disc, CHECK_FACE);
        canvas.Outline(disc, Palette.INK, 5);
        canvas.Outline(Shapes.Disc(middle, CHECK - 7), Palette.VERDIGRIS.Light.Fade(0.5f), 2.5f);
        canvas.Symbol(Artwork.Symbol("Accept"), middle, CHECK * 1.15f, Palette.ON_VERDIGRIS, 2);
    }

    private void UpdateLook()
    {
        bool isDisabled = State == ControlState.DISABLED;
        bool isExplained = Explanation.Length > 0;
        image.Place = isExplained ? Place.At(Spot.TOP_LEFT, MARGIN, 26, 80, 80) : Place.At(Spot.LEFT, 48, 0, 112, 112);
        // With an explanation the name runs from 14 down to HEAD, where the explanation begins,
        // and starts 20 behind the symbol, at 34 + 80 + 20 = 134.
        caption.Place = isExplained ? Place.Top(HEAD - 14, 134, 14, CHECK_ROOM) : Place.Fill(188, 20, MARGIN, 20);
        caption.LocalizesAlignment = isExplained;
        // In languages that are read from the right, name and explanation have the same right edge, beside the check mark.
        explanation.Place = Place.Fill(MARGIN, HEAD, explanation.RightToLeft ? CHECK_ROOM : MARGIN, 14);
        // Disabled comes before on and off. The explanation is a step quieter than the name: quiet
        // when the rule is on, faint when it is off or disabled.
        SKColor name = isDisabled ? Palette.TEXT_DISABLED : IsOn ? Palette.TEXT : Palette.TEXT_QUIET;
        caption.Format = TextStyle.Display(56).In(name) with { Wrap = true };
        explanation.Format = TextStyle.Body(44, 500).In(IsOn && !isDisabled ? Palette.TEXT_QUIET : Palette.TEXT_FAINT).Flowing;
        image.Color = isDisabled ? Palette.TEXT_DISABLED : IsOn ? Palette.BRASS.Bright : Palette.TEXT_FAINT;
        Redraw();
    }
}
