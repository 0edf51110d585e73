using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>An arrow drawn as one line of changing width. With a margin it is larger on all sides, for an edge or a shadow.</summary>
internal sealed class ArrowShape
{
    /// <summary>In units of the interface, before a short arrow is made smaller.</summary>
    public const float WIDTH = 50, HEAD_LENGTH = 104;

    private const int SHAFT = 20, POINTS = SHAFT + 2;
    private const float TAIL = 0.45f, HEAD = 2.6f, TIP_MARGIN = 1.9f, BARB_MARGIN = 3.6f;

    private readonly Vector3[] points = new Vector3[POINTS];
    private float margin;

    public ArrowShape(int order, float margin)
    {
        Line = new LineRenderer(new Material(Looks.PLAIN)) { SortingOrder = order, enabled = false };
        Margin = margin;
    }

    /// <summary>In units of the interface.</summary>
    public float Margin
    {
        set
        {
            margin = value;
            float tail = TAIL + 2 * margin / WIDTH, neck = 1 + 2 * margin / WIDTH;
            float end = (SHAFT - 1f) / (POINTS - 1), slope = (neck - tail) / end;
            Line.WidthCurve = new Curve(new CurveKey(0, tail, 0, slope), new CurveKey(end, neck, slope),
                new CurveKey((float)SHAFT / (POINTS - 1), HEAD + BARB_MARGIN * margin / WIDTH), new CurveKey(1, 0));
        }
    }

    public LineRenderer Line { get; }

    /// <param name="arc">The path of the arrow.</param>
    /// <param name="length">The length of the arc.</param>
    /// <param name="scale">Length of one unit of the interface in units of the map, times the scale of the arrow.</param>
    /// <param name="isFlat">For the shadow, which lies on the ground even where the arc rises.</param>
    public void Lay(ReadOnlySpan<Vector3> arc, float length, float scale, bool isFlat)
    {
        float edge = margin * scale, neck = length - MathF.Min(HEAD_LENGTH * scale, length * 0.6f) - edge;
        for (int i = 0; i < SHAFT; i++)
            points[i] = PointAt(arc, length, float.Lerp(-edge, neck, i / (SHAFT - 1f)));
        // The head begins where the shaft ends: two points at nearly one place, one narrow and one wide.
        points[^2] = PointAt(arc, length, neck + 0.01f * scale);
        points[^1] = PointAt(arc, length, length + TIP_MARGIN * edge);
        for (int i = 0; isFlat && i < POINTS; i++)
            points[i].Z = 0;
        Line.Width = WIDTH * scale;
        Line.SetPoints(points);
    }

    // For distances beyond its ends, the arc is continued in a straight line.
    private static Vector3 PointAt(ReadOnlySpan<Vector3> arc, float length, float distance)
    {
        float step = length / (arc.Length - 1);
        if (step <= 0)
            return arc[0];

        int from = Math.Clamp((int)(distance / step), 0, arc.Length - 2);
        return arc[from] + (arc[from + 1] - arc[from]) * (distance / step - from);
    }
}
