/*
 * Runs one routine while enabled, which moves the alpha of a group, added if there is none, up and
 * down between 0 and 1.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Fades its object out and in, again and again.</summary>
public sealed class SmoothBlink : Component
{
    public bool fadeOut = true;
    public float alpha = 1;

    /// <summary>Fades per second.</summary>
    public float speed = 2;

    protected override void OnEnable() => StartRoutine(Blink(SceneObject.Get<Group>() ?? SceneObject.Add(new Group())));

    protected override void OnDisable() => StopAllRoutines();

    private IEnumerator Blink(Group group)
    {
        while (true)
        {
            yield return null;
            group.Alpha = alpha = Math.Clamp(alpha + (fadeOut ? -speed : speed) * GameTime.Delta, 0, 1);
            // Turns only at the clamped ends; at speed 2 each fade takes half a second.
            fadeOut = fadeOut ? alpha > 0 : alpha >= 1;
        }
    }
}
