/*
 * Divides land that is already painted among named places by giving each cell to the nearest one.
 * The places are first moved towards the middle of their shares, as often as asked, and only then
 * are the cells written. Water and cells outside the area keep their value.
 */
namespace EmberAndOath.Maps;

internal sealed class ShareStep(int evening, (string Territory, double X, double Y)[] places) : Step
{
    // Every eighth row and column is enough to find the middle of a share.
    private const int SAMPLE = 8;

    public override void Paint(Brush brush)
    {
        Board board = brush.Board;
        bool[]? inside = Area == null ? null : brush.Area(Area);
        // Without an area the lookup gives null, which differs from false, so all land counts.
        bool IsShared(int cell) => board.Cells[cell] != Board.WATER && inside?[cell] != false;

        byte[] owners = [.. places.Select(place => brush.IdOf(place.Territory))];
        Point[] sites = [.. places.Select(place => brush.Place((place.X, place.Y)))];
        for (int round = 0; round < evening; round++)
            Even(board, sites, IsShared);

        // Rows can run in parallel because each writes only its own cells and the sites no longer
        // move. The bent position makes the borders wind.
        Parallel.For(0, board.Height, y =>
        {
            for (int x = 0; x < board.Width; x++)
                if (IsShared(y * board.Width + x))
                    board.Cells[y * board.Width + x] = owners[Nearest(sites, brush.Bend(x, y))];
        });
    }

    private static void Even(Board board, Point[] sites, Func<int, bool> isShared)
    {
        var sums = new Point[sites.Length];
        var counts = new int[sites.Length];
        for (int y = 0; y < board.Height; y += SAMPLE)
            for (int x = 0; x < board.Width; x += SAMPLE)
                if (isShared(y * board.Width + x))
                {
                    int site = Nearest(sites, (x, y));
                    sums[site] += (x, y);
                    counts[site]++;
                }
        // A site without samples stays where it is, which also avoids dividing by zero.
        for (int site = 0; site < sites.Length; site++)
            if (counts[site] > 0)
                sites[site] = sums[site] * (1.0 / counts[site]);
    }

    /// <summary>
    /// Squared distances order the sites just as true ones do; in a tie the earlier site wins.
    /// </summary>
    private static int Nearest(Point[] sites, Point here)
    {
        int nearest = 0;
        double shortest = double.MaxValue;
        for (int i = 0; i < sites.Length; i++)
        {
            Point way = sites[i] - here;
            double distance = way.X * way.X + way.Y * way.Y;
            if (distance < shortest)
                (nearest, shortest) = (i, distance);
        }
        return nearest;
    }
}
