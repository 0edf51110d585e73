using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A picture that flies to where its thing is kept, and is gone when it arrives.</summary>
public sealed class FlyingIcon : Component
{
    private bool initialized;
    private Vector3 startPos, startScale;
    private SceneObject? startParent;

    /// <summary>Of the flight; it leaves slowly.</summary>
    public Curve curve { get; init; } = Motion.SpeedingUp;

    public void Initialize()
    {
        initialized = true;
        startPos = Transform.LocalPosition;
        startScale = Transform.LocalScale;
        startParent = SceneObject.Parent;
    }

    /// <param name="pos">In the world.</param>
    public Routine Animate(Vector3 pos, Vector3 scale, float duration, Action? callback)
    {
        if (!initialized)
            Initialize();
        return StartRoutine(Fly(pos, scale, duration, callback));
    }

    /// <summary>Back to where it was before its first flight.</summary>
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

        // Switching it off ends this routine, so the news goes first.
        callback?.Invoke();
        SceneObject.Active = false;
    }
}
