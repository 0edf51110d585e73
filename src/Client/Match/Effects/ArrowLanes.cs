using System.Numerics;
using System.Runtime.InteropServices;

namespace EmberAndOath.Client;

/// <summary>To which side an arrow curves, and where its tag is.</summary>
/// <param name="IsFlipped">See <see cref="ArrowRoom"/>.</param>
/// <param name="Along">The place of the tag, as a share of the arrow's path.</param>
/// <param name="Aside">How far the tag is beside the path: 1 is just far enough not to cover it.</param>
internal readonly record struct ArrowLane(bool IsFlipped, float Along, float Aside);

/// <summary>
/// Keeps the arrows of a map apart. Each new one curves to the side where it has more room, and its tag gets a place where it covers
/// no chip, tag or other arrow, if there is one. Existing arrows don't change.
/// </summary>
internal sealed class ArrowLanes(MapViewController map)
{
    // In units of the interface: the radius of the tag for planned troops, of a figure, and half the width of an arrow and of its head.
    private const float PLANNED = 34, FIGURE = 28, SHAFT = 16, HEAD = 32;

    // In units of the interface. More room than ENOUGH around a tag, or than MUCH around an arrow, doesn't count.
    private const float ENOUGH = 6, MUCH = 70, BETTER = 14;

    // From the middle of a chip, in units of the interface.
    private static readonly Vector3 PLANNED_PLACE = new(58, 49, 0), FIGURE_PLACE = new(0, 76, 0);

    // The places that are tried for a tag, best ones first.
    private static readonly (float Along, float Aside)[] PLACES =
    [
        (0.42f, 0), (0.32f, 0), (0.52f, 0), (0.5f, 1), (0.5f, -1), (0.35f, 1), (0.35f, -1), (0.65f, 1), (0.65f, -1), (0.2f, 1), (0.2f, -1),
        (0.05f, 1), (0.05f, -1), (0.8f, 1), (0.8f, -1), (0.7f, 1.3f), (0.7f, -1.3f), (0.95f, 1.3f), (0.95f, -1.3f),
        (0.5f, 1.6f), (0.5f, -1.6f), (0.7f, 1.6f), (0.7f, -1.6f), (0.9f, 1.6f), (0.9f, -1.6f),
        (0.2f, 1.6f), (0.2f, -1.6f), (0.3f, 2), (0.3f, -2), (0.5f, 2.3f), (0.5f, -2.3f),
    ];

    private readonly List<Arrow> arrows = [];
    private readonly List<(Vector3 Place, float Radius)> obstacles = [];
    private readonly Vector3[] way = new Vector3[ArrowPath.RESOLUTION];

    public void Add(Arrow arrow)
    {
        if (!arrows.Contains(arrow))
            arrows.Add(arrow);
    }

    public void Remove(Arrow arrow) => arrows.Remove(arrow);

    /// <summary>The radius of the chip at a place; 0 if there is none.</summary>
    public float FindReach(Vector3 place)
    {
        foreach (NationViewController? territory in map.nationViewControllers)
        {
            if (territory?.Nation is not null && territory.GetTroopPosition() == place)
                return territory.TerritoryView.ChipReach;
        }

        return 0;
    }

    /// <inheritdoc cref="SeaRoutes.FindWayRound"/>
    public (Vector2 Out, Vector2 Back)? FindWayRound(Vector3 from, Vector3 to) =>
        SeaRoutes.FindWayRound(map.MapData, from.AsVector2(), to.AsVector2());

    /// <param name="unit">Length of one unit of the interface in units of the map.</param>
    public ArrowLane FindFor(Arrow arrow, float unit)
    {
        FindObstacles(arrow, unit);
        bool isFlipped = Rate(arrow, unit, isFlipped: true) > Rate(arrow, unit, isFlipped: false) + BETTER * unit;
        arrow.LayFlat(way, unit, isFlipped);
        AddPlannedTroops(unit);
        return FindTagPlace(arrow, unit) with { IsFlipped = isFlipped };
    }

    public static Vector3 PlaceTag(ReadOnlySpan<Vector3> way, ArrowLane lane, float beside) =>
        way[(int)(lane.Along * (way.Length - 1))] + ArrowPath.SideOf(way[^1] - way[0]) * lane.Aside * beside;

    private void FindObstacles(Arrow arrow, float unit)
    {
        obstacles.Clear();
        foreach (NationViewController? territory in map.nationViewControllers)
        {
            if (territory?.Nation is null)
                continue;

            Vector3 place = territory.GetTroopPosition();
            obstacles.Add((place, territory.TerritoryView.ChipReach));
            if (territory.TerritoryView.HasFigure)
                obstacles.Add((place + FIGURE_PLACE * unit, FIGURE * unit));
        }

        foreach (Arrow other in arrows)
        {
            if (other == arrow)
                break;
            if (other.GoesSameWayAs(arrow))
                continue;

            obstacles.Add((other.TagPlace with { Z = 0 }, other.TagRadius * unit));
            for (int i = 1; i < other.Way.Length; i += 2)
                obstacles.Add((other.Way[i] with { Z = 0 }, SHAFT * unit));
        }
    }

    // These are obstacles for the arrow's tag only, so they are added after the arrow has chosen its side.
    private void AddPlannedTroops(float unit)
    {
        foreach (NationViewController? territory in map.nationViewControllers)
        {
            if (territory?.Nation is not null && territory.TerritoryView.PlannedTroops != 0)
                obstacles.Add((territory.GetTroopPosition() + PLANNED_PLACE * unit, PLANNED * unit));
        }
    }

    // A higher value is better. It grows with the room around the middle part of the path, and falls with the length.
    private float Rate(Arrow arrow, float unit, bool isFlipped)
    {
        arrow.LayFlat(way, unit, isFlipped);
        float room = MUCH * unit, length = 0;
        for (int i = 1; i < way.Length; i++)
        {
            length += Vector3.Distance(way[i - 1], way[i]);
            if (i >= way.Length / 4 && i <= way.Length * 3 / 4)
                room = MathF.Min(room, RoomAt(way[i]));
        }

        return room - length / 2;
    }

    private ArrowLane FindTagPlace(Arrow arrow, float unit)
    {
        float length = Vector3.Distance(way[0], way[^1]), radius = arrow.TagRadius * unit, widest = float.MinValue;
        ArrowLane best = default;
        foreach ((float along, float aside) in PLACES)
        {
            if (aside == 0 && length < 6 * radius)   // the tag would leave nothing visible but the head
                continue;

            var lane = new ArrowLane(false, along, aside);
            Vector3 place = PlaceTag(way, lane, radius + SHAFT * unit);
            float room = MathF.Min(RoomAt(place) - radius, ENOUGH * unit);
            for (int i = 0; aside != 0 && i < way.Length; i++)
                room = MathF.Min(room, Vector3.Distance(place, way[i]) - GetWidthAt((float)i / way.Length) * unit - radius);
            if (room <= widest)
                continue;

            widest = room;
            best = lane;
        }

        return best;
    }

    // Half the width of an arrow that is hardly longer than its head.
    private static float GetWidthAt(float share) => share < 0.4f ? SHAFT / 2 : HEAD * (1 - share) / 0.6f;

    private float RoomAt(Vector3 place)
    {
        float room = float.MaxValue;
        foreach ((Vector3 middle, float radius) in CollectionsMarshal.AsSpan(obstacles))
            room = MathF.Min(room, Vector3.Distance(place, middle) - radius);
        return room;
    }
}
