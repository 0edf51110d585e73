using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Darkens the map around the current action, so that the player finds it at once. The light stays for a moment after each action: if
/// another one follows, it moves there instead of going off and on again.
/// </summary>
public sealed class Spotlight : Component
{
    /// <summary>How far the light reaches at least beyond the outermost place, in units of the interface.</summary>
    private const float MARGIN = 560;
    private const float LINGER = 0.3f, FADE_SPEED = 4, WANDER_SPEED = 12;

    private static readonly SKColorF SHADE = Palette.DIM.Fade(0.5f);

    private readonly Veil veil = new();
    private Component? holder;
    private Routine? shining;
    private Vector3 middle;
    private float reach;

    public static Spotlight Of(CameraController camera) => camera.SceneObject.Get<Spotlight>() ?? camera.SceneObject.Add(new Spotlight());

    /// <summary>Lights the area around the places until <see cref="Release"/> is called or the holder is disabled.</summary>
    public void Shine(Component holder, params ReadOnlySpan<Vector3> places)
    {
        Vector3 from = places[0], to = places[0];
        foreach (Vector3 place in places)
        {
            from = Vector3.Min(from, place);
            to = Vector3.Max(to, place);
        }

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
        Vector3 place = middle;
        float radius = reach, strength = 0, sinceRelease = 0;
        do
        {
            sinceRelease = holder is { IsActiveAndEnabled: true } ? 0 : sinceRelease + GameTime.Delta;
            strength = Math.Clamp(strength + (sinceRelease > LINGER ? -1 : 1) * FADE_SPEED * GameTime.Delta, 0, 1);
            float step = MathF.Min(1, WANDER_SPEED * GameTime.Delta);
            place = Vector3.Lerp(place, middle, step);
            radius = float.Lerp(radius, reach, step);
            veil.Open(place, radius);
            veil.Color = SHADE.WithAlpha(SHADE.Alpha * strength);
            yield return null;
        }
        while (strength > 0 || sinceRelease <= LINGER || holder is { IsActiveAndEnabled: true });
    }
}
