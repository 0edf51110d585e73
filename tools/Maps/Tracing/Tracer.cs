/*
 * Turns a board of cells into arcs along the edges where two different values meet. Trace lists
 * the corners that touch such an edge and starts from junctions first, then from whatever is left.
 * StartAt tries the four ways out of a corner, and Follow walks on until it meets a junction or
 * its own start. The walked set is shared by all these walks, so each edge ends up in one arc
 * only.
 */
namespace EmberAndOath.Maps;

/// <summary>Follows the lines between the cells of different territories, from junction to junction.</summary>
public sealed class Tracer
{
    // Right, down, left, up.
    private static readonly (int X, int Y)[] WAYS = [(1, 0), (0, 1), (-1, 0), (0, -1)];

    private readonly Board board;
    /// <summary>
    /// Walking left from (5, 3) is stored as (4, 3, 0), just like walking right from (4, 3).
    /// </summary>
    private readonly HashSet<(int X, int Y, int Way)> walked = [];
    private readonly List<Arc> arcs = [];

    private Tracer(Board board) => this.board = board;

    public static List<Arc> Trace(Board board)
    {
        var tracer = new Tracer(board);
        List<(int X, int Y)> corners = [.. tracer.Corners()];
        // Starting elsewhere first would cut a border in two at an ordinary corner.
        foreach ((int x, int y) in corners.Where(corner => tracer.IsJunction(corner.X, corner.Y)))
            tracer.StartAt(x, y);

        // What is left has no junction: the borders of islands.
        foreach ((int x, int y) in corners)
            tracer.StartAt(x, y);
        return tracer.arcs;
    }

    private IEnumerable<(int X, int Y)> Corners()
    {
        // There is one more corner than cells in each direction, so Sides also asks the board for
        // cells just outside it.
        for (int y = 0; y <= board.Height; y++)
            for (int x = 0; x <= board.Width; x++)
                if (IsLine(x, y, 0) || IsLine(x, y, 1) || IsLine(x, y, 2) || IsLine(x, y, 3))
                    yield return (x, y);
    }

    private void StartAt(int x, int y)
    {
        for (int way = 0; way < WAYS.Length; way++)
            if (IsLine(x, y, way) && !walked.Contains(Edge(x, y, way)))
                Follow(x, y, way);
    }

    private void Follow(int startX, int startY, int way)
    {
        (byte left, byte right) = Sides(startX, startY, way);
        List<Point> points = [At(startX, startY)];
        (int x, int y) = (startX, startY);
        while (true)
        {
            walked.Add(Edge(x, y, way));
            (x, y) = (x + WAYS[way].X, y + WAYS[way].Y);
            bool isBack = (x, y) == (startX, startY);
            // A closed arc doesn't repeat its first point, but a loop that returns to a junction
            // does and counts as open.
            if (isBack && !IsJunction(x, y))
                break;
            points.Add(At(x, y));
            if (IsJunction(x, y))
                break;
            way = Onward(x, y, way);
        }
        arcs.Add(new Arc(left, right, points, Closed: !IsJunction(x, y)));
    }

    private int Onward(int x, int y, int way)
    {
        int back = (way + 2) % 4;
        for (int next = 0; next < WAYS.Length; next++)
            if (next != back && IsLine(x, y, next))
                return next;
        throw new InvalidOperationException("A border ends in the middle of nowhere.");
    }

    private Point At(int x, int y) => new Point(x, y) * (1 / board.CellsPerUnit);

    private bool IsJunction(int x, int y)
    {
        int lines = 0;
        for (int way = 0; way < WAYS.Length; way++)
            if (IsLine(x, y, way))
                lines++;
        // Around a corner the value changes never, twice, three or four times, so any corner on a
        // border that isn't a junction has exactly one way onward.
        return lines > 2;
    }

    private bool IsLine(int x, int y, int way)
    {
        (byte left, byte right) = Sides(x, y, way);
        return left != right;
    }

    /// <summary>
    /// Corner (x, y) is the upper left one of cell (x, y); walking right from it has the cell above
    /// on the left and the cell itself on the right.
    /// </summary>
    private (byte Left, byte Right) Sides(int x, int y, int way) => way switch
    {
        0 => (board[x, y - 1], board[x, y]),
        1 => (board[x, y], board[x - 1, y]),
        2 => (board[x - 1, y], board[x - 1, y - 1]),
        _ => (board[x - 1, y - 1], board[x, y - 1]),
    };

    // The same line has one name, whichever way it is walked.
    private static (int X, int Y, int Way) Edge(int x, int y, int way) =>
        way < 2 ? (x, y, way) : (x + WAYS[way].X, y + WAYS[way].Y, way - 2);
}
