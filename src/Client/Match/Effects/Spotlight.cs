using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Dims the map around what happens, so that the eye finds it from far away. The light lingers a moment after each action:
/// in a run of fights it wanders from one to the next, and doesn't flicker.
/// </summary>
public sealed class Spotlight : Component
{
    /// <summary>In units of the interface, beyond the outermost place.</summary>
    private const float MARGIN = 560;
    private const float LINGER = 0.3f, FADE_SPEED = 4, WANDER_SPEED = 12;

    private static readonly SKColorF SHADE = Palette.DIM.Fade(0.5f);

    private readonly Veil veil = new();
    private Component? holder;
    private Routine? shining;
    private Vector3 middle;
    private float reach;

    public static Spotlight Of(CameraController camera) => camera.SceneObject.Get<Spotlight>() ?? camera.SceneObject.Add(new Spotlight());

    /// <summary>Until it is released, or who asks for it is gone.</summary>
    public void Shine(Component holder, params ReadOnlySpan<Vector3> places)
    {
        (Vector3 from, Vector3 to) = (places[0], places[0]);
        foreach (Vector3 place in places)
            (from, to) = (Vector3.Min(from, place), Vector3.Max(to, place));
        this.holder = holder;
        middle = (from + to) / 2;
        reach = Vector3.Distance(from, to) * 0.8f + MARGIN * veil.CameraController!.MapUnitsPerUnit * (1 + veil.CameraController.NormalizedZoom);
        if (shining is null or { IsFinished: true })
            shining = StartRoutine(Follow());
    }

    public void Release() => holder = null;

    protected override void Awake()
    {
        veil.CameraController = SceneObject.Get<CameraController>();
        SceneObject.AddChild(new SceneObject("Spotlight", veil) { Layer = GameAssetHelper.Instance.normalViewLayer });
    }

    protected override void OnDisable() => veil.Color = SHADE.WithAlpha(0);

    private IEnumerator Follow()
    {
        (Vector3 place, float radius, float strength, float unheld) = (middle, reach, 0, 0);
        do
        {
            unheld = holder is { IsActiveAndEnabled: true } ? 0 : unheld + GameTime.Delta;
            strength = Math.Clamp(strength + (unheld > LINGER ? -1 : 1) * FADE_SPEED * GameTime.Delta, 0, 1);
            float step = MathF.Min(1, WANDER_SPEED * GameTime.Delta);
            (place, radius) = (Vector3.Lerp(place, middle, step), float.Lerp(radius, reach, step));
            veil.Open(place, radius);
            veil.Color = SHADE.WithAlpha(SHADE.Alpha * strength);
            yield return null;
        }
        while (strength > 0 || unheld <= LINGER || holder is { IsActiveAndEnabled: true });
    }
}
