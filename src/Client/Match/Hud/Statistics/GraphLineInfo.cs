using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>One player's line in a graph.</summary>
public sealed class GraphLineInfo
{
    public SKColor color;

    /// <summary>One for each round, the oldest first.</summary>
    public List<int> values = [];

    /// <summary>Tells it apart for every eye.</summary>
    public GraphMark mark;

    /// <summary>The viewer's own line is the strongest.</summary>
    public bool isOwn;
}
