namespace EmberAndOath.Maps;

/// <summary>The map while it is painted: one territory for each small cell, 0 for water. Rows run downwards.</summary>
public sealed class Board(int width, int height, double cellsPerUnit)
{
    public const byte WATER = 0;

    public readonly int Width = width;
    public readonly int Height = height;
    public readonly double CellsPerUnit = cellsPerUnit;
    public byte[] Cells = new byte[width * height];

    public byte this[int x, int y] => x < 0 || y < 0 || x >= Width || y >= Height ? WATER : Cells[y * Width + x];

    /// <summary>The indices of the up to four cells that share a side with this one.</summary>
    public IEnumerable<int> Beside(int cell)
    {
        int x = cell % Width;
        if (x > 0) yield return cell - 1;
        if (x < Width - 1) yield return cell + 1;
        if (cell >= Width) yield return cell - Width;
        if (cell < Cells.Length - Width) yield return cell + Width;
    }
}
