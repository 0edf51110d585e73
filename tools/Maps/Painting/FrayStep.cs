namespace EmberAndOath.Maps;

/// <summary>Cuts into every coast, deeply in some places and hardly in others, which makes bays and headlands.</summary>
internal sealed class FrayStep(double depth, double length) : Step
{
    // Bites overlap so much that every third row and column is enough.
    private const int SAMPLE = 3;

    public override void Paint(Brush brush)
    {
        Board board = brush.Board;
        List<Point> coast = [];
        for (int y = 0; y < board.Height; y += SAMPLE)
            for (int x = 0; x < board.Width; x += SAMPLE)
                if (IsLand(x, y) != IsLand(x - SAMPLE, y) || IsLand(x, y) != IsLand(x, y - SAMPLE))
                    coast.Add((x, y));

        var noise = new Bends(1, length * board.CellsPerUnit);
        foreach (Point point in coast)
        {
            double bite = Math.Clamp(0.4 + 0.6 * (noise.Bend(point) - point).X, 0, 1);
            brush.Dot(point, depth * board.CellsPerUnit * bite * bite, cell => board.Cells[cell] = Board.WATER);
        }

        bool IsLand(int x, int y) => board[x, y] != Board.WATER;
    }
}
