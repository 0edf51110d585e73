using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Finds the outline of a continent, including its borders with other continents. Neighbours have the same points along their border,
/// so an edge that only one of the continent's territories has belongs to the outline.
/// </summary>
internal static class CoastLine
{
    public static List<Vector2[]> Find(IReadOnlyList<Vector2[]> outlines)
    {
        var edges = new HashSet<(Vector2 From, Vector2 To)>();
        foreach (Vector2[] outline in outlines)
        {
            for (int i = 0; i < outline.Length; i++)
            {
                (Vector2 From, Vector2 To) edge = (outline[i], outline[(i + 1) % outline.Length]);
                if (!edges.Remove((edge.To, edge.From)))
                    edges.Add(edge);
            }
        }

        return Join(edges);
    }

    private static List<Vector2[]> Join(HashSet<(Vector2 From, Vector2 To)> edges)
    {
        var next = new Dictionary<Vector2, Stack<Vector2>>();
        foreach ((Vector2 from, Vector2 to) in edges)
        {
            next.TryAdd(from, []);
            next[from].Push(to);
        }

        var joined = new List<Vector2[]>();
        foreach (Vector2 start in next.Keys)
        {
            while (next[start].Count > 0)
            {
                var line = new List<Vector2>();
                for (Vector2 at = start; next.TryGetValue(at, out Stack<Vector2>? ends) && ends.TryPop(out Vector2 end); at = end)
                    line.Add(at);
                if (line.Count > 2)
                    joined.Add([.. line]);
            }
        }

        return joined;
    }
}
