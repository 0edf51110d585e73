/*
 * Turns a text with tags into plain text and a list of spans that say how each stretch of it
 * looks. Parse hands the text to Read, which copies everything up to the next opening bracket and
 * lets Obey act on the tag there; what Obey refuses is copied as text. Open and Close remember,
 * for each tag name, what was in force before, and Change starts a new span at the present end of
 * the plain text. A span reaches to the Start of the next one, the last span to the end of the
 * text.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>What tags say about a stretch of text. Size is a share of the whole text's size.</summary>
internal sealed record TextSpan(int Start)
{
    public SKColorF? Color { get; init; }
    public float Size { get; init; } = 1;
    public bool Bold { get; init; }
    public bool Italic { get; init; }
    public bool Underline { get; init; }
    public string? Link { get; init; }

    /// <summary>Of a font that isn't the whole text's.</summary>
    public string? Family { get; init; }

    /// <summary>The span is this one picture.</summary>
    public string? Sprite { get; init; }
}

/// <summary>Separates a text from its tags. What isn't a known tag stays text; a tag left open lasts to the end.</summary>
internal sealed class TextMarkup
{
    /// <summary>Stands in the text where a picture goes.</summary>
    public const char PICTURE = '\uFFFC';

    /// <summary>
    /// Counted with the opening bracket. The limit also keeps a text full of stray opening brackets
    /// from being searched to its end for each of them.
    /// </summary>
    private const int LONGEST_TAG = 256;

    private readonly float size;
    private readonly StringBuilder plain = new();
    /// <summary>
    /// Begins with one entry because the span in force is read as spans[^1]. Starts rise from entry
    /// to entry.
    /// </summary>
    private readonly List<TextSpan> spans = [new TextSpan(0)];
    /// <summary>
    /// For each tag name, the spans that were in force before its open tags, the innermost on top.
    /// </summary>
    private readonly Dictionary<string, Stack<TextSpan>> open = [];
    private bool verbatim;

    private TextMarkup(float size) => this.size = size;

    public static (string Text, List<TextSpan> Spans) Parse(string text, float size)
    {
        var markup = new TextMarkup(size);
        markup.Read(text);
        return (markup.plain.ToString(), markup.spans);
    }

    private void Read(string text)
    {
        for (int at = 0; at < text.Length;)
        {
            int start = text.IndexOf('<', at);
            if (start < 0)
                start = text.Length;
            plain.Append(text, at, start - at);
            if (start == text.Length)
                return;

            int end = text.IndexOf('>', start, int.Min(LONGEST_TAG, text.Length - start));
            bool isTag = end > 0 && Obey(text[(start + 1)..end]);
            if (!isTag)
                plain.Append('<');
            // A refused tag gives up just its opening bracket, so a known tag that begins before
            // the same closing bracket is still found.
            at = isTag ? end + 1 : start + 1;
        }
    }

    /// <summary>
    /// Returns false if the tag is to stay text. Spans and plain text must be untouched then,
    /// because Read copies the tag itself.
    /// </summary>
    private bool Obey(string tag)
    {
        if (verbatim)
        {
            verbatim = !tag.Equals("/noparse", StringComparison.OrdinalIgnoreCase);
            return !verbatim;
        }

        // The name ends at the first equals sign or space and ignores case; the value keeps its
        // case.
        int nameEnd = tag.AsSpan().IndexOfAny('=', ' ');
        string name = (nameEnd < 0 ? tag : tag[..nameEnd]).ToLowerInvariant();
        string value = nameEnd < 0 ? "" : ValueIn(tag[nameEnd..]);
        TextSpan now = spans[^1];
        switch (name)
        {
            case "br":
                plain.Append('\n');
                return true;
            case "noparse":
                verbatim = true;
                return true;
            case "/noparse" or "ltr" or "/ltr":   // "ltr" matters only to the code that orders right-to-left text
                return true;
            case "b":
                return Open(name, now with { Bold = true });
            case "i":
                return Open(name, now with { Italic = true });
            case "u":
                return Open(name, now with { Underline = true });
            case "link":
                return Open(name, now with { Link = value });
            case "color":
                return TextColors.TryParse(value, out SKColorF color) && Open(name, now with { Color = color });
            case "size":
                return TryParseSize(value, out float share) && Open(name, now with { Size = share });
            case "font" when value.Length > 0:
                return Open(name, now with { Family = value });
            case "sprite" when value.Length > 0:
                // The picture's character gets a span of its own: one change before it, and one
                // behind it that brings back the old look.
                Change(now with { Sprite = value });
                plain.Append(PICTURE);
                Change(now);
                return true;
            case "/b" or "/i" or "/u" or "/link" or "/color" or "/size" or "/font":
                Close(name[1..]);
                return true;
            default:
                // Filed under "color", so that "/color" closes the short form too.
                return name.StartsWith('#') && TextColors.TryParse(name, out SKColorF shortColor)
                    && Open("color", now with { Color = shortColor });
        }
    }

    private bool Open(string name, TextSpan next)
    {
        if (!open.TryGetValue(name, out Stack<TextSpan>? before))
        {
            before = new Stack<TextSpan>();
            open[name] = before;
        }

        before.Push(spans[^1]);
        Change(next);
        return true;
    }

    // Tags may overlap, so closing one gives back only what that one had changed.
    private void Close(string name)
    {
        if (!open.TryGetValue(name, out Stack<TextSpan>? stack) || !stack.TryPop(out TextSpan? before))
            return;
        // With b, x, i, y, /b, z, /i the letter z is italic but not bold: "/b" takes back Bold
        // alone, and the later "/i" doesn't bring back the Bold that its stored span still holds.
        TextSpan now = spans[^1];
        Change(name switch
        {
            "b" => now with { Bold = before.Bold },
            "i" => now with { Italic = before.Italic },
            "u" => now with { Underline = before.Underline },
            "link" => now with { Link = before.Link },
            "color" => now with { Color = before.Color },
            "font" => now with { Family = before.Family },
            _ => now with { Size = before.Size },
        });
    }

    private void Change(TextSpan next)
    {
        // Tags without text between them leave one span, not a row of empty ones.
        if (spans[^1].Start == plain.Length)
            spans.RemoveAt(spans.Count - 1);
        spans.Add(next with { Start = plain.Length });
    }

    private bool TryParseSize(string value, out float share)
    {
        bool percent = value.EndsWith('%');
        bool parsed = float.TryParse(percent ? value[..^1] : value, NumberStyles.Float, CultureInfo.InvariantCulture, out share);
        // In a text of size 24, both "150%" and "36" give 1.5. Zero, negative and infinite results
        // are refused below, so such a tag stays text.
        share /= percent ? 100 : size;
        return parsed && float.IsFinite(share) && share > 0;
    }

    // ="gold", =gold, name="gold", name=gold tint=1
    private static string ValueIn(string attributes)
    {
        // Without an equals sign IndexOf gives -1 and the slice begins at 0, so "color red" works
        // like "color=red".
        string value = attributes[(attributes.IndexOf('=') + 1)..].Trim();
        if (value.Length > 0 && value[0] is '"' or '\'')
        {
            int end = value.IndexOf(value[0], 1);
            return end < 0 ? value[1..] : value[1..end];
        }
        int space = value.IndexOf(' ');
        return space < 0 ? value : value[..space];
    }
}
