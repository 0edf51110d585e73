namespace EmberAndOath.Maps;

/// <summary>One step of a recipe's painting. Later steps cover earlier ones, so a dividing line is written only once.</summary>
public abstract class Step(string territory = Step.SEA)
{
    public const string SEA = "";

    public string Territory => territory;
    protected Point[]? Area { get; private set; }

    public abstract void Paint(Brush brush);

    /// <summary>Paints only inside this area.</summary>
    public Step Within(params Point[] corners)
    {
        Area = corners;
        return this;
    }

    public Step Within(Box box) => Within((box.West, box.South), (box.East, box.South), (box.East, box.North), (box.West, box.North));

    /// <summary>Countries, or the part of them inside an area.</summary>
    public static Step Land(string territory, params string[] countries) => new LandStep(territory, countries);

    /// <summary>A line of land or, with <see cref="SEA"/>, of water. One point alone is an island.</summary>
    public static Step Line(string territory, double width, params Point[] points) => new LineStep(territory, width, points);

    public static Step Strait(double width, params Point[] points) => Line(SEA, width, points);

    /// <summary>An island that no atlas shows at this size, with two small ones beside it. Each name has its own shape.</summary>
    public static Step Isle(string territory, double size, Point at) => new IsleStep(territory, size, at);

    /// <summary>Everything inside the area, water too.</summary>
    public static Step Fill(string territory, params Point[] corners) => new FillStep(territory).Within(corners);

    /// <summary>Shares out the land already painted: each cell goes to the nearest of these places.</summary>
    /// <param name="evening">How often the places move to the middle of their share, which makes all shares alike.</param>
    public static Step Share(int evening, params (string Territory, double X, double Y)[] places) => new ShareStep(evening, places);

    /// <summary>Places in rows like bricks: each string is a row of names, from the upper left corner to the lower right one.</summary>
    public static (string, double, double)[] Rows(Point from, Point to, params string[] rows) =>
    [
        .. rows.SelectMany((row, y) => row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select((name, x) => (name,
            double.Lerp(from.X, to.X, (x + (y % 2 == 0 ? 0.35 : 0.65)) / row.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length),
            double.Lerp(from.Y, to.Y, (y + 0.5) / rows.Length)))),
    ];

    /// <summary>A river along the border between the territories of these continents and everybody else's that are named.</summary>
    public static Step River(double width, string[] oneBank, string[] otherBank) => new RiverStep(width, oneBank, otherBank);

    /// <summary>Bays up to this deep, about so far apart, in all coasts painted so far.</summary>
    public static Step Fray(double depth, double length) => new FrayStep(depth, length);

    public static Step Creek(double width, Point mouth, Point spring) => new CreekStep(width, mouth, spring);

    /// <summary>A picture of letters, one for each cell: "a" is the first territory, "A" the 27th, a dot is water.</summary>
    public static Step Mosaic(string letters) => new MosaicStep(letters);

    private sealed class LandStep(string territory, string[] countries) : Step(territory)
    {
        public override void Paint(Brush brush)
        {
            byte id = brush.IdOf(Territory);
            bool[]? inside = Area == null ? null : brush.Area(Area);
            brush.Countries(countries, cell =>
            {
                if (inside == null || inside[cell])
                    brush.Board.Cells[cell] = id;
            });
        }
    }

    private sealed class LineStep(string territory, double width, Point[] points) : Step(territory)
    {
        public override void Paint(Brush brush)
        {
            byte id = brush.IdOf(Territory);
            brush.Stroke(points, width, cell => brush.Board.Cells[cell] = id);
        }
    }

    private sealed class FillStep(string territory) : Step(territory)
    {
        public override void Paint(Brush brush)
        {
            byte id = brush.IdOf(Territory);
            bool[] inside = brush.Area(Area!);
            for (int cell = 0; cell < inside.Length; cell++)
                if (inside[cell])
                    brush.Board.Cells[cell] = id;
        }
    }
}
