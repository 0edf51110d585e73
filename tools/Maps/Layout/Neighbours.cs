namespace EmberAndOath.Maps;

/// <summary>Who can reach whom: over a border that is long enough to be seen, or over the sea.</summary>
public sealed class Neighbours
{
    private readonly Dictionary<int, SortedSet<int>> reachable;

    public Neighbours(Recipe recipe, IEnumerable<Arc> arcs)
    {
        reachable = recipe.Territories.ToDictionary(recipe.IdOf, _ => new SortedSet<int>());
        var borders = arcs.Where(arc => !arc.IsCoast)
            .GroupBy(arc => (Math.Min(arc.Left, arc.Right), Math.Max(arc.Left, arc.Right)));
        foreach (var border in borders)
        {
            (int a, int b) = border.Key;
            double length = border.Sum(arc => arc.Length);
            if (length >= recipe.ShortestBorder)
                Join(a, b);
            else
                Doubtful.Add((a, b, length));
        }
        foreach (Route route in recipe.Routes)
            if (!Join(recipe.IdOf(route.From), recipe.IdOf(route.To)))
                Needless.Add(route);
    }

    /// <summary>Borders so short that players can't see whether the two touch. The recipe should move a line there.</summary>
    public List<(int A, int B, double Length)> Doubtful { get; } = [];

    /// <summary>Sea routes between territories that touch anyway.</summary>
    public List<Route> Needless { get; } = [];

    public IReadOnlyCollection<int> Of(int territory) => reachable[territory];

    public bool AreAllConnected()
    {
        HashSet<int> reached = [];
        Stack<int> next = new([reachable.Keys.First()]);
        while (next.TryPop(out int territory))
            if (reached.Add(territory))
                foreach (int neighbour in Of(territory))
                    next.Push(neighbour);
        return reached.Count == reachable.Count;
    }

    private bool Join(int a, int b) => reachable[a].Add(b) & reachable[b].Add(a);
}
