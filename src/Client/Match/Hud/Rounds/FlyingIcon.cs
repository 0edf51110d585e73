using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Lets its object fly somewhere, such as to a gauge, and switches it off on arrival.</summary>
public sealed class FlyingIcon : Component
{
    private bool initialized;
    private Vector3 startPos, startScale;
    private SceneObject? startParent;

    /// <summary>The speed of the flight, which begins slowly unless another curve is set.</summary>
    public Curve curve { get; init; } = Motion.SpeedingUp;

    public void Initialize()
    {
        initialized = true;
        startPos = Transform.LocalPosition;
        startScale = Transform.LocalScale;
        startParent = SceneObject.Parent;
    }

    /// <param name="pos">The target in the world.</param>
    public Routine Animate(Vector3 pos, Vector3 scale, float duration, Action? callback)
    {
        if (!initialized)
            Initialize();
        return StartRoutine(Fly(pos, scale, duration, callback));
    }

    /// <summary>Puts the object back to where it was when <see cref="Initialize"/> was last called.</summary>
    public void ResetToStart()
    {
        if (!initialized)
            return;

        SceneObject.SetParent(startParent);
        Transform.LocalPosition = startPos;
        Transform.LocalScale = startScale;
        SceneObject.Active = true;
    }

    private IEnumerator Fly(Vector3 pos, Vector3 scale, float duration, Action? callback)
    {
        Vector3 from = Transform.Position, fromScale = Transform.LocalScale;
        yield return Routines.Over(duration, share =>
        {
            share = Math.Clamp(curve.Evaluate(share), 0, 1);
            Transform.Position = Vector3.Lerp(from, pos, share);
            Transform.LocalScale = Vector3.Lerp(fromScale, scale, share);
        });

        // Before the object is switched off, because that ends this routine.
        callback?.Invoke();
        SceneObject.Active = false;
    }
}
