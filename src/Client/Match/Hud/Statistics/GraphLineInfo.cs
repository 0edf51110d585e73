using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>One player's line in a graph.</summary>
public sealed class GraphLineInfo
{
    public SKColor color;

    /// <summary>One value for each round, the oldest first.</summary>
    public List<int> values = [];

    /// <summary>Tells the lines apart without their colours.</summary>
    public GraphMark mark;

    /// <summary>The viewer's own line is drawn thicker.</summary>
    public bool isOwn;
}
