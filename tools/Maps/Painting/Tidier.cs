/*
 * Cleans the board in place. Connected pieces that are too small are given to the neighbour they
 * touch most, and then diagonal contacts are removed cell by cell. ClearEdge is a separate pass
 * that turns a frame of cells into water. Sizes are given in map units and converted with the
 * board's CellsPerUnit.
 */
namespace EmberAndOath.Maps;

/// <summary>Removes what can't be drawn or played: tiny islands and lakes, and cells that touch only at a corner.</summary>
public static class Tidier
{
    public static void Tidy(Board board, double smallestIsland, double smallestLake)
    {
        // Twice: the first round may leave new crumbs behind.
        DropCrumbs(board, smallestIsland, smallestLake);
        DropCrumbs(board, smallestIsland, smallestLake);
        // Comes last, because handing over crumbs can create new contacts at corners.
        PartCorners(board);
    }

    /// <summary>Keeps the land off the edge of the sheet, where a coast could not be drawn.</summary>
    public static void ClearEdge(Board board, double width)
    {
        // Fractions are cut off: a width of 2.5 at 3 cells per unit clears 7 cells on each side.
        int edge = (int)(width * board.CellsPerUnit);
        for (int cell = 0; cell < board.Cells.Length; cell++)
        {
            int x = cell % board.Width, y = cell / board.Width;
            if (x < edge || y < edge || x >= board.Width - edge || y >= board.Height - edge)
                board.Cells[cell] = Board.WATER;
        }
    }

    /// <summary>
    /// Each piece is judged once per round. A piece that grows by inheriting a crumb after its own
    /// turn is measured again only in the next round.
    /// </summary>
    private static void DropCrumbs(Board board, double smallestIsland, double smallestLake)
    {
        var seen = new bool[board.Cells.Length];
        for (int start = 0; start < seen.Length; start++)
        {
            if (seen[start])
                continue;
            byte owner = board.Cells[start];
            (List<int> cells, Dictionary<byte, int> around) = Piece(board, start, seen);
            double area = cells.Count / (board.CellsPerUnit * board.CellsPerUnit);
            // Water that covers more than a quarter of the board is never dropped, even if it
            // touches just one territory.
            bool isOpenSea = cells.Count > board.Cells.Length / 4;

            // An outline has no holes, so a lake inside a single territory can't stay.
            bool drop = owner != Board.WATER
                ? area < smallestIsland
                : !isOpenSea && (area < smallestLake || around.Count == 1);
            // A piece that fills the whole board has no neighbour to inherit it, so it stays.
            if (drop && around.Count > 0)
            {
                byte heir = around.MaxBy(neighbour => neighbour.Value).Key;
                foreach (int cell in cells)
                    board.Cells[cell] = heir;
            }
        }
    }

    /// <summary>
    /// A flood fill in which the list of cells is also the queue: it grows while the loop walks it.
    /// Around counts contacts, not cells, so a foreign cell touched from two sides counts twice.
    /// </summary>
    private static (List<int> Cells, Dictionary<byte, int> Around) Piece(Board board, int start, bool[] seen)
    {
        byte owner = board.Cells[start];
        List<int> cells = [start];
        Dictionary<byte, int> around = [];
        seen[start] = true;
        for (int i = 0; i < cells.Count; i++)
            foreach (int cell in board.Beside(cells[i]))
                if (board.Cells[cell] != owner)
                    around[board.Cells[cell]] = around.GetValueOrDefault(board.Cells[cell]) + 1;
                else if (!seen[cell])
                {
                    seen[cell] = true;
                    cells.Add(cell);
                }
        return (cells, around);
    }

    /// <summary>
    /// Looks at every block of two by two cells, a b above c d. With 1 2 above 3 1, the two 1s
    /// touch only at the corner, so d becomes 2. With 1 2 above 2 3, c becomes 3. Each change can
    /// upset a block already passed, so the scan repeats until nothing changes.
    /// </summary>
    private static void PartCorners(Board board)
    {
        bool changed = true;
        while (changed)
        {
            changed = false;
            for (int y = 1; y < board.Height; y++)
                for (int x = 1; x < board.Width; x++)
                {
                    int cell = y * board.Width + x;
                    byte a = board[x - 1, y - 1], b = board[x, y - 1], c = board[x - 1, y], d = board[x, y];
                    if (a == d && b != a && c != a)
                    {
                        board.Cells[cell] = b;
                        changed = true;
                    }
                    else if (b == c && a != b && d != b)
                    {
                        board.Cells[cell - 1] = d;
                        changed = true;
                    }
                }
        }
    }
}
