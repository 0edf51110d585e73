/*
 * Shifts a point by smooth noise that depends only on its position, the strength and the length,
 * with no state kept between calls.
 */
namespace EmberAndOath.Maps;

/// <summary>Bends straight dividing lines until they look like borders. The same place always bends the same way,
/// so two strokes along one line still meet.</summary>
public sealed class Bends(double strength, double length)
{
    public Point Bend(Point point)
    {
        double x = 0, y = 0, strong = strength, wave = length;
        // Each octave halves both strength and wave, so a strength of 4 shifts each axis by at
        // most 4 + 2 + 1 = 7.
        for (int octave = 0; octave < 3; octave++, strong /= 2, wave /= 2)
        {
            x += strong * Noise(point.X / wave, point.Y / wave, octave);
            // Adding 9 keeps the seeds apart from those of x, so the two shifts differ.
            y += strong * Noise(point.X / wave, point.Y / wave, octave + 9);
        }
        return point + new Point(x, y);
    }

    private static double Noise(double x, double y, int seed)
    {
        // Floor, unlike a bare cast, puts -0.5 in column -1, which keeps u between 0 and 1.
        int column = (int)Math.Floor(x), row = (int)Math.Floor(y);
        double u = Ease(x - column), v = Ease(y - row);
        return double.Lerp(
            double.Lerp(Chance(column, row, seed), Chance(column + 1, row, seed), u),
            double.Lerp(Chance(column, row + 1, seed), Chance(column + 1, row + 1, seed), u), v);
    }

    private static double Ease(double t) => t * t * (3 - 2 * t);

    private static double Chance(int x, int y, int seed)
    {
        uint n = unchecked((uint)(x * 374761393 + y * 668265263 + seed * 1442695041));
        n = unchecked((n ^ (n >> 13)) * 1274126177);
        return ((n ^ (n >> 16)) & 0xffff) / 32768.0 - 1;
    }
}
