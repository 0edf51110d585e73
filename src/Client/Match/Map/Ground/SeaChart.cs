/*
 * Samples the open water once, in the constructor, as a grid of places off the land and away from
 * borders, and answers requests for room from that list. FindRoom records each place it returns,
 * and these repel later answers, so the order of calls matters. The constructor makes the first
 * call, for the compass rose, and Draw paints it there without changing any state.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Finds free places on the open water of a map, and draws a compass rose with its lines at one of them.</summary>
internal sealed class SeaChart
{
    private const float STEP = 25, ROSE = 78, BETWEEN = 0.35f;
    private const int COURSES = 32;

    private readonly BorderField field;
    private readonly SKRect sea;
    private readonly IReadOnlyList<Vector2[]> routes;
    private readonly List<Vector2> free = [], taken = [];
    private readonly Vector2? rose;

    public SeaChart(BorderField field, IReadOnlyList<Vector2[]> outlines, SKRect land, IReadOnlyList<Vector2[]> routes)
    {
        this.field = field;
        this.routes = routes;
        sea = land;
        (SKRect Bounds, Vector2[] Outline)[] parts = [.. outlines.Select(outline => (GeometryUtils.GetBounds(outline), outline))];
        for (float y = land.Top; y < land.Bottom; y += STEP)
        {
            for (float x = land.Left; x < land.Right; x += STEP)
            {
                var place = new Vector2(x, y);
                // The distance to a border doesn't tell water from land, hence the test against
                // the outlines. The bounds come first because they are cheaper to check.
                if (field.DistanceAt(x, y) > STEP && !parts.Any(part => part.Bounds.Contains(x, y) && Contains(part.Outline, place)))
                    free.Add(place);
            }
        }

        // Asks for 78 * 1.1 = 85.8 units, a margin beyond the longest rays. Without such a place
        // the rose stays null and Draw does nothing.
        rose = FindRoom(ROSE * 1.1f);
    }

    /// <summary>
    /// Finds the place with the most room, away from those that earlier calls have returned. Null if there is no free circle of this radius.
    /// </summary>
    public Vector2? FindRoom(float radius)
    {
        Vector2? best = null;
        float most = 0;
        foreach (Vector2 place in free)
        {
            float room = RoomAt(place);
            if (room < radius || routes.Any(route => SeaRoutes.DistanceTo(place, route) < radius))
                continue;

            // Nearness to earlier answers lowers the score: a place with 120 units of water, 200
            // from the rose, counts as 200 * 0.35 = 70 and loses to one with 90 that is 400 away.
            foreach (Vector2 other in taken)
                room = MathF.Min(room, Vector2.Distance(place, other) * BETWEEN);
            if (room > most && !taken.Exists(other => Vector2.Distance(place, other) < radius * 2.5f))
            {
                best = place;
                most = room;
            }
        }

        if (best is { } found)
            taken.Add(found);
        return best;
    }

    /// <summary>Draws into the red channel.</summary>
    /// <param name="unit">Length of one unit of the interface in units of the map.</param>
    public void Draw(SKCanvas canvas, float unit)
    {
        if (rose is not { } middle)
            return;

        // Plus adds up the strengths where lines cross. The stroke follows the unit of the
        // interface, while all positions are in units of the map.
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 2.4f * unit, BlendMode = SKBlendMode.Plus };
        for (int i = 0; i < COURSES; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / COURSES);
            line.Color = Red(i % 4 == 0 ? 0.17f : 0.09f);
            canvas.DrawLine(middle.X + cos * ROSE * 0.5f, middle.Y + sin * ROSE * 0.5f, middle.X + cos * 4000, middle.Y + sin * 4000, line);
        }

        DrawRose(canvas, middle, unit);
    }

    private static void DrawRose(SKCanvas canvas, Vector2 middle, float unit)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 16; i++)
        {
            // Four rays of 78 units, four of 56.16 halfway between them, and eight of 35.1 in the
            // remaining gaps.
            float length = ROSE * (i % 4 == 0 ? 1 : i % 2 == 0 ? 0.72f : 0.45f), width = ROSE * 0.1f;
            canvas.Save();
            canvas.Translate(middle.X, middle.Y);
            canvas.RotateDegrees(i * 22.5f);
            for (int side = -1; side <= 1; side += 2)
            {
                using var ray = new SKPathBuilder();
                ray.MoveTo(0, 0);
                ray.LineTo(side * width, width * 1.6f);
                ray.LineTo(0, length);
                ray.Close();
                using SKPath path = ray.Detach();
                paint.Color = Red(side > 0 ? 0.36f : 0.14f);
                canvas.DrawPath(path, paint);
            }

            canvas.Restore();
        }

        using var ring = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 3 * unit, Color = Red(0.3f) };
        canvas.DrawCircle(middle.X, middle.Y, ROSE * 0.56f, ring);
    }

    private static SKColor Red(float strength) => new((byte)(strength * 255), 0, 0);

    /// <summary>
    /// Radius of the largest circle that reaches neither a border nor the edge of the land's
    /// rectangle; a place on that edge gets 0.
    /// </summary>
    private float RoomAt(Vector2 place) => MathF.Min(field.DistanceAt(place.X, place.Y),
        MathF.Min(MathF.Min(place.X - sea.Left, sea.Right - place.X), MathF.Min(place.Y - sea.Top, sea.Bottom - place.Y)));

    /// <summary>
    /// Counts the edges to the right of the point; an odd number means inside. In a square from 0
    /// to 10, (5, 5) meets one edge and (-5, 5) two. Level edges are skipped before the division,
    /// which would otherwise be by zero.
    /// </summary>
    private static bool Contains(Vector2[] outline, Vector2 point)
    {
        bool isInside = false;
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 one = outline[i], other = outline[i == 0 ? ^1 : i - 1];
            if (one.Y > point.Y != other.Y > point.Y && point.X < (other.X - one.X) * (point.Y - one.Y) / (other.Y - one.Y) + one.X)
                isInside = !isInside;
        }

        return isInside;
    }
}
