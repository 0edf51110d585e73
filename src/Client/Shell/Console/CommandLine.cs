/*
 * Edits a single line of text and raises signals for Enter, the vertical arrows and Tab, whose
 * effect is left to the listeners. Update first brings the window's text input in line with the
 * focus, then passes each typed event to Follow, which raises a signal or lets the editor apply
 * it. The text layout is a cache: Changed disposes of it, and the Layout property builds it again
 * when it is next needed. Code that alters the editor therefore has to call Changed.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Where commands are typed. The arrows look through earlier ones, and Tab completes a name.</summary>
internal sealed class CommandLine : Control
{
    /// <summary>
    /// Without wrapping, a long text stays on one line, which Draw shifts sideways.
    /// </summary>
    private static readonly TextFormat FORMAT = FieldFrame.TextFormat with { Wrap = false, RichText = false };

    private readonly TextEditor editor = new()
    {
        // The key that opens and closes the console.
        Filter = static (_, _, character) => character == '`' ? '\0' : character,
        ReadClipboard = static () => Desktop.Window?.Clipboard ?? "",
        WriteClipboard = static text => Desktop.Window?.Clipboard = text,
    };

    private TextLayout? layout;
    /// <summary>
    /// The focus state last passed to Listen. Update compares it with IsFocused, so that text input
    /// starts or stops only on a change.
    /// </summary>
    private bool isTyping;

    public Signal<string> Submitted = new();
    public Signal OlderWanted = new(), NewerWanted = new(), CompletionWanted = new();

    public string Text
    {
        get => editor.Text;
        set
        {
            editor.Text = value;
            Changed();
        }
    }

    public override bool TakesText => true;

    public override bool TakesTab => true;

    private TextLayout Layout => layout ??= TextLayout.Create(editor.ShownText, FORMAT, height: Height);

    protected override void Update()
    {
        if (isTyping != IsFocused)
            Listen(IsFocused);
        if (!IsFocused || Pointers.Input.Typed.Count == 0)
            return;
        foreach (Typing typing in Pointers.Input.Typed)
            Follow(typing);
        Changed();
    }

    protected override void OnDisable()
    {
        // Ends text input right here instead of waiting for Update to notice a change of focus.
        Listen(false);
        base.OnDisable();
    }

    protected override void Draw(SKCanvas canvas)
    {
        SKRect caret = Layout.CaretAt(editor.ShownCaret);
        canvas.Save();
        // The clip is set before the shift, so it stays on the control's own area while the text
        // moves beneath it.
        canvas.ClipRect(SKRect.Create(Width, Height));
        // Moves the text left just far enough to keep the caret 8 inside the right edge: with a
        // width of 600 and a caret at 700, the shift is -108. While the caret fits, it is 0.
        canvas.Translate(MathF.Min(0, Width - caret.Left - 8), 0);
        foreach (SKRect selected in Layout.SelectionRects(editor.SelectionStart, editor.SelectionEnd))
            canvas.Fill(selected, Palette.EMBER.Base.Fade(0.4f));
        Layout.Draw(canvas);
        if (isTyping)
            canvas.Fill(SKRect.Create(caret.Left, caret.Top, 4, caret.Height), Palette.EMBER.Bright);
        canvas.Restore();
    }

    private void Follow(Typing typing)
    {
        switch (typing)
        {
            // The line keeps its text after Enter, so a listener that wants it empty has to set
            // Text.
            case KeyTyped { Key: Key.ENTER }: Submitted.Invoke(Text); break;
            case KeyTyped { Key: Key.UP }: OlderWanted.Invoke(); break;
            case KeyTyped { Key: Key.DOWN }: NewerWanted.Invoke(); break;
            case KeyTyped { Key: Key.TAB }: CompletionWanted.Invoke(); break;
            default:
                editor.Follow(typing, Layout);
                // Needed within the loop as well, because the next event of the same frame must
                // get a layout that matches the edited text.
                Changed();
                break;
        }
    }

    private void Listen(bool isListening)
    {
        isTyping = isListening;
        if (isListening)
            Desktop.Window?.StartTextInput(SKRect.Create(Rect.Position.X, Screen.Height - Rect.Position.Y, 1, 1));
        else
            Desktop.Window?.StopTextInput();
        Redraw();
    }

    private void Changed()
    {
        layout?.Dispose();
        layout = null;
        Redraw();
    }
}
