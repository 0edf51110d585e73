/*
 * Draws a tool as a raised hexagon or square with a symbol and a count badge. Outline is the one
 * source of its shape: Draw uses it for the foot, face, inner line and focus ring, and IsHit for
 * the touch area, so they all follow IsSquare. State changes and selection both go through
 * StateChanged, which updates the symbol and asks for a redraw. The shape is chosen once, when the
 * button is created.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The button of a tool in a match: a hexagon, or a square in the older layout.</summary>
public sealed class ToolButton : Button
{
    public const float HEIGHT = 150;

    /// <summary>The distances between neighbouring hexagons, which stand like a honeycomb.</summary>
    public const float STEP_ACROSS = 130, STEP_DOWN = 75;

    private static readonly Gradient REST = new(Palette.SOOT_4, Palette.SOOT_2, Palette.SOOT_1);
    private static readonly Gradient HOVER = new(Palette.SOOT_4.Mix(Palette.BRASS.Light, 0.22f), Palette.SOOT_4, Palette.SOOT_3);
    private static readonly Gradient PRESSED = new(Palette.SOOT_1, Palette.SOOT_2);

    private readonly SymbolImage image;
    private readonly Badge badge;
    private bool isSelected;

    public ToolButton()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SECONDARY });
        Width = HEIGHT * Shapes.HEXAGON_WIDTH;
        Height = HEIGHT;
        image = AddChild(new SymbolImage { Color = Palette.VELLUM, Place = Place.Centre(HEIGHT / 2, HEIGHT / 2) });
        badge = AddChild(new Badge { Place = Place.At(Spot.TOP_RIGHT, -4, -8) });
    }

    public bool IsSquare
    {
        get;
        init
        {
            // An init accessor runs after the constructor, so a square replaces the hexagon's
            // width and badge place set there; false keeps them.
            field = value;
            if (value)
            {
                Width = HEIGHT;
                badge.Place = Place.At(Spot.TOP_RIGHT, -18, -18);
            }
        }
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    /// <summary>The number on its badge.</summary>
    public int Count
    {
        get => badge.Count;
        set => badge.Count = value;
    }

    /// <summary>Whether the tool is in use or its list is open.</summary>
    public bool IsSelected
    {
        get => isSelected;
        set
        {
            // The symbol's colour depends on the selection too, so a change runs StateChanged
            // again with the same state.
            if (ChangeLook(ref isSelected, value))
                StateChanged(State);
        }
    }

    /// <summary>
    /// The point is measured from the button's middle, hence the outline around the origin. The
    /// pressed offset is left out, so the touch area stays put.
    /// </summary>
    public override bool IsHit(System.Numerics.Vector2 point) => Outline(default, Height).Path.Contains(point.X, point.Y);

    protected override void StateChanged(ControlState state)
    {
        image.Color = state == ControlState.DISABLED ? Palette.TEXT_DISABLED : isSelected ? Palette.ON_EMBER : Palette.VELLUM;
        image.Place = Place.At(Spot.CENTRE, 0, state == ControlState.PRESSED ? 5 : 0);
        Redraw();
    }

    protected override void Draw(SKCanvas canvas)
    {
        var middle = new SKPoint(Width / 2, Height / 2);
        SKPoint lowered = middle with { Y = middle.Y + (State == ControlState.PRESSED ? 5 : 0) };
        // Pressing lowers the face by 5 of the foot's 8 units, so a rim of 3 units stays visible.
        Shape foot = Outline(middle with { Y = middle.Y + 8 }, Height), face = Outline(lowered, Height);
        canvas.Drop(foot, isSelected || State == ControlState.HOVER ? Shadow.Glow(Palette.EMBER.Bright, 40, isSelected ? 0.9f : 0.5f) : Shadow.PIECE);
        canvas.Fill(foot, Palette.INK);
        // Selection wins over each state. Without it, a disabled button takes the REST face and
        // differs by its symbol and a fainter inner line.
        canvas.Fill(face, isSelected ? ButtonLook.Of(ButtonKind.EMBER, ControlState.REST).Face : State switch
        {
            ControlState.HOVER => HOVER,
            ControlState.PRESSED => PRESSED,
            _ => REST,
        });
        canvas.Outline(face, Palette.INK, 7);
        canvas.Outline(Outline(lowered, Height * 0.86f), Palette.BRASS.Base.Fade(State == ControlState.DISABLED ? 0.25f : 0.7f), 3);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Outline(middle, Height + 24), Palette.VALUE, 5);
    }

    private Shape Outline(SKPoint middle, float size) =>
        IsSquare ? Shapes.Plate(SKRect.Create(middle.X - size / 2, middle.Y - size / 2, size, size), 20) : Shapes.Hexagon(middle, size);
}
