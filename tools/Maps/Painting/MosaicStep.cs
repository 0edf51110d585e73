/*
 * Writes letters straight into the board's cells, without projection or bending, so a row must not
 * be longer than the board is wide or it runs into the next.
 */
namespace EmberAndOath.Maps;

internal sealed class MosaicStep(string letters) : Step
{
    public override void Paint(Brush brush)
    {
        string[] rows = letters.Split('\n');
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[y].Length; x++)
                brush.Board.Cells[y * brush.Board.Width + x] = Owner(rows[y][x]);
    }

    private static byte Owner(char letter) => letter switch
    {
        >= 'a' and <= 'z' => (byte)(letter - 'a' + 1),
        >= 'A' and <= 'Z' => (byte)(letter - 'A' + 27),
        _ => Board.WATER,
    };
}
