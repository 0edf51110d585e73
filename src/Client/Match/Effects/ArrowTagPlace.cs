using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Finds a place beside an arrow where its tag hides no chip.</summary>
internal static class ArrowTagPlace
{
    // In units of the interface: the tag from the arrow, and from the middle of a chip.
    private const float BESIDE = 32, FREE = 54;

    private static readonly (float Along, int Side)[] PLACES = [(0.5f, 1), (0.5f, -1), (0.35f, 1), (0.35f, -1), (0.65f, 1), (0.65f, -1)];

    /// <param name="unit">As long as a unit of the interface looks there.</param>
    /// <param name="height">Of the tag, in units of the interface.</param>
    /// <param name="eye">From where the map is seen: the arrow rises towards it.</param>
    public static Vector3 Find(ReadOnlySpan<Vector3> arc, float unit, float height, ReadOnlySpan<Vector3> chips, Vector3 eye)
    {
        Vector3 side = ArrowPath.SideOf(arc[^1] - arc[0]) * (BESIDE + height / 2) * unit, best = arc[arc.Length / 2] + side;
        float widest = 0;
        foreach ((float along, int sign) in PLACES)
        {
            Vector3 place = arc[(int)(along * (arc.Length - 1))] + side * sign;
            float room = (FREE + height / 2) * unit;
            foreach (Vector3 chip in chips)
                room = MathF.Min(room, Vector3.Distance(chip, eye + (place - eye) * (chip.Z - eye.Z) / (place.Z - eye.Z)));
            if (room > widest)
                (widest, best) = (room, place);
        }

        return best;
    }
}
