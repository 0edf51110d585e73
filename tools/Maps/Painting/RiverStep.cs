/*
 * Finds the cells where a territory of one bank touches one of the other, then paints a dot of
 * water on each; borders with territories in neither list are not followed.
 */
namespace EmberAndOath.Maps;

/// <summary>A river that follows borders, so that no territory is left with a piece on the far bank.</summary>
internal sealed class RiverStep(double width, string[] oneBank, string[] otherBank) : Step
{
    public override void Paint(Brush brush)
    {
        Board board = brush.Board;
        bool[] one = Ids(brush, oneBank), other = Ids(brush, otherBank);
        // Collected completely before the first dot, because fresh water would hide borders from
        // the rest of the search.
        List<Point> border = [];
        for (int y = 1; y < board.Height; y++)
            for (int x = 1; x < board.Width; x++)
                if (Parts(board[x, y], board[x - 1, y]) || Parts(board[x, y], board[x, y - 1]))
                    border.Add((x, y));
        foreach (Point point in border)
            brush.Dot(point, width * board.CellsPerUnit / 2, cell => board.Cells[cell] = Board.WATER);

        bool Parts(byte a, byte b) => one[a] && other[b] || one[b] && other[a];
    }

    /// <summary>
    /// A table over all 256 byte values lets Parts test a pair of cells by index alone.
    /// </summary>
    private static bool[] Ids(Brush brush, string[] bank)
    {
        var ids = new bool[256];
        foreach (string territory in bank)
            ids[brush.IdOf(territory)] = true;
        return ids;
    }
}
