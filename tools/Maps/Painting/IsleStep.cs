/*
 * Paints one large blob and two small ones near it, all with the territory's id; the name's
 * letters decide both the outlines and the directions in which the small ones lie.
 */
namespace EmberAndOath.Maps;

internal sealed class IsleStep(string territory, double size, Point at) : Step(territory)
{
    public override void Paint(Brush brush)
    {
        // The sum of the letters turns the island, so that islands look different, but are the same in every run.
        double turn = Territory.Sum(letter => letter) % 63 / 10.0;
        Point centre = brush.Place(at);
        double radius = size / 2 * brush.Board.CellsPerUnit;
        Blob(brush, centre, radius, turn);
        Blob(brush, centre + Towards(turn + 0.9) * (radius * 1.75), radius * 0.42, turn + 2);
        Blob(brush, centre + Towards(turn + 2.2) * (radius * 1.6), radius * 0.34, turn + 4);
    }

    private void Blob(Brush brush, Point centre, double radius, double turn)
    {
        byte id = brush.IdOf(Territory);
        brush.Dot(centre, radius * 1.5, cell =>
        {
            Point arm = new Point(cell % brush.Board.Width, cell / brush.Board.Width) - centre;
            double angle = Math.Atan2(arm.Y, arm.X) + turn;
            // The three sine terms add at most 0.37, so the coast stays within 1.37 radii of the
            // centre, and the 1.5 radii given to Dot leave room for every bulge.
            if (arm.Length < radius * (1 + 0.2 * Math.Sin(2 * angle) + 0.12 * Math.Sin(3 * angle + turn) + 0.05 * Math.Sin(7 * angle)))
                brush.Board.Cells[cell] = id;
        });
    }

    private static Point Towards(double angle) => new(Math.Cos(angle), Math.Sin(angle));
}
