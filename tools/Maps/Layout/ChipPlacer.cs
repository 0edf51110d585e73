/*
 * Tries a grid of spots in each territory, gives each a quality that ignores the other
 * territories, and starts with the best. Then the territories take turns to choose again, with
 * overlap counted against a spot, until a whole round passes without a move. The spots are
 * computed once, in parallel; the turns run one by one, because each depends on where the others
 * stand now.
 */
using NetTopologySuite.Algorithm.Locate;
using NetTopologySuite.Geometries;
using NetTopologySuite.Operation.Distance;

namespace EmberAndOath.Maps;

/// <summary>Finds the place in each territory where its troops stand: well inside, near the middle,
/// and clear of everybody else's troops and names.</summary>
public sealed class ChipPlacer(Lettering lettering)
{
    private const int MOST_ROUNDS = 60;
    private const double ROOM_ENOUGH = 34;
    private const double NEAR = 300, CLOSE = 10;

    private readonly record struct Spot(Footprint Footprint, double Quality);

    /// <param name="wishes">Places that some territories' troops must stay close to.</param>
    public Dictionary<int, Footprint> Place(IReadOnlyDictionary<int, Polygon> shapes, Func<int, string> nameOf,
        IReadOnlyDictionary<int, Point> wishes)
    {
        Dictionary<int, Spot[]> spots = shapes.AsParallel().ToDictionary(shape => shape.Key,
            shape => Spots(shape.Value, lettering.Lines(nameOf(shape.Key)))
            .Where(spot => !wishes.TryGetValue(shape.Key, out Point wish) || spot.Footprint.At.DistanceTo(wish) < CLOSE)
            .ToArray());
        // MaxBy throws on an empty array of structs, so each territory needs at least one spot,
        // and a wish needs one less than 10 units away.
        Dictionary<int, Footprint> chosen = spots.ToDictionary(s => s.Key, s => s.Value.MaxBy(spot => spot.Quality).Footprint);

        // Starting moved at 1 lets the first round run. The cap ends the search even if some chips
        // still move.
        for (int round = 0, moved = 1; round < MOST_ROUNDS && moved > 0; round++)
        {
            moved = 0;
            // The fixed order keeps the result independent of how the parallel step filled the
            // dictionary.
            foreach (int territory in chosen.Keys.Order())
            {
                Footprint[] others = [.. chosen.Where(other => other.Key != territory).Select(other => other.Value)];
                // An overlap of 3 costs 15, so a spot of quality 40 loses to a clear one of 26.
                Footprint best = spots[territory].MaxBy(spot => spot.Quality - 5 * Crowding(spot.Footprint, others)).Footprint;
                if (best.At != chosen[territory].At)
                {
                    chosen[territory] = best;
                    moved++;
                }
            }
        }
        return chosen;
    }

    private static double Crowding(Footprint footprint, Footprint[] others) =>
        others.Where(other => other.At.DistanceTo(footprint.At) < NEAR).Sum(footprint.Overlap);

    private IEnumerable<Spot> Spots(Polygon shape, string[] name)
    {
        Envelope extent = shape.EnvelopeInternal;
        Coordinate middle = shape.Centroid.Coordinate;
        var inside = new IndexedPointInAreaLocator(shape);
        var border = new IndexedFacetDistance(shape.ExteriorRing);
        double nameWidth = lettering.Width(name);
        // Aims at about 45 by 45 points whatever the size: a box of 180 by 180 gets steps of 4.
        // Boxes of 90 by 90 or less use the minimum of 2.
        double step = Math.Max(2, Math.Sqrt(extent.Width * extent.Height) / 45);

        for (double y = extent.MinY; y < extent.MaxY; y += step)
            for (double x = extent.MinX; x < extent.MaxX; x += step)
            {
                var here = new Coordinate(x, y);
                if (inside.Locate(here) != Location.Interior)
                    continue;
                Footprint footprint = new((Math.Round(x, 1), Math.Round(y, 1)), name, nameWidth);
                double room = Math.Min(border.Distance(shape.Factory.CreatePoint(here)), ROOM_ENOUGH);
                int lettersInside = footprint.NameCorners.Count(corner => inside.Locate(new Coordinate(corner.X, corner.Y)) == Location.Interior);
                // Full room and four name corners inside, 100 units from the middle, give 34 + 20
                // - 6 = 48. One corner outside costs as much as about 83 units of distance.
                yield return new(footprint, room + 5 * lettersInside - 0.06 * middle.Distance(here));
            }
    }
}
