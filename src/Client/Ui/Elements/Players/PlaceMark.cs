/*
 * Shows a rank as a number, on a metal hexagon for places 1 to 3 and without a background
 * otherwise. The label child carries the text, and Draw paints only the metal. The setters and
 * OnResized go through UpdateLook, which refreshes the label and asks for a redraw.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A player's place: gold, silver and bronze for the first three, a plain number for the others.</summary>
public sealed class PlaceMark : Widget
{
    /// <summary>
    /// Indexed by place - 1. It has to stay above FACES, which is built from it, because static
    /// fields are initialised in the order of their declaration.
    /// </summary>
    private static readonly (Accent Metal, SKColor Text)[] METALS =
    [
        (Palette.BRASS, Palette.Rgb(0x4A2C0C)),
        (new Accent(0xFFFFFF, 0xDAD6CE, 0xA29C94, 0x65605A, 0x2F2B28), Palette.Rgb(0x2F2B28)),
        (new Accent(0xFFDDB8, 0xD9935A, 0xA9622E, 0x6B3817, 0x34180A), Palette.Rgb(0x34180A)),
    ];

    private static readonly Gradient[] FACES = [.. METALS.Select(metal => new Gradient(metal.Metal.Light, metal.Metal.Bright, metal.Metal.Base))];

    private readonly Label label;
    private int place = 1;
    private SKColor textColor = Palette.TEXT_FAINT;

    public PlaceMark()
    {
        Touchable = false;
        // Created before the size is set, since OnResized leads to UpdateLook, which needs the
        // label.
        label = AddChild(new Label { Place = Place.Fill() });
        Width = 120;
        Height = 104;
        UpdateLook();
    }

    /// <summary>From 1. 0 for a player without a place yet.</summary>
    public int Rank
    {
        get => place;
        set
        {
            place = value;
            UpdateLook();
        }
    }

    /// <summary>The colour of a plain number, which depends on the row.</summary>
    public SKColor TextColor
    {
        get => textColor;
        set
        {
            textColor = value;
            UpdateLook();
        }
    }

    /// <summary>
    /// Also guards the indexes into METALS and FACES: places 0 and 4 would give -1 and 3, both out
    /// of range.
    /// </summary>
    private bool HasMetal => place is >= 1 and <= 3;

    protected override void OnResized() => UpdateLook();

    protected override void Draw(SKCanvas canvas)
    {
        if (!HasMetal)
            return;

        var middle = new SKPoint(Width / 2, Height / 2);
        float height = Height * 0.92f;
        Accent metal = METALS[place - 1].Metal;
        if (place == 1)
            canvas.Symbol(Artwork.Symbol("Laurels"), middle, height * 1.62f, metal.Bright.Fade(0.95f));
        Shape edge = Shapes.Hexagon(middle, height);
        canvas.Drop(edge, new Shadow(6, 12, SKColors.Black.Fade(0.5f)));
        canvas.Fill(edge, FACES[place - 1]);
        canvas.Outline(Shapes.Hexagon(middle, height * 0.76f), metal.Dark.Fade(0.75f), height * 0.03f);
        canvas.Outline(edge, Palette.INK, height * 0.06f);
    }

    private void UpdateLook()
    {
        label.Text = place == 0 ? "–" : Formats.Number(place);
        // The font size is a share of the height: at 104 it is about 59 on metal and 75 for a
        // plain number.
        label.Format = TextStyle.Display(Height * (HasMetal ? 0.57f : 0.72f)).In(HasMetal ? METALS[place - 1].Text : textColor).Centred;
        Redraw();
    }
}
