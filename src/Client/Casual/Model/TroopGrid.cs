using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Finds the troops that touch without comparing each with all. Its cells are as wide as a troop, so only those in the same
/// cell and the eight around it can. It wraps around like a tile, and so covers a map of any size.
/// </summary>
internal sealed class TroopGrid
{
    private const int SIDE = 128, NOBODY = -1;

    // The troops of a cell as a chain of their indices.
    private readonly int[] firstInCell = new int[SIDE * SIDE];
    private readonly List<int> nextInCell = [];

    /// <summary>Lets every two living troops whose circles overlap touch each other.</summary>
    public void Collide(List<CasualTroop> troops, float radius)
    {
        float reach = 2 * radius;
        Array.Fill(firstInCell, NOBODY);
        nextInCell.Clear();
        foreach (CasualTroop troop in troops)
        {
            int x = (int)MathF.Floor(troop.Position.X / reach), y = (int)MathF.Floor(troop.Position.Y / reach);
            for (int around = 0; around < 9; around++)
                TouchAllIn(CellAt(x + around % 3 - 1, y + around / 3 - 1), troop, troops, reach);

            ref int first = ref firstInCell[CellAt(x, y)];
            nextInCell.Add(first);
            first = nextInCell.Count - 1;
        }
    }

    private static int CellAt(int x, int y) => (y & (SIDE - 1)) * SIDE + (x & (SIDE - 1));

    private void TouchAllIn(int cell, CasualTroop troop, List<CasualTroop> troops, float reach)
    {
        for (int other = firstInCell[cell]; other != NOBODY && !troop.Dead; other = nextInCell[other])
        {
            if (Vector3.DistanceSquared(troop.Position, troops[other].Position) < reach * reach)
                troop.Touch(troops[other]);
        }
    }
}
