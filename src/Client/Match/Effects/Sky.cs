/*
 * Tints the map by animating the colour of a single veil. Awake creates the veil and a controller
 * with three clips, and the public methods each prepare what they need and play one. All clips
 * write the same colour, and "day" starts at the alpha where "night" ends, so Day is meant to
 * follow Night.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Changes the light over the whole map: night and day, and a flashing red alert.</summary>
public sealed class Sky : Component
{
    private const float DUSK = 0.4f, ALERT_SECONDS = 2.2f, FLASHES = 3;

    private static readonly SKColorF NIGHT = Palette.Rgb(0x070C2A), ALERT = Palette.Rgb(0xB00E0A);

    private readonly Veil veil = new();
    private AnimController dayNightAnimController = null!;

    public void Night()
    {
        veil.LieOnTheGround();
        Play("night");
    }

    public void Day() => Play("day");

    /// <summary>Lets the map flash red, except around a place.</summary>
    public void RedAlert(Vector3 place)
    {
        // The opening is 900 interface units, converted to map units at the zoom of this moment.
        veil.Open(place, 900 * veil.CameraController!.MapUnitsPerUnit);
        Play("alert");
    }

    protected override void Awake()
    {
        SceneObject.AddChild(new SceneObject("Veil", veil) { Layer = SceneObject.Layer });
        dayNightAnimController = SceneObject.Add(new AnimController
        {
            useTimeScale = true,
            animations =
            {
                new Anim("night") { new StepAnim(DUSK, share => veil.Color = NIGHT.WithAlpha(0.62f * share)) },
                new Anim("day") { new StepAnim(DUSK, share => veil.Color = NIGHT.WithAlpha(0.62f * (1 - share))) },
                new Anim("alert") { new StepAnim(ALERT_SECONDS, share => veil.Color = ALERT.WithAlpha(0.42f * Flash(share))) },
            },
        });
    }

    /// <summary>
    /// The sine's absolute value peaks at shares 1/6, 1/2 and 5/6, giving three flashes. The end is
    /// set to exactly 0, because rounding would leave a trace of red.
    /// </summary>
    private static float Flash(float share) => share >= 1 ? 0 : MathF.Abs(MathF.Sin(share * FLASHES * MathF.PI));

    private void Play(string key) => dayNightAnimController.PlayAnimation(key, null, animationFromCurrentState: true, disableOnFinish: false);
}
