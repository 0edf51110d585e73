namespace EmberAndOath.Maps;

/// <summary>Turns places of the earth into cells of the board. Every step of a recipe paints with it.</summary>
public sealed class Brush(Recipe recipe, Board board, Func<Atlas> atlas)
{
    private readonly Sheet sheet = new(recipe);
    private readonly Bends bends = new(recipe.Bend, recipe.BendLength);

    public Board Board => board;
    public Atlas Atlas => atlas();
    public byte IdOf(string territory) => territory == Step.SEA ? Board.WATER : (byte)recipe.IdOf(territory);

    /// <summary>Where a place lies, in cells.</summary>
    public Point Place(Point place) => sheet.Place(place) * board.CellsPerUnit;

    /// <summary>Where a cell seems to lie when the dividing lines around it are bent.</summary>
    public Point Bend(int x, int y) => bends.Bend(new Point(x, y) * (1 / board.CellsPerUnit)) * board.CellsPerUnit;

    /// <summary>The cells inside a drawn area, whose edges are bent.</summary>
    public bool[] Area(Point[] corners)
    {
        var inside = new bool[board.Cells.Length];
        Fill([Ring(corners, bent: true)], cell => inside[cell] = true);
        return inside;
    }

    /// <summary>The cells of countries, whose outlines stay as they are.</summary>
    public void Countries(IEnumerable<string> names, Action<int> paint)
    {
        foreach (string name in names)
            Fill([.. Atlas[name].Select(ring => Ring(ring, bent: false))], paint);
    }

    /// <summary>The cells along a line; width in map units.</summary>
    public void Stroke(Point[] line, double width, Action<int> paint)
    {
        double radius = width * board.CellsPerUnit / 2;
        for (int i = 0; i < line.Length; i++)
        {
            Point from = Place(line[Math.Max(i - 1, 0)]), to = Place(line[i]);
            int dots = Math.Max(1, (int)(from.DistanceTo(to) / Math.Max(1, radius / 4)));
            for (int dot = 0; dot <= dots; dot++)
                Dot(Place(Point.Between(line[Math.Max(i - 1, 0)], line[i], dot / (double)dots)), radius, paint);
        }
    }

    public void Dot(Point centre, double radius, Action<int> paint)
    {
        for (int y = Math.Max(0, (int)(centre.Y - radius)); y <= Math.Min(board.Height - 1, centre.Y + radius); y++)
            for (int x = Math.Max(0, (int)(centre.X - radius)); x <= Math.Min(board.Width - 1, centre.X + radius); x++)
                if (centre.DistanceTo((x, y)) <= radius)
                    paint(y * board.Width + x);
    }

    // Long edges get points in between, because the sheet bends them.
    private List<Point> Ring(Point[] corners, bool bent)
    {
        double longest = recipe.Projection == Projection.PLAN ? 5 : 0.5;
        List<Point> ring = [];
        for (int i = 0; i < corners.Length; i++)
        {
            Point from = corners[i], to = corners[(i + 1) % corners.Length];
            int parts = Math.Max(1, (int)Math.Ceiling(from.DistanceTo(to) / longest));
            for (int part = 0; part < parts; part++)
            {
                Point point = sheet.Place(Point.Between(from, to, part / (double)parts));
                ring.Add((bent ? bends.Bend(point) : point) * board.CellsPerUnit);
            }
        }
        return ring;
    }

    // Row by row: between the first and second crossing is inside, between the third and fourth again, and so on.
    private void Fill(List<List<Point>> rings, Action<int> paint)
    {
        var crossings = new List<double>?[board.Height];
        foreach (List<Point> ring in rings)
            for (int i = 0; i < ring.Count; i++)
            {
                Point upper = ring[i], lower = ring[(i + 1) % ring.Count];
                if (upper.Y > lower.Y)
                    (upper, lower) = (lower, upper);
                int first = Math.Max(0, (int)Math.Ceiling(upper.Y - 0.5)), last = Math.Min(board.Height, (int)Math.Ceiling(lower.Y - 0.5));
                for (int y = first; y < last; y++)
                    (crossings[y] ??= []).Add(upper.X + (y + 0.5 - upper.Y) * (lower.X - upper.X) / (lower.Y - upper.Y));
            }

        for (int y = 0; y < board.Height; y++)
        {
            if (crossings[y] is not { } row)
                continue;
            row.Sort();
            for (int i = 0; i + 1 < row.Count; i += 2)
                for (int x = Math.Max(0, (int)Math.Ceiling(row[i] - 0.5)); x < Math.Min(board.Width, Math.Ceiling(row[i + 1] - 0.5)); x++)
                    paint(y * board.Width + x);
        }
    }
}
