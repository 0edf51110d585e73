/*
 * Checks that Triangulation.OfOutline cuts a bent outline into triangles that fill it without
 * overlaps or spilling into its notch, for both directions of its points.
 */
using System.Numerics;

namespace EmberAndOath.Engine.Tests;

public class TriangulationTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bent_outline_is_covered_once_whichever_way_it_runs(bool isReversed)
    {
        // A square of 30 x 30 with a notch of 10 x 20 cut into it: 900 - 200 = 700.
        Vector2[] horseshoe = [new(0, 0), new(30, 0), new(30, 30), new(20, 30), new(20, 10), new(10, 10), new(10, 30), new(0, 30)];
        if (isReversed)
            Array.Reverse(horseshoe);

        ushort[] triangles = Triangulation.OfOutline(horseshoe);

        // Eight corners give six triangles and so 18 indices. The count alone would allow
        // triangles across the notch; as areas are summed without their sign, those would push the
        // sum above 700.
        Assert.Equal((horseshoe.Length - 2) * 3, triangles.Length);
        Assert.Equal(700, triangles.Chunk(3).Sum(corner => Area(horseshoe[corner[0]], horseshoe[corner[1]], horseshoe[corner[2]])), 0.01);

        static float Area(Vector2 a, Vector2 b, Vector2 c) => MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
    }
}
