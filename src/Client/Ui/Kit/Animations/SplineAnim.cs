using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A placeholder for animated splines: it takes its time and changes nothing.</summary>
public sealed class SplineAnim : ActionAnim
{
    public Curve curve = Curve.Straight;
    public Vector2[] fromPositions = [], toPositions = [], startPositions = [];
    public OutlineRenderer? targetShapeController;
}
