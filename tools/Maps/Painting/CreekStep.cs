/*
 * Lays overlapping dots of water from mouth to spring, one per map unit, each shifted by the same
 * noise so that they join into one winding line.
 */
namespace EmberAndOath.Maps;

/// <summary>Water that winds inland from its mouth, and becomes narrower until it ends.</summary>
internal sealed class CreekStep(double width, Point mouth, Point spring) : Step
{
    private const double AT_THE_SPRING = 0.3;

    public override void Paint(Brush brush)
    {
        var winding = new Bends(width * 0.5, 55);
        double length = mouth.DistanceTo(spring);
        for (double along = 0; along <= length; along++)
        {
            // Shrinks from half the width to 0.3 of that: width 4 starts at 2 and ends at 0.6.
            double radius = width / 2 * double.Lerp(1, AT_THE_SPRING, along / length);
            brush.Dot(brush.Place(winding.Bend(Point.Between(mouth, spring, along / length))), radius * brush.Board.CellsPerUnit,
                cell => brush.Board.Cells[cell] = Board.WATER);
        }
    }
}
