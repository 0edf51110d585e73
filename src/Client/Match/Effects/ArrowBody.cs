using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// A filled arrow with its edges and its shadow. Arrows of planned moves are slim and lie below the chips. Those of moves that are being
/// played have wide edges and lie above the chips.
/// </summary>
internal sealed class ArrowBody
{
    // In units of the interface.
    private const float CHEVRON = 74, SHORT = 200, INK = 10, RIM = 17, PLAYED_RIM = 24;

    /// <summary>The zoom from which on arrows have their full size.</summary>
    private const float NEAR = 0.4f;

    private static readonly Sizes PLANNED = new(0.6f, 0.8f, 0.7f), PLAYED = new(0.85f, 1, 0.74f);

    private readonly ArrowShape shadowLineRenderer = new(MapOrder.ARROWS, RIM), rim = new(MapOrder.ARROWS + 1, RIM),
        edge = new(MapOrder.ARROWS + 2, INK), filledLineRenderer = new(MapOrder.ARROWS + 3, 0);

    public ArrowBody()
    {
        shadowLineRenderer.Line.StartColor = shadowLineRenderer.Line.EndColor = new SKColorF(0, 0, 0, 0.35f);
        rim.Line.StartColor = rim.Line.EndColor = Palette.VELLUM_LIGHT;
        edge.Line.StartColor = edge.Line.EndColor = Palette.INK;
        filledLineRenderer.Line.Values.Texture = ArrowLook.CHEVRONS;
    }

    /// <summary>In the order in which they are drawn.</summary>
    public IEnumerable<LineRenderer> Lines => [shadowLineRenderer.Line, rim.Line, edge.Line, filledLineRenderer.Line];

    public ArrowLook Look { get; private set; }

    public bool IsPlayed { get; private set; }

    public bool IsShown
    {
        get => filledLineRenderer.Line.enabled;
        set
        {
            foreach (LineRenderer line in Lines)
                line.enabled = value;
        }
    }

    public void Wear(ArrowLook look, bool isPlayed)
    {
        Look = look;
        IsPlayed = isPlayed;
        filledLineRenderer.Line.StartColor = look.Tail;
        filledLineRenderer.Line.EndColor = look.Head;
        rim.Margin = isPlayed ? PLAYED_RIM : RIM;
    }

    /// <summary>The scale of the arrow at a zoom.</summary>
    public float GetSize(float zoom)
    {
        Sizes sizes = IsPlayed ? PLAYED : PLANNED;
        return float.Lerp(sizes.Afar, sizes.Near, Math.Clamp(zoom / NEAR, 0, 1));
    }

    /// <param name="arc">The path of the arrow.</param>
    /// <param name="unit">Length of one unit of the interface in units of the map.</param>
    /// <param name="isTight">Whether there is so little room that the chips would cover the arrow.</param>
    public void Lay(ReadOnlySpan<Vector3> arc, float unit, float zoom, bool isTight)
    {
        int order = IsPlayed ? MapOrder.PLAYED_ARROWS : isTight ? MapOrder.SHORT_ARROWS : MapOrder.ARROWS;
        foreach (LineRenderer line in Lines)
            line.SortingOrder = order++;

        float length = 0;
        for (int i = 1; i < arc.Length; i++)
            length += Vector3.Distance(arc[i - 1], arc[i]);
        float scale = GetSize(zoom) * unit * Math.Clamp(length / unit / SHORT, (IsPlayed ? PLAYED : PLANNED).Short, 1);
        shadowLineRenderer.Lay(arc, length, scale, isFlat: true);
        rim.Lay(arc, length, scale, isFlat: false);
        edge.Lay(arc, length, scale, isFlat: false);
        filledLineRenderer.Lay(arc, length, scale, isFlat: false);
        filledLineRenderer.Line.Values.Tiling = 1 / (CHEVRON * scale);
    }

    /// <summary>Moves the pattern along the arrow.</summary>
    public void Run(float offset) => filledLineRenderer.Line.Values.Offset += new Vector2(offset, 0);

    /// <summary>Scales: zoomed out, zoomed in, and the smallest additional scale of a short arrow.</summary>
    private readonly record struct Sizes(float Afar, float Near, float Short);
}
