/*
 * Moves one emote upwards and from side to side, fades it and destroys it after its time. The
 * creator calls Initialize once, which sets the picture and remembers the starting x; then Update
 * advances the emote by each frame's time. Speed and swaying shrink with the same factor.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A spectator's emote. Until it has faded, it rises more and more slowly and sways less and less.</summary>
public sealed class SpectatorEmote : Image
{
    public const float DURATION = 4;
    private const float SIZE = 160;

    private static readonly Curve speedCurve = Curve.Straight, alphaCurve = Motion.SpeedingUp;

    // The smallest and the greatest value.
    private static readonly Vector2 amplitude = new(30, 80), frequency = new(2, 4), verticalSpeed = new(420, 620);

    /// <summary>
    /// Each emote draws its own values, so that several at once don't move in step.
    /// </summary>
    private readonly float horizontalPeriodOffset = Within(new(0, 360)), horizontalAmplitude = Within(amplitude);
    private readonly float horizontalFrequency = Within(frequency), startVerticalSpeed = Within(verticalSpeed);

    private float startX, timer;

    public SpectatorEmote()
    {
        Width = Height = SIZE;
        KeepsAspect = true;
        Touchable = false;
    }

    public void Initialize(EmoteType emoteType)
    {
        Sprite = emoteType.GetSprite();
        startX = Rect.AnchoredPosition.X;
        UpdateEmote(0);
    }

    public void UpdateEmote(float dt)
    {
        timer += dt;
        float progress = timer / DURATION;
        // The last frame can go beyond DURATION: at 4.1 s the progress is 1.025. The clamp keeps
        // the factor from turning negative, which would make the emote sink.
        float speed = 1 - Math.Clamp(speedCurve.Evaluate(progress), 0, 1);
        float sway = horizontalAmplitude * speed * MathF.Sin((timer + horizontalPeriodOffset) * horizontalFrequency);
        // The x is computed anew from startX, whereas the y adds up frame by frame.
        Rect.AnchoredPosition = new Vector2(startX + sway, Rect.AnchoredPosition.Y + startVerticalSpeed * speed * dt);
        Color = SKColors.White.Fade(1 - alphaCurve.Evaluate(progress));
    }

    protected override void Update()
    {
        UpdateEmote(GameTime.Delta);
        if (timer > DURATION)
            SceneObject.Destroy();
    }

    private static float Within(Vector2 bounds) => float.Lerp(bounds.X, bounds.Y, Chance.ForLooks.NextSingle());
}
