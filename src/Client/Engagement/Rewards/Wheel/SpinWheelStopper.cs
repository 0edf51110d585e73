/*
 * Swings the pointer out to 45 degrees and back, once for each call of Animate. At 300 degrees per
 * second, each way takes 0.15 seconds from rest.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The pointer of the wheel. It swings aside when a sector passes.</summary>
public sealed class SpinWheelStopper : Image
{
    private const float START_ANGLE = 0, END_ANGLE = 45, SPEED = 300;

    /// <summary>
    /// Kept between swings, so a swing that interrupts another continues from the current angle
    /// instead of jumping back.
    /// </summary>
    private float angle;

    public SpinWheelStopper()
    {
        Touchable = false;
        Sprite = SpinWheelLayout.Picture("pointer");
    }

    public void Animate()
    {
        // Without this, two swings would change the same angle at once when sectors pass quickly.
        StopAllRoutines();
        StartRoutine(Flick());
    }

    private IEnumerator Flick()
    {
        for (; angle < END_ANGLE; TurnBy(SPEED * GameTime.Delta))
            yield return null;
        for (; angle > START_ANGLE; TurnBy(-SPEED * GameTime.Delta))
            yield return null;
    }

    private void TurnBy(float degrees)
    {
        // Clamping stops a long frame from overshooting, and makes the angle reach the exact
        // limits that end the loops.
        angle = Math.Clamp(angle + degrees, START_ANGLE, END_ANGLE);
        Transform.LocalEuler = new Vector3(0, 0, angle);
    }
}
