/*
 * Read splits a text into a flat list of characters, each pointing to the innermost tag open
 * around it, and these tags are linked outwards. Callers may then reorder or replace characters,
 * and Write puts the tags back wherever the chain changes between neighbours. Chains are compared
 * by reference, so a moved character must keep its own Tags object.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>
/// The characters of a text, each with the tags around it, so that they can change places and keep their look.
/// </summary>
internal static partial class TaggedText
{
    /// <summary>A tag that is open, and the one around it.</summary>
    public sealed record OpenTag(string Name, string Text, OpenTag? Outer)
    {
        public bool IsWithin(string name) => Name == name || Outer?.IsWithin(name) == true;

        /// <summary>
        /// Removes the innermost tag of that name and copies the tags inside it, so characters read
        /// earlier keep their old chain.
        /// </summary>
        public OpenTag? Without(string name) =>
            Name == name ? Outer : this with { Outer = Outer?.Without(name) };
    }

    /// <summary>One character with its marks, or one tag that stands for itself.</summary>
    public record struct Character(string Text, OpenTag? Tags, bool IsTag = false)
    {
        public readonly bool EndsLine => Text == "\n" || IsTag && Text.StartsWith("<br", StringComparison.OrdinalIgnoreCase);
    }

    public static List<Character> Read(string text)
    {
        var characters = new List<Character>(text.Length);
        OpenTag? open = null;
        for (int at = 0; at < text.Length;)
        {
            Match tag = text[at] == '<' ? Tag().Match(text, at) : Match.Empty;
            // Within noparse only its own closing tag counts, and other tags are read as plain
            // characters.
            if (tag.Success && (open?.IsWithin("noparse") != true || tag.Value.Equals("</noparse>", StringComparison.OrdinalIgnoreCase)))
            {
                string name = tag.Groups["name"].Value.ToLowerInvariant();
                if (name is "br" or "sprite")
                    characters.Add(new Character(tag.Value, open, IsTag: true));
                else if (tag.Groups["end"].Length > 0)
                    open = open?.IsWithin(name) == true ? open.Without(name) : open;
                else
                    open = new OpenTag(name.StartsWith('#') ? "color" : name, tag.Value, open);
                at += tag.Length;
                continue;
            }
            // A letter and its combining marks form one text element, so reordering can't separate
            // them.
            int length = StringInfo.GetNextTextElementLength(text, at);
            characters.Add(new Character(text.Substring(at, length), open));
            at += length;
        }
        return characters;
    }

    public static string Write(IEnumerable<Character> characters)
    {
        var text = new StringBuilder();
        OpenTag? open = null;
        // Joining letters can leave empty texts, which mustn't open or close tags.
        foreach (Character character in characters.Where(character => character.Text.Length > 0))
        {
            Change(text, ref open, character.Tags);
            text.Append(character.Text);
        }
        Change(text, ref open, null);
        return text.ToString();
    }

    /// <summary>
    /// Going from b &gt; i to b closes only i. Tags close from the inside until the open one also
    /// surrounds the next character, then the missing ones open.
    /// </summary>
    private static void Change(StringBuilder text, ref OpenTag? open, OpenTag? next)
    {
        if (ReferenceEquals(open, next))
            return;
        while (open != null && !Surrounds(open, next))
        {
            // "ltr" only guides the arranging, so it's never written.
            if (open.Name != "ltr")
                text.Append($"</{open.Name}>");
            open = open.Outer;
        }
        Open(text, open, next);
        open = next;
    }

    /// <summary>
    /// Record equality would take two separate tags with the same text for one.
    /// </summary>
    private static bool Surrounds(OpenTag tag, OpenTag? inner) =>
        inner != null && (ReferenceEquals(tag, inner) || Surrounds(tag, inner.Outer));

    private static void Open(StringBuilder text, OpenTag? from, OpenTag? to)
    {
        if (to == null || ReferenceEquals(from, to))
            return;
        // The recursion comes first so that outer tags are written before inner ones.
        Open(text, from, to.Outer);
        if (to.Name != "ltr")
            text.Append(to.Text);
    }

    /// <summary>
    /// \G allows a match only at the given position, and tags with other names stay visible text.
    /// </summary>
    [GeneratedRegex("""\G<(?<end>/?)(?<name>b|i|u|link|color|size|font|sprite|br|noparse|ltr|#[0-9a-f]+)([ =][^<>]*|/)?>""", RegexOptions.IgnoreCase)]
    private static partial Regex Tag();
}
