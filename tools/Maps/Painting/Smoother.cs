/*
 * Smooths the board by blurring yes-or-no masks and letting the strongest value win. One blur of
 * all land decides where the coast runs, and one blur for each territory decides who owns a cell.
 * To save work, a territory is blurred only in a window around its extent. The cells are
 * overwritten at the very end, because all the blurs must read the unsmoothed board.
 */
namespace EmberAndOath.Maps;

/// <summary>Rounds coasts and borders, which are too detailed in an atlas.</summary>
public static class Smoother
{
    /// <param name="radius">In map units; what is narrower disappears.</param>
    /// <param name="landBias">Above 1, land wins where it would draw with the sea.</param>
    public static void Smooth(Board board, double radius, double landBias)
    {
        // Three box blurs are nearly as good as a Gaussian one.
        int reach = Math.Max(1, (int)Math.Round(radius * board.CellsPerUnit / 1.7));

        // Land and sea are decided first, and then each territory by itself. Together, every border would leave a notch in the coast.
        Window whole = new(0, 0, board.Width, board.Height);
        float[] land = Blur(board, whole, reach, id => id != Board.WATER);
        var strongest = new float[board.Cells.Length];
        var owners = new byte[board.Cells.Length];

        foreach ((byte id, Window extent) in Extents(board))
        {
            // Three blurs carry a value at most 3 * reach cells outwards, so beyond this window
            // the territory's presence is zero.
            Window window = extent.Grow(3 * reach + 2, whole);
            float[] presence = Blur(board, window, reach, other => other == id);
            Parallel.For(0, window.Height, row =>
            {
                int cell = (window.Y + row) * board.Width + window.X;
                // Territories take turns because they share strongest and owners; only the rows of
                // one run in parallel. In a tie the territory that came first keeps the cell.
                for (int x = 0; x < window.Width; x++, cell++)
                    if (presence[row * window.Width + x] > strongest[cell])
                    {
                        strongest[cell] = presence[row * window.Width + x];
                        owners[cell] = id;
                    }
            });
        }

        // With a bias of 1.25, a cell becomes land once more than 0.4 of its blurred surroundings
        // is land.
        for (int cell = 0; cell < owners.Length; cell++)
            board.Cells[cell] = land[cell] * landBias > 0.5 ? owners[cell] : Board.WATER;
    }

    private readonly record struct Window(int X, int Y, int Width, int Height)
    {
        /// <summary>
        /// Expects a limit that starts at 0, since its width and height serve as the right and
        /// bottom ends. X 2 and width 10 grown by 5 give x 0 and width 17.
        /// </summary>
        public Window Grow(int by, Window limit)
        {
            int x = Math.Max(limit.X, X - by), y = Math.Max(limit.Y, Y - by);
            return new(x, y, Math.Min(limit.Width, X + Width + by) - x, Math.Min(limit.Height, Y + Height + by) - y);
        }
    }

    /// <summary>
    /// Rows are read from the top, so the first hit fixes Top and the latest one is Bottom.
    /// </summary>
    private static Dictionary<byte, Window> Extents(Board board)
    {
        Dictionary<byte, (int Left, int Top, int Right, int Bottom)> extents = [];
        for (int y = 0, cell = 0; y < board.Height; y++)
            for (int x = 0; x < board.Width; x++, cell++)
                if (board.Cells[cell] is not Board.WATER and byte id)
                    extents[id] = extents.TryGetValue(id, out var e)
                        ? (Math.Min(e.Left, x), e.Top, Math.Max(e.Right, x), y)
                        : (x, y, x, y);
        return extents.ToDictionary(e => e.Key, e => new Window(
            e.Value.Left, e.Value.Top, e.Value.Right - e.Value.Left + 1, e.Value.Bottom - e.Value.Top + 1));
    }

    private static float[] Blur(Board board, Window window, int reach, Func<byte, bool> counts)
    {
        int width = window.Width, height = window.Height;
        var now = new float[width * height];
        var next = new float[width * height];
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
                now[y * width + x] = counts(board.Cells[(window.Y + y) * board.Width + window.X + x]) ? 1 : 0;
        });

        // Columns go in strips, because walking down a single one misses the cache at every step.
        const int STRIP = 256;
        // Rows go from now to next and columns back again, so each pass ends with its result in
        // now.
        for (int pass = 0; pass < 3; pass++)
        {
            Parallel.For(0, height, y => BlurRow(now.AsSpan(y * width, width), next.AsSpan(y * width, width), reach));
            Parallel.For(0, (width + STRIP - 1) / STRIP, strip =>
                BlurColumns(next, now, width, height, strip * STRIP, Math.Min(width, (strip + 1) * STRIP), reach));
        }
        return now;
    }

    /// <summary>
    /// Keeps a running sum, so the cost doesn't grow with reach. The loop starts at -reach to fill
    /// the sum before the first output. The divisor stays the same at the ends, so cells outside
    /// count as 0: with reach 1, the values 3, 3, 0 become 2, 2, 1.
    /// </summary>
    private static void BlurRow(ReadOnlySpan<float> from, Span<float> to, int reach)
    {
        float sum = 0;
        for (int x = -reach; x < from.Length; x++)
        {
            if (x + reach < from.Length) sum += from[x + reach];
            if (x - reach > 0) sum -= from[x - reach - 1];
            if (x >= 0) to[x] = sum / (2 * reach + 1);
        }
    }

    /// <summary>
    /// The same running sum as in BlurRow, but with one sum per column, so that memory is read row
    /// by row. Strips write separate columns and can run in parallel.
    /// </summary>
    private static void BlurColumns(float[] from, float[] to, int width, int height, int left, int right, int reach)
    {
        var sums = new float[right - left];
        for (int y = -reach; y < height; y++)
            for (int x = left; x < right; x++)
            {
                ref float sum = ref sums[x - left];
                if (y + reach < height) sum += from[(y + reach) * width + x];
                if (y - reach > 0) sum -= from[(y - reach - 1) * width + x];
                if (y >= 0) to[y * width + x] = sum / (2 * reach + 1);
            }
    }
}
