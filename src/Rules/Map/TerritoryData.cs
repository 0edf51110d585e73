using System.Numerics;

namespace EmberAndOath.Rules;

/// <summary>A territory of a map: its name, its neighbours and its shape.</summary>
public sealed class TerritoryData
{
    public int id;
    public string? name;

    /// <summary>The name of a <see cref="LocKey"/>; when there is one, players read its text instead of the name.</summary>
    public string? nameLocKey;
    public List<int> connectionIds = [];

    /// <summary>Where the troops stand, in map units.</summary>
    public Vector2 troopsPosition;

    /// <summary>One outline for each separate part, such as an island.</summary>
    public List<Spline> splines = [];
}

/// <summary>A closed outline: the last corner joins the first.</summary>
public sealed class Spline
{
    public List<Vector2> points = [];

    public void Offset(Vector2 offset)
    {
        for (int i = 0; i < points.Count; i++)
            points[i] += offset;
    }
}
