using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The last lines of the console's output, with tags for their colours.</summary>
internal sealed class ConsoleOutput
{
    private const int MAX_LENGTH = 10000;

    public string Text { get; private set; } = "";

    public void Append(string text, SKColor color)
    {
        // Each line has its own tags, so that the oldest can be removed without changing the others' colours.
        foreach (string line in text.TrimEnd('\n').Split('\n'))
            Text += $"<color=#{color.Red:X2}{color.Green:X2}{color.Blue:X2}><noparse>{line}</noparse></color>\n";
        while (Text.Length > MAX_LENGTH)
            Text = Text[(Text.IndexOf('\n') + 1)..];
    }
}
