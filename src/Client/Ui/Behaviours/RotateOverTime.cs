using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Rotates its object steadily about its own axes, in degrees per second of game time.</summary>
public sealed class RotateOverTime : Component
{
    public float RotationX, RotationY, RotationZ;

    protected override void Update() => Transform.Turn(new Vector3(RotationX, RotationY, RotationZ) * GameTime.Delta);
}
