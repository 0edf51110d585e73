using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// The brightness of a territory: it is darkened while a tool can't select it, glows to draw attention, and is lighter under the pointer.
/// Shade and glow are animated independently of each other.
/// </summary>
internal sealed class TerritoryLight(Component owner, IReadOnlyList<NationPartView> parts)
{
    private const float SHADE_SPEED = 4, FAST_GLOW = 5, SLOW_GLOW = 0.6f, BRIGHTEST = 0.7f, POINTED_AT = 0.2f;

    private Routine? animationRoutineHandle, glowing;
    private bool? wantsLight;
    private float light = 1, glow;
    private bool isPointedAt;

    public bool IsAnimating => animationRoutineHandle is { IsFinished: false };

    public float Light
    {
        get => light;
        set
        {
            light = value;
            foreach (NationPartView part in parts)
                part.meshRenderer.Values.Light = value;
        }
    }

    public float Glow
    {
        get => glow;
        set
        {
            glow = value;
            foreach (NationPartView part in parts)
                part.meshRenderer.Values.Glow = MathF.Max(value, isPointedAt ? POINTED_AT : 0);
        }
    }

    public bool IsPointedAt
    {
        set
        {
            isPointedAt = value;
            Glow = glow;
        }
    }

    /// <summary>Shows the territory as bright as it is by itself. Its routines must have been stopped.</summary>
    public void Reset()
    {
        wantsLight = null;
        isPointedAt = false;
        Light = 1;
        Glow = 0;
    }

    // While the territory is shaded already, another level has no effect.
    public void Shade(float level) => Fade(false, level);

    public void Lighten() => Fade(true, 1);

    public void StopShading(bool isLit)
    {
        animationRoutineHandle?.Stop();
        wantsLight = null;
        if (isLit)
            Light = 1;
    }

    public void Blink(bool isLooped, bool isFast)
    {
        StopGlow(false);
        glowing = owner.StartRoutine(Pulse(isLooped, isFast ? FAST_GLOW : SLOW_GLOW));
    }

    public void StopGlow(bool isDark)
    {
        glowing?.Stop();
        if (isDark)
            Glow = 0;
    }

    private void Fade(bool toLight, float level)
    {
        if (wantsLight == toLight)
            return;

        StopShading(false);
        wantsLight = toLight;
        animationRoutineHandle = owner.StartRoutine(Approach(() => Light, value => Light = value, level, SHADE_SPEED));
    }

    private IEnumerator Pulse(bool isLooped, float speed)
    {
        do
        {
            yield return Approach(() => Glow, value => Glow = value, BRIGHTEST, speed);
            yield return Approach(() => Glow, value => Glow = value, 0, speed);
        }
        while (isLooped);
    }

    private static IEnumerator Approach(Func<float> read, Action<float> write, float target, float speed)
    {
        while (read() != target)
        {
            float now = read(), step = speed * GameTime.Delta;
            write(now < target ? MathF.Min(target, now + step) : MathF.Max(target, now - step));
            yield return null;
        }
    }
}
