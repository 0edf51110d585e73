using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// Shows a text. It wraps, sizes itself between limits and obeys tags, as its <see cref="Format"/> says. Right-to-left
/// text arrives shaped, its first character to be drawn rightmost; the label only breaks and reverses its lines.
/// </summary>
public class Label : Widget, IMeasured, IClickHandler
{
    private string text = "";
    private TextFormat format = new();
    private TextLayout? layout;
    private float layoutWidth, layoutHeight;
    private bool rightToLeft;

    public Label() => Touchable = false;

    /// <summary>Finds the pictures that texts name in sprite tags.</summary>
    public static ITextSprites? Sprites { get; set; }

    /// <summary>Raised with the id of a link in the text that was clicked. A label with links must be touchable.</summary>
    public Signal<string> onLinkClicked = new();

    public string Text
    {
        get => text;
        set => Change(ref text, value ?? "");
    }

    public TextFormat Format
    {
        get => format;
        set => Change(ref format, value);
    }

    public bool RightToLeft
    {
        get => rightToLeft;
        set => Change(ref rightToLeft, value);
    }

    public TextAlignment Alignment
    {
        get => format.Alignment;
        set => Format = format with { Alignment = value };
    }

    /// <summary>The size in use, which automatic sizing may have reduced.</summary>
    public float FontSize => Layout.FontSize;

    /// <summary>The size of the smallest letters in the text.</summary>
    public float SmallestSize => Layout.SmallestSize;

    public IEnumerable<string> Lines => Layout.LineTexts;

    /// <summary>The largest size that automatic sizing may take, or the size itself.</summary>
    public float MaxFontSize
    {
        get => format.Size;
        set => Format = format with { Size = value };
    }

    /// <summary>Whether a part of the text has no room.</summary>
    public bool IsCutOff => text.Length > 0 && Layout.IsCutOff;

    /// <summary>The format in which the text is drawn, with its reading direction.</summary>
    protected virtual TextFormat FullFormat => rightToLeft == format.RightToLeft ? format : format with { RightToLeft = rightToLeft };

    private TextLayout Layout
    {
        get
        {
            if (layout is null || layoutWidth != Rect.Width || layoutHeight != Rect.Height)
            {
                layout?.Dispose();
                (layoutWidth, layoutHeight) = (Rect.Width, Rect.Height);
                layout = TextLayout.Create(text, FullFormat, layoutWidth, layoutHeight, Sprites);
            }

            return layout;
        }
    }

    /// <summary>The room that the text takes at its full size if it is at most this wide.</summary>
    public Vector2 GetPreferredSize(float width = float.PositiveInfinity)
    {
        SKSize size = TextLayout.Measure(text, FullFormat, width, Sprites);
        return new Vector2(size.Width, size.Height);
    }

    public float PreferredSize(Axis axis) => axis == Axis.HORIZONTAL
        ? MathF.Ceiling(GetPreferredSize().X)
        : MathF.Ceiling(GetPreferredSize(format.Wrap ? Rect.Width : float.PositiveInfinity).Y);

    /// <summary>The id of the link under a point of the screen.</summary>
    public string? LinkAt(Vector2 screenPoint)
    {
        Vector2 local = ToLocal(new Vector3(screenPoint, Rect.Position.Z));
        return Layout.LinkAt(local.X - Rect.Min.X, Rect.Max.Y - local.Y);
    }

    void IClickHandler.OnClick(Pointer pointer)
    {
        if (LinkAt(pointer.Position) is { } link)
            onLinkClicked.Invoke(link);
        else
            SceneObject.Parent?.GetInParents<IClickHandler>()?.OnClick(pointer);
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (text.Length > 0)
            Layout.Draw(canvas, ClampedColor, 1);
    }

    protected override void OnDestroy()
    {
        layout?.Dispose();
        layout = null;
    }

    /// <summary>Changes a value on which the layout of the text depends.</summary>
    protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        layout?.Dispose();
        layout = null;
        Redraw();
        Rect.LayoutChanged();
    }
}
