using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The meaning of a button, which decides its colour.</summary>
public enum ButtonKind
{
    /// <summary>The main action of a screen.</summary>
    EMBER,

    /// <summary>An action with a price, or one that accepts something, such as "Join".</summary>
    VERDIGRIS,

    /// <summary>Any other action.</summary>
    IRON,

    /// <summary>An action that ends or removes something, such as "Surrender".</summary>
    WAX,
}

/// <summary>The colours of a kind of button in one state.</summary>
internal sealed class ButtonLook
{
    private const int STATES = 5;

    private static readonly ButtonLook[] LOOKS =
    [
        .. from kind in Enum.GetValues<ButtonKind>() from state in Enum.GetValues<ControlState>() select new ButtonLook(kind, state),
    ];

    private ButtonLook(ButtonKind kind, ControlState state)
    {
        bool isDisabled = state == ControlState.DISABLED;
        Accent accent = isDisabled ? Palette.DISABLED : AccentOf(kind);
        Face = state == ControlState.PRESSED ? new Gradient(accent.Dark, accent.Base) : MakeFace(kind, accent, state);
        Text = isDisabled ? Palette.Rgb(0x8D8175) : TextOf(kind);
        Edge = accent.Deep;
        Line = accent.Light.Fade(isDisabled ? 0.15f : kind == ButtonKind.IRON ? 0.35f : 0.6f);
        TextDrop = isDisabled || kind == ButtonKind.EMBER ? 0 : 3;
        if (state == ControlState.HOVER)
            Glow = Shadow.Glow(accent.Bright, 46, kind == ButtonKind.IRON ? 0.4f : 0.75f);
    }

    public Gradient Face { get; }

    public SKColor Text { get; }

    /// <summary>The lower edge, which makes the button look raised.</summary>
    public SKColor Edge { get; }

    public SKColor Line { get; }

    public float TextDrop { get; }

    public Shadow? Glow { get; }

    public static ButtonLook Of(ButtonKind kind, ControlState state) => LOOKS[(int)kind * STATES + (int)state];

    private static Accent AccentOf(ButtonKind kind) => kind switch
    {
        ButtonKind.EMBER => Palette.EMBER,
        ButtonKind.VERDIGRIS => Palette.VERDIGRIS,
        ButtonKind.WAX => Palette.WAX,
        _ => Palette.IRON_BUTTON,
    };

    private static SKColor TextOf(ButtonKind kind) => kind switch
    {
        ButtonKind.EMBER => Palette.ON_EMBER,
        ButtonKind.VERDIGRIS => Palette.ON_VERDIGRIS,
        ButtonKind.WAX => Palette.Rgb(0xFFF1EA),
        _ => Palette.TEXT,
    };

    // The upper half is lighter. An ember button is also lighter at its lower edge.
    private static Gradient MakeFace(ButtonKind kind, Accent accent, ControlState state)
    {
        float lift = state == ControlState.HOVER ? 0.22f : 0;
        float light = kind == ButtonKind.IRON || state == ControlState.DISABLED ? 0.1f : 0.26f;
        SKColor top = accent.Bright.Mix(accent.Light, 0.25f + lift);
        SKColor middle = accent.Base.Mix(accent.Bright, 0.35f + lift);
        SKColor bottom = accent.Dark.Mix(accent.Base, 0.45f + lift);
        bool glows = kind == ButtonKind.EMBER && state != ControlState.DISABLED;
        return new Gradient(
            (0, top.Mix(SKColors.White, light)),
            (0.25f, top.Mix(middle, 0.5f).Mix(SKColors.White, light / 2)),
            (0.5f, middle),
            (0.7f, middle.Mix(bottom, 0.4f)),
            (0.85f, glows ? middle.Mix(bottom, 0.7f).Mix(accent.Bright.Mix(accent.Light, 0.5f), 0.37f) : middle.Mix(bottom, 0.7f)),
            (1, glows ? bottom.Mix(accent.Light, 0.75f) : bottom));
    }
}
