/*
 * Draws a clickable column head with a caption and an arrow. The button neither sorts nor keeps
 * the direction: the table handles its click, then calls Show on each of its buttons with the new
 * state. Draw picks the plate from isSorted and the control state.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The head of a column, which sorts the table by it. The current one is highlighted, and an arrow shows the direction.</summary>
public sealed class SortButton : Button
{
    public const float WIDTH = 400;

    private const float BITE = 20;

    private static readonly Gradient REST = new(Palette.SOOT_3, Palette.SOOT_2, Palette.SOOT_1);

    private readonly Caption caption = new();
    private readonly SymbolImage arrow = new() { Color = Palette.WAX.Base, Size = 52 };
    private bool isSorted;

    public SortButton(LocKey name)
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.QUATERNARY });
        AddChild(new Row { Place = Place.Fill(24, 0, 24, 0), Along = Align.CENTRE, Spacing = 12, Children = [caption, arrow] });
        Width = WIDTH;
        Height = 104;
        caption.Text = Localization.Say(name);
    }

    public void Show(bool isSorted, bool isDescending)
    {
        // The parameter hides the field of the same name. The field goes in by reference because
        // Draw reads it later.
        ChangeLook(ref this.isSorted, isSorted);
        caption.Format = TextStyle.Display(52).In(isSorted ? Palette.PAPER_INK : Palette.TEXT_QUIET);
        // Down means from high to low, Up from low to high; other columns get no arrow.
        arrow.Symbol = !isSorted ? null : isDescending ? "Down" : "Up";
    }

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        if (isSorted)
            canvas.Vellum(Width, Height, BITE);
        else
            canvas.SootPlate(Shapes.Plate(Width, Height, BITE), REST, Palette.BRASS.Base.Fade(State == ControlState.HOVER ? 1 : 0.55f));
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
    }
}
