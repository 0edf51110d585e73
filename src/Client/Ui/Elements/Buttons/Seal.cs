using SkiaSharp;

namespace EmberAndOath.Client;

public enum SealKind
{
    /// <summary>The next step, such as ending the turn.</summary>
    ACT,
    CONFIRM,
    WAITING,

    /// <summary>Something that is decided, or that can't be undone.</summary>
    SWORN,
}

/// <summary>A round button for decisions, drawn as a wax seal with a symbol or a short text.</summary>
public sealed class Seal : Button
{
    public const float CONFIRM_RADIUS = 104, END_TURN_RADIUS = 160, ALERT_RADIUS = 132;

    private static readonly SealWax[] WAXES = [new(Palette.EMBER), new(Palette.VERDIGRIS), new(Palette.IRON), new(Palette.WAX)];
    private static readonly SealWax DISABLED = new(Palette.DISABLED);

    private readonly Caption caption;
    private readonly SymbolImage image;
    private SealKind kind;

    public Seal()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.PRIMARY });
        image = AddChild(new SymbolImage { Symbol = null, Place = Place.Centre(100, 100) });
        caption = AddChild(new Caption { Place = Place.Fill() });
        Radius = CONFIRM_RADIUS;
    }

    public SealKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            UpdateLook();
        }
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    /// <summary>One or two short lines.</summary>
    public string Text
    {
        get => caption.Text;
        set => caption.Text = value;
    }

    public float Radius
    {
        get => Width / 2;
        set
        {
            Width = Height = 2 * value;
            UpdateLook();
        }
    }

    /// <summary>Whether it looks disabled but can still be pressed, so that the game can tell what is missing.</summary>
    public bool IsGreyed
    {
        get;
        set
        {
            if (ChangeLook(ref field, value))
                UpdateLook();
        }
    }

    private bool LooksDisabled => IsGreyed || State == ControlState.DISABLED;

    public override bool IsHit(System.Numerics.Vector2 point) => point.Length() <= Radius;

    protected override void StateChanged(ControlState state) => UpdateLook();

    protected override void Draw(SKCanvas canvas)
    {
        float radius = Radius;
        var middle = new SKPoint(radius, radius);
        SealWax wax = LooksDisabled ? DISABLED : WAXES[(int)kind];
        // The number is a random seed: each kind has an irregular edge of its own, which is the same in each frame.
        Shape blob = Shapes.Seal(middle, radius, 17 + (int)kind);
        if (!LooksDisabled && (kind == SealKind.ACT || State == ControlState.HOVER))
            canvas.Drop(blob, Shadow.Glow(wax.Accent.Bright, State == ControlState.HOVER ? 90 : 70, 0.9f));
        wax.Draw(canvas, blob, middle, radius, State == ControlState.PRESSED);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Disc(middle, radius + 16), Palette.VALUE, 5);
    }

    private void UpdateLook()
    {
        SKColor text = LooksDisabled ? Palette.TEXT_DISABLED
            : kind == SealKind.ACT ? Palette.ON_EMBER
            : kind == SealKind.SWORN ? Palette.Rgb(0xFFE9C8)
            : Palette.TEXT;
        image.Size = Radius * 1.05f;
        image.Color = text;
        caption.Place = Place.Fill(Radius * 0.36f);
        caption.Format = TextStyle.Display(Radius * 0.36f).In(text).Centred with { Wrap = true, LineHeight = Radius * 0.38f, MinSize = 28 };
        Redraw();
    }
}
