/*
 * Draws the lines over a plate with a faint grid, while the axis numbers are child labels placed
 * outside the plate. SetInfo keeps the lines, derives the scale from them, then arranges the
 * labels and asks for a new drawing. A change of size arranges the labels again. PointOf turns a
 * round and a value into a position for lines, marks and labels alike, which keeps them in step
 * with each other.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A line for each player through the rounds. The numbers of both axes stand outside of its edges.</summary>
public sealed class LineGraph : Widget
{
    public const int MAX_SIDE_LABELS = 6, MAX_BOTTOM_LABELS = 12;

    private const float BITE = 20, LABEL_WIDTH = 200, LABEL_HEIGHT = 70, LABEL_GAP = 34, LEAST_GAP_OF_MARKS = 60;

    private static readonly SKColor GRID = Palette.Rgb(0xFFE2AA);
    private static readonly TextFormat NUMBER = TextStyle.Body(48, 700).In(Palette.TEXT_QUIET);

    private readonly Label[] sideLabels = BuildLabels(MAX_SIDE_LABELS, NUMBER.AtRight);
    private readonly Label[] bottomLabels = BuildLabels(MAX_BOTTOM_LABELS, NUMBER.Centred);
    private IReadOnlyList<GraphLineInfo> lines = [];
    /// <summary>
    /// Without lines the scale is 1 round by 6 values, so PointOf has no zero to divide by before
    /// the first SetInfo.
    /// </summary>
    private GraphScale scale = GraphScale.Of([]);

    public LineGraph()
    {
        Touchable = false;
        foreach (Label label in sideLabels.Concat(bottomLabels))
            AddChild(label);
    }

    /// <summary>Later lines are drawn over earlier ones.</summary>
    public void SetInfo(IReadOnlyList<GraphLineInfo> info)
    {
        lines = info;
        // Arrange and Draw both read the scale, so it has to be renewed before either of them.
        scale = GraphScale.Of(info);
        Arrange();
        Redraw();
    }

    protected override void OnResized() => Arrange();

    protected override void Draw(SKCanvas canvas)
    {
        Shape plate = Shapes.Plate(Width, Height, BITE);
        canvas.Fill(plate, SKColors.Black.Fade(0.36f));
        canvas.Outline(plate, Palette.BRASS.Base.Fade(0.55f), 3);
        // Only the inner lines, as the plate's edges stand for zero and the highest value. They
        // meet the side labels because GraphScale.Of makes MaxValue a multiple of MAX_SIDE_LABELS.
        for (int i = 1; i < MAX_SIDE_LABELS; i++)
            canvas.Fill(SKRect.Create(3, Height * i / MAX_SIDE_LABELS - 1.5f, Width - 6, 3), GRID.Fade(0.1f));
        foreach (int turn in scale.Turns.Where(turn => turn < scale.MaxTurn))
            canvas.Fill(SKRect.Create(PointOf(turn, 0).X - 1.5f, 3, 3, Height - 6), GRID.Fade(0.05f));
        foreach (GraphLineInfo line in lines)
            DrawLine(canvas, line);
    }

    private static Label[] BuildLabels(int count, TextFormat format) =>
        [.. Enumerable.Range(0, count).Select(_ => new Label { Format = format })];

    // A player who has lost can have fewer values than the others. Then his last value is repeated for one more round.
    private static List<int> Extend(List<int> values, int rounds) =>
        values.Count > 0 && values.Count < rounds ? [.. values, values[^1]] : values;

    private void DrawLine(SKCanvas canvas, GraphLineInfo line)
    {
        // If the longest line has 9 values and this one 5, it gets a sixth equal to the fifth and
        // ends there with a level stretch.
        SKPoint[] points = [.. Extend(line.values, lines.Max(other => other.values.Count)).Select((value, turn) => PointOf(turn, value))];
        if (points.Length == 0)
            return;

        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: false);
        using SKPath path = builder.Detach();
        using var paint = new SKPaint
        {
            IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round,
            Color = Palette.INK, StrokeWidth = line.isOwn ? 26 : 20,
        };
        // The same path is drawn twice, dark and then narrower in colour, which leaves a rim of 5
        // on both sides: (26 - 16) / 2 or (20 - 10) / 2.
        canvas.DrawPath(path, paint);
        paint.Color = line.color;
        paint.StrokeWidth = line.isOwn ? 16 : 10;
        canvas.DrawPath(path, paint);

        // Marks keep at least LEAST_GAP_OF_MARKS between them: with 40 rounds on a width of 1200,
        // 60 * 40 / 1200 makes it every second round. The first point has no mark unless it is the
        // only one, as a single value would otherwise show none.
        int step = (int)MathF.Ceiling(LEAST_GAP_OF_MARKS * scale.MaxTurn / Width);
        for (int turn = points.Length == 1 ? 0 : step; turn < points.Length; turn += step)
            line.mark.Draw(canvas, points[turn], line.isOwn ? 17 : 13, line.color);
    }

    /// <summary>
    /// Zero lies at the bottom edge, where y equals Height. The cast keeps the share of MaxValue
    /// from being cut to a whole number.
    /// </summary>
    private SKPoint PointOf(int turn, int value) => new(Width * turn / scale.MaxTurn, Height * (1 - (float)value / scale.MaxValue));

    private void Arrange()
    {
        for (int i = 0; i < sideLabels.Length; i++)
        {
            // A highest value of 20 gives a MaxValue of 24 and a step of 4, so the labels run from
            // 4 to 24. Zero gets none.
            int value = (i + 1) * scale.ValueStep;
            sideLabels[i].Text = Formats.Number(value);
            float top = PointOf(0, value).Y - LABEL_HEIGHT / 2;
            sideLabels[i].Place = Place.At(Spot.TOP_LEFT, -LABEL_GAP - LABEL_WIDTH, top, LABEL_WIDTH, LABEL_HEIGHT);
        }

        int[] turns = [.. scale.Turns];
        for (int i = 0; i < bottomLabels.Length; i++)
        {
            // A short match has fewer turns to label than there are labels, and the rest are
            // hidden until a longer one needs them.
            bottomLabels[i].Active = i < turns.Length;
            if (i >= turns.Length)
                continue;

            bottomLabels[i].Text = Formats.Number(turns[i]);
            bottomLabels[i].Place = Place.At(Spot.TOP_LEFT, PointOf(turns[i], 0).X - LABEL_WIDTH / 2, Height + 18, LABEL_WIDTH, LABEL_HEIGHT);
        }
    }
}
