/*
 * Shakes the main camera from the clip's beginning; without such a camera nothing happens.
 */
namespace EmberAndOath.Client;

public sealed class ShakeCameraAnim : ActionAnim
{
    public float magnitude = 2, roughness = 4, fadeInTime, fadeOutTime = 2;

    protected override void BeginAnimation() => Camera.Main?.Shake(magnitude, roughness, fadeInTime, fadeOutTime);
}
