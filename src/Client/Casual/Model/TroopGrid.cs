using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Finds the troops that touch each other without comparing all pairs. A cell is as wide as a troop, so a troop can only touch those in
/// its own cell and the eight cells around. The cells repeat, so that the grid covers a map of any size.
/// </summary>
internal sealed class TroopGrid
{
    private const int SIDE = 128, NOBODY = -1;

    // A linked list of the troops in each cell: the index of its first troop, and for each troop the index of the next one.
    private readonly int[] firstInCell = new int[SIDE * SIDE];
    private readonly List<int> nextInCell = [];

    /// <summary>Calls <see cref="CasualTroop.Touch"/> for all pairs of living troops whose circles overlap.</summary>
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
