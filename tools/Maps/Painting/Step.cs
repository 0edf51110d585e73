namespace EmberAndOath.Maps;

/// <summary>One step of a recipe's painting. Later steps cover earlier ones, so a dividing line is written only once.</summary>
public abstract class Step
{
    public const string SEA = "";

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

    /// <summary>Everything inside the area, water too.</summary>
    public static Step Fill(string territory, params Point[] corners) => new FillStep(territory).Within(corners);

    /// <summary>Shares out the land already painted: each cell goes to the nearest of these places.</summary>
    public static Step Share(params (string Territory, double X, double Y)[] places) => new ShareStep(places);

    private sealed class LandStep(string territory, string[] countries) : Step
    {
        public override void Paint(Brush brush)
        {
            byte id = brush.IdOf(territory);
            bool[]? inside = Area == null ? null : brush.Area(Area);
            brush.Countries(countries, cell =>
            {
                if (inside == null || inside[cell])
                    brush.Board.Cells[cell] = id;
            });
        }
    }

    private sealed class LineStep(string territory, double width, Point[] points) : Step
    {
        public override void Paint(Brush brush)
        {
            byte id = brush.IdOf(territory);
            brush.Stroke(points, width, cell => brush.Board.Cells[cell] = id);
        }
    }

    private sealed class FillStep(string territory) : Step
    {
        public override void Paint(Brush brush)
        {
            byte id = brush.IdOf(territory);
            bool[] inside = brush.Area(Area!);
            for (int cell = 0; cell < inside.Length; cell++)
                if (inside[cell])
                    brush.Board.Cells[cell] = id;
        }
    }

    private sealed class ShareStep((string Territory, double X, double Y)[] places) : Step
    {
        public override void Paint(Brush brush)
        {
            Board board = brush.Board;
            bool[]? inside = Area == null ? null : brush.Area(Area);
            var sites = places.Select(place => (Id: brush.IdOf(place.Territory), At: brush.Place((place.X, place.Y)))).ToArray();
            Parallel.For(0, board.Cells.Length, cell =>
            {
                if (board.Cells[cell] == Board.WATER || inside?[cell] == false)
                    return;
                Point here = brush.Bend(cell % board.Width, cell / board.Width);
                board.Cells[cell] = sites.MinBy(site => site.At.DistanceTo(here)).Id;
            });
        }
    }
}
