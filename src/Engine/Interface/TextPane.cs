using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>How a text field draws its caret and its selection.</summary>
public sealed record TextMarks
{
    public SKColorF Caret { get; init; } = new(1, 1, 1);

    public SKColorF Selection { get; init; } = new(1, 1, 1, 0.3f);

    public float CaretWidth { get; init; } = 4;
}

/// <summary>
/// Shows the text of an editor in a room, and as much of a long one as lies around the caret. Places count from the room's
/// top left.
/// </summary>
internal sealed class TextPane(TextEditor editor) : IDisposable
{
    private const char HIDDEN = '•';

    private TextLayout? layout;
    private TextFormat format = new();
    private SKSize room;
    private SKPoint scrolled;

    public TextLayout Layout => layout ??= TextLayout.Create(Shown, format, room.Width, editor.HasLines ? float.PositiveInfinity : room.Height);

    /// <summary>Where the caret stands, as wide as it is drawn.</summary>
    public SKRect Caret(float width)
    {
        SKRect caret = Layout.CaretAt(editor.ShownCaret);
        caret.Offset(-scrolled.X - width / 2, -scrolled.Y);
        return caret with { Right = caret.Left + width };
    }

    /// <summary>Whether the text can be scrolled up and down.</summary>
    public bool IsTallerThanRoom => editor.HasLines && Layout.Height > room.Height;

    private string Shown => editor.IsSecret ? new string(HIDDEN, editor.ShownText.Length) : editor.ShownText;

    /// <summary>Lays the text out anew, with the caret in sight while somebody types, otherwise the beginning.</summary>
    public void Update(TextFormat wanted, SKSize newRoom, bool isInterfaceRightToLeft, bool isTyping)
    {
        bool rightToLeft = !editor.IsSecret && ReadingOrder.BeginsAtRight(editor.ShownText, isInterfaceRightToLeft);
        format = wanted with
        {
            RightToLeft = rightToLeft,
            IsTyped = true,
            RichText = false,
            Wrap = editor.HasLines,
            MinSize = 0,
            Ellipsis = false,
            Alignment = (rightToLeft || isInterfaceRightToLeft) && wanted.Alignment != TextAlignment.Center ? TextAlignment.Right : wanted.Alignment,
            VerticalAlignment = editor.HasLines ? VerticalAlignment.Top : VerticalAlignment.Middle,
        };
        room = newRoom;
        Dispose();
        Show(isTyping ? editor.ShownCaret : 0);
    }

    /// <summary>Scrolls a text of several lines, as far as there is more of it.</summary>
    public void ScrollBy(float distance) => ScrollTo(scrolled.Y + distance);

    /// <summary>The point itself, or one so little outside that following it scrolls at a readable pace.</summary>
    public SKPoint NearRoom(SKPoint point)
    {
        const float BEYOND = 14;
        return new SKPoint(float.Clamp(point.X, -BEYOND, room.Width + BEYOND), float.Clamp(point.Y, -BEYOND, room.Height + BEYOND));
    }

    public int IndexAt(SKPoint point) => Layout.IndexAt(point.X + scrolled.X, point.Y + scrolled.Y);

    public int CharacterAt(SKPoint point) => Layout.CharacterAt(point.X + scrolled.X, point.Y + scrolled.Y);

    public void Draw(SKCanvas canvas, SKColorF tint, TextMarks marks, bool hasFocus, bool showsCaret)
    {
        canvas.Save();
        // The caret may stand on the edge.
        canvas.ClipRect(new SKRect(-marks.CaretWidth, 0, room.Width + marks.CaretWidth, room.Height));
        using var paint = new SKPaint { ColorF = marks.Selection };
        canvas.Save();
        canvas.Translate(-scrolled.X, -scrolled.Y);
        if (hasFocus)
        {
            foreach (SKRect selected in Layout.SelectionRects(editor.SelectionStart, editor.SelectionEnd))
                canvas.DrawRect(selected, paint);
        }

        Layout.Draw(canvas, tint);
        paint.ColorF = marks.Caret;
        foreach (SKRect composed in Layout.SelectionRects(editor.Caret, editor.Caret + editor.Composition.Length))
            canvas.DrawRect(SKRect.Create(composed.Left, composed.Bottom - composed.Height * 0.1f, composed.Width, 3), paint);
        canvas.Restore();
        if (showsCaret)
            canvas.DrawRect(Caret(marks.CaretWidth), paint);
        canvas.Restore();
    }

    public void Dispose()
    {
        layout?.Dispose();
        layout = null;
    }

    private void Show(int place)
    {
        SKRect caret = Layout.CaretAt(place);
        if (editor.HasLines)
        {
            ScrollTo(float.Clamp(scrolled.Y, float.Min(caret.Top, caret.Bottom - room.Height), caret.Top));
            return;
        }

        // A text that fits lies still; of a longer one no part stays hidden while there is room for it.
        float spare = room.Width - Layout.Width;
        float left = format.Alignment switch { TextAlignment.Left => 0, TextAlignment.Center => spare / 2, _ => spare };
        float lowest = float.Min(0, float.Min(left, caret.Left)), highest = float.Max(0, float.Max(left - spare, caret.Left - room.Width));
        scrolled.X = float.Clamp(float.Clamp(scrolled.X, float.Min(caret.Left - room.Width, caret.Left), caret.Left), lowest, highest);
    }

    private void ScrollTo(float y) => scrolled.Y = float.Clamp(y, 0, float.Max(0, Layout.Height - room.Height));
}
