/*
 * Builds the whole map in its constructor: the recipe's steps are painted on a board of cells, the
 * lines between the cells are traced into arcs, and the rest is derived from those arcs. Outlines,
 * polygons and neighbours share the same arcs and so agree with each other, which is why a warp is
 * applied before them. Crossings come last, since Crossing.Draw reads the arcs, outlines, shapes
 * and chips of this half-built object.
 */
using NetTopologySuite.Geometries;

namespace EmberAndOath.Maps;

/// <summary>A finished map, drawn from a recipe. Y grows downwards, as in pictures.</summary>
public sealed class DrawnMap
{
    private static readonly GeometryFactory GEOMETRY = new();

    public DrawnMap(Recipe recipe, Sources sources)
    {
        Recipe = recipe;
        Arcs = Trace(recipe, sources);
        if (recipe.Warp is { } bend)
            Arcs = Warp.Apply(Arcs, bend, recipe);
        // Ids are cast to byte because a board cell holds its territory in one byte, with 0 kept
        // for water.
        Outlines = recipe.Territories.Select(recipe.IdOf).ToDictionary(id => id, id => Maps.Outlines.Of((byte)id, Arcs));
        foreach (string territory in recipe.Territories)
            if (Outlines[recipe.IdOf(territory)].Count == 0)
                throw new InvalidOperationException($"Nothing is left of {territory}.");

        Shapes = Outlines.ToDictionary(outline => outline.Key, outline => outline.Value.Select(ToPolygon).ToArray());
        Neighbours = new Neighbours(recipe, Arcs);
        var sheet = new Sheet(recipe);
        Chips = new ChipPlacer(sources.Lettering).Place(
            Shapes.ToDictionary(shape => shape.Key, shape => shape.Value[0]), id => Lettering.Title(NameOf(id)),
            recipe.TroopsAt.ToDictionary(place => recipe.IdOf(place.Key), place => sheet.Place(place.Value)));
        Crossings = [.. recipe.Routes.Except(Neighbours.Needless).Select(route => (route, Crossing.Draw(this, sheet, route)))];
    }

    public Recipe Recipe { get; }
    public List<Arc> Arcs { get; }
    public Dictionary<int, List<List<Point>>> Outlines { get; }
    public Dictionary<int, Polygon[]> Shapes { get; }
    public Neighbours Neighbours { get; }
    public Dictionary<int, Footprint> Chips { get; }
    public List<(Route Route, List<List<Point>> Lines)> Crossings { get; }

    public string NameOf(int territory) => Recipe.Territories.First(name => Recipe.IdOf(name) == territory);

    public Continent ContinentOf(int territory) => Recipe.Continents.First(continent => continent.Territories.Contains(NameOf(territory)));

    private static List<Arc> Trace(Recipe recipe, Sources sources)
    {
        var board = new Board((int)(recipe.Width * recipe.CellsPerUnit), (int)(recipe.Height * recipe.CellsPerUnit), recipe.CellsPerUnit);
        var brush = new Brush(recipe, board, () => sources.Atlas(recipe));
        PaintAll(recipe.Paint);

        if (!recipe.Blocks)
        {
            // Retouch steps are painted after the main smoothing, so they meet only the second
            // pass, at 0.4 of the strength.
            Smoother.Smooth(board, recipe.Smoothing, recipe.LandBias);
            PaintAll(recipe.Retouch);
            Smoother.Smooth(board, recipe.Smoothing * 0.4, 1);
        }
        Tidier.ClearEdge(board, 2);
        Tidier.Tidy(board, recipe.SmallestIsland, recipe.SmallestLake);

        List<Arc> arcs = Lines(board, recipe);
        // When Lengthen returns true the arcs are out of date, so the board is tidied and traced
        // again. The loop ends at the first false or after six rounds; borders that are still too
        // short end up in Neighbours.Doubtful.
        for (int round = 0; round < 6 && !recipe.Blocks && Contacts.Lengthen(board, arcs, recipe.ShortestBorder); round++)
        {
            Tidier.Tidy(board, recipe.SmallestIsland, recipe.SmallestLake);
            arcs = Lines(board, recipe);
        }
        return arcs;

        // A map may use the steps of a larger one. Those for territories that it doesn't have are left out.
        void PaintAll(Step[] steps)
        {
            foreach (Step step in steps.Where(step => step.Territory == Step.SEA || recipe.Territories.Contains(step.Territory)))
                step.Paint(brush);
        }
    }

    private static List<Arc> Lines(Board board, Recipe recipe)
    {
        if (recipe.Blocks)
            return [.. Tracer.Trace(board).Select(arc => Pen.Thin(arc, 0.01))];
        // Smooth gets the square of this: 2 cells per unit and a softness of 1.5 give 6, and so
        // 36.
        double softness = 2 * recipe.CellsPerUnit * recipe.LineSoftness;
        return [.. Tracer.Trace(board).Select(arc => Pen.Thin(Pen.Smooth(arc, (int)(softness * softness)), 0.3))];
    }

    /// <summary>
    /// Rings are stored open, but a polygon's last coordinate must equal its first: four corners
    /// become five coordinates.
    /// </summary>
    private static Polygon ToPolygon(List<Point> ring) =>
        GEOMETRY.CreatePolygon([.. ring.Append(ring[0]).Select(point => new Coordinate(point.X, point.Y))]);
}
