using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The usual button, with a text, a symbol or both. The size of the text follows from the height, which is usually 104, 120 or 168.
/// </summary>
public class EmberButton : Button, IMeasured
{
    private const float LIP = 10, PRESSED_DEPTH = 6, LINE_INSET = 10, FOCUS_GAP = 12, SYMBOL_INSET = 64, LARGE = 150, HERO = 250;
    private const float SINKING_SECONDS = 0.06f;

    private readonly Row content;
    private readonly Caption caption;
    private readonly SymbolImage image;
    private readonly Image picture;
    private readonly PlayButtonSound sound;
    private ButtonKind kind;
    private float textSize, glow, depth;
    private Routine? sinking;

    public EmberButton()
    {
        sound = SceneObject.Add(new PlayButtonSound());
        content = AddChild(new Row
        {
            Place = Place.Fill(),
            Along = Align.CENTRE,
            Across = Align.CENTRE,
            Children =
            [
                image = new SymbolImage { Symbol = null }, picture = new Image { Touchable = false, KeepsAspect = true, Active = false },
                caption = new Caption { Active = false },
            ],
        });
        Height = 120;
    }

    public ButtonKind Kind
    {
        get => kind;
        set
        {
            kind = value;
            sound.buttonStyle = value switch
            {
                ButtonKind.IRON => PlayButtonSound.SECONDARY,
                ButtonKind.WAX => PlayButtonSound.TERTIARY,
                _ => PlayButtonSound.PRIMARY,
            };
            UpdateLook();
        }
    }

    public string Text
    {
        get => caption.Text;
        set => caption.ShowUnlessEmpty(value);
    }

    /// <summary>A symbol before the text, such as "Settings".</summary>
    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    /// <summary>Places the symbol at the left edge, so that the symbols of several buttons are aligned.</summary>
    public bool HasSymbolAtEdge
    {
        init
        {
            image.Sizing.IsFree = value;
            image.Place = Place.At(Spot.LEFT, SYMBOL_INSET, 0);
        }
    }

    /// <summary>A picture in its own colours before the text, such as "softcurrency".</summary>
    public string? Picture
    {
        set
        {
            picture.Sprite = value is null ? null : Artwork.Picture(value);
            picture.Active = value is not null;
        }
    }

    /// <summary>Replaces the size that follows from the height.</summary>
    public float TextSize
    {
        get => textSize > 0 ? textSize : MathF.Round(Height * (Height >= HERO ? 0.6f : 0.4f));
        set
        {
            textSize = value;
            UpdateLook();
        }
    }

    /// <summary>The radius of the glow around the button, which marks the main action of a screen.</summary>
    public float Glow
    {
        get => glow;
        set => ChangeLook(ref glow, value);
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

    private ButtonLook Look => ButtonLook.Of(kind, IsGreyed ? ControlState.DISABLED : State);

    private float Bite => Height >= HERO ? 44 : Height >= LARGE ? 26 : 18;

    float IMeasured.PreferredSize(Axis axis) =>
        axis == Axis.VERTICAL ? Height : LayoutPass.PreferredSize(content.Rect, axis);

    protected override void Awake() => UpdateLook();

    protected override void OnResized() => UpdateLook();

    protected override void StateChanged(ControlState state)
    {
        UpdateLook();
        float start = depth, target = state == ControlState.PRESSED ? PRESSED_DEPTH : 0;
        StopRoutine(sinking);
        if (IsActiveAndEnabled && depth != target)
            sinking = StartRoutine(Routines.Over(SINKING_SECONDS, share => Sink(float.Lerp(start, target, share))));
        else
            Sink(target);
    }

    protected override void Draw(SKCanvas canvas)
    {
        ButtonLook look = Look;
        Shape plate = Shapes.Plate(SKRect.Create(0, depth, Width, Height), Bite);
        if (look.Glow is { } light)
            canvas.Drop(plate, light with { Blur = MathF.Max(light.Blur, glow) });
        else if (glow > 0 && State != ControlState.DISABLED && !IsGreyed)
            canvas.Drop(plate, Shadow.Glow(Palette.EMBER.Bright, glow, 0.55f));
        if (depth < PRESSED_DEPTH)
        {
            Shape lip = Shapes.Plate(SKRect.Create(0, LIP, Width, Height), Bite);
            canvas.Drop(lip, Shadow.BUTTON);
            canvas.Fill(lip, look.Edge);
            canvas.Outline(lip, Palette.INK, 6);
        }

        canvas.Fill(plate, look.Face);
        canvas.Grain(plate);
        canvas.Outline(plate, Palette.INK, 6);
        SKRect inner = SKRect.Create(LINE_INSET, LINE_INSET + depth, Width - 2 * LINE_INSET, Height - 2 * LINE_INSET);
        canvas.Outline(Shapes.Plate(inner, Bite - 3), look.Line, 3);
        if (State == ControlState.FOCUSED)
            canvas.Outline(Shapes.Plate(Width, Height, Bite + 6, -FOCUS_GAP), Palette.VALUE, 5);
    }

    private void UpdateLook()
    {
        ButtonLook look = Look;
        // A text that is too long shrinks before it wraps, as two lines only fit in much smaller letters.
        caption.Format = TextStyle.Display(TextSize).In(look.Text).Centred.Raised(look.TextDrop) with { Wrap = true };
        caption.Height = Height * (Height >= HERO ? 0.9f : 0.74f);
        image.Size = Height * 0.5f;
        image.Color = look.Text;
        picture.Sizing.MinWidth = Height * 0.66f;
        picture.Height = Height * 0.66f;
        picture.Width = Height * 0.66f;
        content.Spacing = Height * 0.14f;
        content.Padding = new Edges(image.Sizing.IsFree ? SYMBOL_INSET + Height * 0.6f : Height * 0.25f, 0);
        Redraw();
    }

    private void Sink(float value)
    {
        if (ChangeLook(ref depth, value))
            content.Place = Place.Fill(0, depth, 0, -depth);
    }
}
