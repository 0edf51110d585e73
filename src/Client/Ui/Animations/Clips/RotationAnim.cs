/*
 * Blends Euler angles axis by axis: Between adds a share of the shortened turn to the start, so
 * the final angle may differ from rotateTo by a full turn.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Rotates its target. Angles are in degrees, and each axis takes the shorter way.</summary>
public sealed class RotationAnim : ValueAnim<Vector3>
{
    public Transform? targetTransform;
    public Vector3 rotateFrom, rotateTo;

    protected override bool HasTarget => targetTransform != null;

    protected override Vector3 From => rotateFrom;

    protected override Vector3 To => rotateTo;

    protected override Vector3 Current
    {
        get => targetTransform!.LocalEuler;
        set => targetTransform!.LocalEuler = value;
    }

    protected override Vector3 Between(Vector3 start, Vector3 end, float share) =>
        start + share * new Vector3(ShorterWay(end.X - start.X), ShorterWay(end.Y - start.Y), ShorterWay(end.Z - start.Z));

    private static float ShorterWay(float turn)
    {
        // From 10 to 350 the turn of 340 becomes -20, so the axis passes 0 and ends at -10.
        float wrapped = Space.WrapDegrees(turn);
        return wrapped > 180 ? wrapped - 360 : wrapped;
    }
}
