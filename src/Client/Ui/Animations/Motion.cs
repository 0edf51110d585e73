using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The usual animations for showing and hiding parts of the interface. After "out", everything is in the state in which "in"
/// starts.
/// </summary>
public static class Motion
{
    /// <summary>Seconds.</summary>
    public const float QUICK = 0.12f, LEAVING = 0.16f, NORMAL = 0.24f, PULSE = 0.28f, SLOW = 0.42f;

    private const float SLIDE = 80;

    /// <summary>Starts fast, goes slightly past its end and settles.</summary>
    public static readonly Curve Landing = new(new CurveKey(0, 0, 0, 4.5f), new CurveKey(0.65f, 1.059f), new CurveKey(1, 1, -0.29f));

    /// <summary>Starts slowly and leaves at full speed.</summary>
    public static readonly Curve SpeedingUp = new(new CurveKey(0, 0), new CurveKey(1, 1, 2, 2));

    /// <summary>Goes to the end and back to the start.</summary>
    public static readonly Curve ThereAndBack = new(new CurveKey(0, 0), new CurveKey(0.4f, 1), new CurveKey(1, 0));

    /// <summary>For modals and pages: fades them in while they grow a little.</summary>
    public static AnimController PutDown(Group group, Transform piece) => new()
    {
        animations =
        {
            new Anim(AnimConstants.OpenKey)
            {
                new FadeAnim { canvasGroup = group, duration = QUICK },
                new LandingAnim { targetTransform = piece, fromScale = 0.94f },
            },
            new Anim(AnimConstants.CloseKey)
            {
                new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = LEAVING, curve = SpeedingUp },
                new ScaleAnim { targetTransform = piece, fromScale = 1, toScale = 0.97f, duration = LEAVING, curve = SpeedingUp },
                new ScaleAnim { targetTransform = piece, toScale = 0.94f, delay = LEAVING, duration = 0 },
            },
        },
    };

    /// <summary>For screens whose parts have animations of their own.</summary>
    public static AnimController Fade(Group group) => new()
    {
        animations =
        {
            new Anim(AnimConstants.OpenKey) { new FadeAnim { canvasGroup = group, duration = NORMAL } },
            new Anim(AnimConstants.CloseKey) { new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = LEAVING } },
        },
    };

    /// <summary>For panels at an edge of the screen.</summary>
    public static AnimController SlideFrom(Spot edge, Group group, RectTransform piece)
    {
        var outside = new Vector2(((int)edge % 3 - 1) * SLIDE, (1 - (int)edge / 3) * SLIDE);
        return new AnimController
        {
            animations =
            {
                new Anim(AnimConstants.OpenKey)
                {
                    new FadeAnim { canvasGroup = group, duration = QUICK },
                    new AnchoredPositionAnim { targetTransform = piece, fromPosition = outside, duration = NORMAL, curve = Landing },
                },
                new Anim(AnimConstants.CloseKey)
                {
                    new FadeAnim { canvasGroup = group, fadeFrom = 1, fadeTo = 0, duration = LEAVING, curve = SpeedingUp },
                    new AnchoredPositionAnim { targetTransform = piece, toPosition = outside, duration = LEAVING, curve = SpeedingUp },
                },
            },
        };
    }

    /// <summary>Draws attention: grows once and shrinks back.</summary>
    public static Anim Pulse(Transform piece) => new(AnimConstants.PulseKey)
    {
        new ScaleAnim { targetTransform = piece, fromScale = 1, toScale = 1.12f, duration = PULSE, curve = ThereAndBack },
    };
}
