namespace EmberAndOath.Maps;

public enum Projection
{
    /// <summary>A town plan: places are given in map units.</summary>
    PLAN,
    GALL,
    MERCATOR,
}

public readonly record struct Box(double West, double South, double East, double North);

/// <summary>Enlarges what is crowded around a place (or, with a negative gain, shrinks what is too big).</summary>
public readonly record struct Swelling(Point At, double Gain, double Radius);

/// <summary>Narrows an ocean: the longitudes between these two take only this share of their room.</summary>
public readonly record struct Squeeze(double West, double East, double Share);

/// <summary>Says where on the map a place of the earth lies.</summary>
public sealed class Sheet
{
    private readonly Recipe recipe;
    private readonly List<Swelling> swellings = [];

    public Sheet(Recipe recipe)
    {
        this.recipe = recipe;

        // Each centre lies where the swellings before it have moved it to.
        foreach (Swelling swelling in recipe.Swellings)
            swellings.Add(swelling with { At = Place(swelling.At) });
    }

    public Point Place(Point place)
    {
        Point point = recipe.Projection == Projection.PLAN ? place : Project(place);
        foreach (Swelling swelling in swellings)
        {
            Point arm = point - swelling.At;
            double distance = arm.Length / swelling.Radius;
            point += arm * (swelling.Gain * Math.Exp(-distance * distance / 2));
        }
        return point;
    }

    private Point Project(Point place)
    {
        Box frame = recipe.Frame;
        double top = Northing(frame.North), bottom = Northing(frame.South);
        return new(
            (Easting(place.X) - Easting(frame.West)) / (Easting(frame.East) - Easting(frame.West)) * recipe.Width,
            (top - Northing(Math.Clamp(place.Y, -89, 89))) / (top - bottom) * recipe.Height);
    }

    private double Easting(double longitude) => longitude - recipe.Squeezes.Sum(squeeze =>
        (1 - squeeze.Share) * (Math.Clamp(longitude, squeeze.West, squeeze.East) - squeeze.West));

    private double Northing(double latitude) => recipe.Projection == Projection.GALL
        ? Math.Tan(latitude * Math.PI / 360)
        : Math.Log(Math.Tan(Math.PI / 4 + latitude * Math.PI / 360));
}
