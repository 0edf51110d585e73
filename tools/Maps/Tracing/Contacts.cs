/*
 * Finds pairs of territories whose common border is too short and stretches the board's cells
 * around it. Lengthen measures the arcs and picks the place, and Pull moves the cells there, using
 * Middle to learn which way the border runs. The board is changed in place, so arcs traced before
 * no longer fit it and have to be traced again.
 */
namespace EmberAndOath.Maps;

/// <summary>Four territories that nearly meet in one point leave players guessing who touches whom.
/// Here the land around such a point is pulled apart until the contact is long enough to be seen.</summary>
public static class Contacts
{
    private const double REACH = 46;
    private const double PULL = 0.25;

    /// <returns>Whether anything had to be changed.</returns>
    public static bool Lengthen(Board board, IEnumerable<Arc> arcs, double shortest)
    {
        // Two territories can touch in several arcs, so their lengths are added up before the
        // comparison, whichever side each lies on.
        var borders = arcs.Where(arc => !arc.IsCoast)
            .GroupBy(arc => (Math.Min(arc.Left, arc.Right), Math.Max(arc.Left, arc.Right)))
            .Where(border => border.Sum(arc => arc.Length) < shortest)
            .ToList();
        foreach (var border in borders)
        {
            List<Point> line = border.MaxBy(arc => arc.Length)!.Points;
            Pull(board, Point.Between(line[0], line[^1], 0.5) * board.CellsPerUnit, border.Key.Item1, border.Key.Item2);
        }
        return borders.Count > 0;
    }

    private static void Pull(Board board, Point middle, byte one, byte other)
    {
        double reach = REACH * board.CellsPerUnit;
        Point across = Middle(board, other, middle, reach) - Middle(board, one, middle, reach);
        // Middles less than a cell apart aren't scaled up, which also avoids dividing by zero.
        across *= 1 / Math.Max(1, across.Length);
        Point along = new(-across.Y, across.X);

        // Cells are read from this copy, or those already moved would be moved again.
        var before = (byte[])board.Cells.Clone();
        foreach ((int x, int y) in Around(board, middle, reach))
        {
            Point arm = new Point(x, y) - middle;
            double share = arm.Length / reach, near = 1 - share * share * (3 - 2 * share);
            // Near the middle a cell 8 along the border shifts by 6 and copies the one at 2, so
            // contact grows about fourfold. The effect fades to nothing at the rim, which leaves
            // no seam.
            double shift = (arm.X * along.X + arm.Y * along.Y) * near * (1 - PULL);
            Point from = new Point(x, y) - along * shift;
            board.Cells[y * board.Width + x] = before[(int)Math.Round(from.Y) * board.Width + (int)Math.Round(from.X)];
        }
    }

    private static Point Middle(Board board, byte territory, Point around, double reach)
    {
        Point sum = default;
        int count = 0;
        foreach ((int x, int y) in Around(board, around, reach))
            if (board[x, y] == territory)
                (sum, count) = (sum + (x, y), count + 1);
        return sum * (1.0 / Math.Max(1, count));
    }

    private static IEnumerable<(int X, int Y)> Around(Board board, Point middle, double reach)
    {
        for (int y = Math.Max(0, (int)(middle.Y - reach)); y < Math.Min(board.Height, middle.Y + reach); y++)
            for (int x = Math.Max(0, (int)(middle.X - reach)); x < Math.Min(board.Width, middle.X + reach); x++)
                if (middle.DistanceTo((x, y)) < reach)
                    yield return (x, y);
    }
}
