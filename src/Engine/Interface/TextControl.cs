using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// A field to type in, with the keys, clicks and clipboard of any other program on the player's desktop. Derived classes
/// draw what lies behind and around the text.
/// </summary>
public partial class TextControl : Control
{
    private const float BLINK_SECONDS = 0.5f;

    private static string ownClipboard = "";

    private readonly TextEditor editor = new()
    {
        ReadClipboard = static () => Clipboard,
        WriteClipboard = static text => Clipboard = text,
    };

    private readonly TextPane pane;
    private TextFormat format = new();
    private TextMarks marks = new();
    private Edges padding;
    private Widget? hint;
    private string reported = "";
    private bool isCaretShown, isRightToLeft;
    private Routine? blinking;

    public TextControl()
    {
        pane = new TextPane(editor);
        Refresh();
    }

    /// <summary>Raised with the text whenever it became another one, typed or set.</summary>
    public Signal<string> onValueChanged = new();

    /// <summary>
    /// The player pressed Enter in a field of one line. Unless it <see cref="StaysOnSubmit"/>, its end of editing follows.
    /// </summary>
    public Signal<string> onSubmit = new();

    /// <summary>The keyboard went elsewhere, whatever the reason.</summary>
    public Signal<string> onEndEdit = new();

    /// <summary>The clipboard of the desktop; without a window, one that only this program sees.</summary>
    public static string Clipboard
    {
        get => Desktop.Window?.Clipboard ?? ownClipboard;
        set
        {
            if (Desktop.Window is { } window)
                window.Clipboard = value;
            else
                ownClipboard = value;
        }
    }

    /// <summary>Neither limit nor filter apply to what is set here.</summary>
    public string Text
    {
        get => editor.Text;
        set
        {
            editor.Text = value;
            Changed();
        }
    }

    public TextFormat Format
    {
        get => format;
        set
        {
            if (ChangeLook(ref format, value))
                Refresh();
        }
    }

    public TextMarks Marks { get => marks; set => ChangeLook(ref marks, value); }

    /// <summary>Room between the edges and the text.</summary>
    public Edges Padding
    {
        get => padding;
        set
        {
            if (ChangeLook(ref padding, value))
                Refresh();
        }
    }

    /// <summary>
    /// Whether the interface is read from the right. Then a text stands at the right, and is read from there unless its first
    /// letter is one that is read from the left.
    /// </summary>
    public bool RightToLeft
    {
        get => isRightToLeft;
        set
        {
            if (ChangeLook(ref isRightToLeft, value))
                Refresh();
        }
    }

    /// <summary>Stands in the place of a text while there is none.</summary>
    public Widget? Hint
    {
        get => hint;
        set
        {
            if (hint != null)
                hint.SceneObject.Destroy();
            hint = value is null ? null : AddChild(value);
            Refresh();
        }
    }

    /// <summary>0: no limit.</summary>
    public int MaxLength { get => editor.MaxLength; set => editor.MaxLength = value; }

    /// <summary>
    /// Asked for each character with the text so far and its place there; answers with what to put in, or '\0' for nothing.
    /// </summary>
    public Func<string, int, char, char>? Filter { get => editor.Filter; set => editor.Filter = value; }

    /// <summary>Enter begins a new line, and long lines wrap.</summary>
    public bool HasLines
    {
        get => editor.HasLines;
        set
        {
            editor.HasLines = value;
            Refresh();
        }
    }

    /// <summary>A password.</summary>
    public bool IsSecret
    {
        get => editor.IsSecret;
        set
        {
            editor.IsSecret = value;
            Refresh();
        }
    }

    /// <summary>Keeps the keyboard after Enter, for whoever writes one line after the other.</summary>
    public bool StaysOnSubmit { get; set; }

    /// <summary>Asked first about each key; answers whether it meant something else than typing. With this, Tab doesn't lead on.</summary>
    public Func<KeyTyped, bool>? TakesKey { get; set; }

    public int Caret => editor.Caret;

    public string SelectedText => editor.SelectedText;

    public override bool TakesText => true;

    public override bool TakesTab => TakesKey != null;

    /// <summary>Changes the text without raising <see cref="onValueChanged"/>.</summary>
    public void SetSilently(string text)
    {
        reported = text;
        Text = text;
    }

    public void SelectAll()
    {
        editor.SelectAll();
        Changed();
    }

    internal static void Reset() => ownClipboard = "";

    public override void OnTyped(Typing typing)
    {
        bool isComposing = editor.Composition.Length > 0;
        if (!isComposing && typing is KeyTyped key && TakesKey?.Invoke(key) == true)
            return;

        if (isComposing || typing is not KeyTyped { Key: Key.ENTER })
            editor.Follow(typing, pane.Layout);
        else if (HasLines)
            editor.Insert("\n");
        else
            SubmitText();
        Changed();
    }

    protected override void OnResized() => Refresh();

    protected override void OnDestroy() => pane.Dispose();

    protected override void StateChanged(ControlState state)
    {
        if (state == ControlState.DISABLED && IsFocused)
            Pointers.Focus(null);
        Redraw();
    }

    protected internal override void FocusChanged(bool isFocused)
    {
        if (isFocused)
        {
            // The press that comes next means the text as it was shown, so nothing may scroll before.
            if (Pointers.All.Any(pointer => ReferenceEquals(pointer.Pressed, this)))
                return;

            if (Pointers.ShowsFocus && !HasLines)
                editor.SelectAll();
            Changed();
            return;
        }

        StopRoutine(blinking);
        FinishComposition();
        Desktop.Window?.StopTextInput();
        isCaretShown = false;
        Refresh();
        onEndEdit.Invoke(Text);
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate(padding.Left, padding.Top);
        pane.Draw(canvas, ClampedColor, marks, IsFocused, isCaretShown);
        canvas.Restore();
    }

    private void SubmitText()
    {
        onSubmit.Invoke(Text);
        if (!StaysOnSubmit && IsFocused)
            Pointers.Focus(null);
    }

    // The last syllable of a Korean word is still being composed when its writer clicks on "Send".
    private void FinishComposition()
    {
        if (editor.Composition.Length == 0)
            return;

        editor.FinishComposition();
        Desktop.Window?.StopTextInput();
        Changed();
    }

    private void Changed()
    {
        Refresh();
        if (IsFocused && SceneObject.ActiveInHierarchy)
            ShowCaret();
        if (reported == Text)
            return;

        reported = Text;
        onValueChanged.Invoke(reported);
    }

    private void Refresh()
    {
        var room = new SKSize(MathF.Max(0, Width - padding.Along(Axis.HORIZONTAL)), MathF.Max(0, Height - padding.Along(Axis.VERTICAL)));
        pane.Update(format, room, isRightToLeft, IsFocused);
        if (hint != null)
            hint.Active = editor.ShownText.Length == 0;
        Redraw();
    }

    private void ShowCaret()
    {
        StopRoutine(blinking);
        blinking = StartRoutine(Blink());
        if (Desktop.Window is not { } window)
            return;

        // Input methods show their suggestions beside the caret.
        SKRect caret = pane.Caret(marks.CaretWidth);
        Vector3 corner = Transform.ToWorld(new Vector3(Rect.Min.X + padding.Left + caret.Left, Rect.Max.Y - padding.Top - caret.Top, 0));
        float scale = Transform.WorldScale.X;
        window.StartTextInput(SKRect.Create(corner.X, Screen.Height - corner.Y, caret.Width * scale, caret.Height * scale));
    }

    private IEnumerator Blink()
    {
        for (isCaretShown = true; ; isCaretShown = !isCaretShown)
        {
            Redraw();
            yield return Wait.RealSeconds(BLINK_SECONDS);
        }
    }
}
