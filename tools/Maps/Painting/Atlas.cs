using Newtonsoft.Json.Linq;

namespace EmberAndOath.Maps;

/// <summary>The outlines of the countries, as rings of longitude and latitude.</summary>
public sealed class Atlas
{
    private readonly Dictionary<string, List<Point[]>> countries = [];
    private readonly Point[][] arcs;
    private readonly double west;

    /// <param name="west">The longitude at which the map begins; everything is unrolled eastwards from there.</param>
    public Atlas(string file, double west)
    {
        this.west = west;
        JObject topology = JObject.Parse(File.ReadAllText(file));
        Point scale = ReadPoint(topology["transform"]!["scale"]!), origin = ReadPoint(topology["transform"]!["translate"]!);
        arcs = [.. topology["arcs"]!.Select(arc => ReadArc(arc, scale, origin))];

        foreach (JToken country in topology["objects"]!["countries"]!["geometries"]!)
        {
            IEnumerable<JToken> polygons = (string?)country["type"] == "Polygon" ? [country["arcs"]!] : country["arcs"] ?? new JArray();
            countries[(string)country["properties"]!["name"]!] = [.. polygons.SelectMany(rings => rings).Select(ReadRing)];
        }
    }

    public List<Point[]> this[string country] => countries.TryGetValue(country, out List<Point[]>? rings)
        ? rings
        : throw new KeyNotFoundException($"The atlas has no country \"{country}\".");

    private static Point ReadPoint(JToken pair) => new((double)pair[0]!, (double)pair[1]!);

    // Each step of an arc is stored as its difference to the one before.
    private static Point[] ReadArc(JToken arc, Point scale, Point origin)
    {
        Point at = default;
        return [.. arc.Select(step =>
        {
            at += ReadPoint(step);
            return new Point(at.X * scale.X, at.Y * scale.Y) + origin;
        })];
    }

    private Point[] ReadRing(JToken references)
    {
        List<Point> ring = [];
        foreach (int reference in references.Select(token => (int)token))
        {
            IEnumerable<Point> arc = reference >= 0 ? arcs[reference] : arcs[~reference].Reverse();
            ring.AddRange(ring.Count > 0 ? arc.Skip(1) : arc);
        }

        // A ring that crosses the 180th meridian would otherwise become a band round the world.
        for (int i = 1; i < ring.Count; i++)
            ring[i] = ring[i] with { X = ring[i].X - 360 * Math.Round((ring[i].X - ring[i - 1].X) / 360) };

        double turns = Math.Floor((ring.Average(point => point.X) - west) / 360);
        return [.. ring.Select(point => point with { X = point.X - 360 * turns })];
    }
}
