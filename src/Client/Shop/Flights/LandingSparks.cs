/*
 * Draws a fixed number of sparks whose places follow from the time alone, so nothing is stored per
 * spark. OnEnable starts the routine that keeps updating this time.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Sparks that fly from a counter while bought currency arrives there, which is as long as this widget is active.</summary>
public sealed class LandingSparks : Widget
{
    private const int SPARKS = 18;
    private const float SIZE = 360, LIFE_SECONDS = 0.45f, GOLDEN_ANGLE = 2.4f;

    private readonly SKColor color;
    private float time;

    public LandingSparks(RewardItemAnimType type)
    {
        Touchable = false;
        Place = Place.Centre(SIZE, SIZE);
        color = type switch
        {
            RewardItemAnimType.SOFT_CURRENCY => Palette.BRASS.Light,
            RewardItemAnimType.TOKEN_DOUBLER => Palette.WAX.Light,
            _ => Palette.VERDIGRIS.Light,
        };
    }

    protected override void OnEnable() => StartRoutine(Routines.Every(0, () => ChangeLook(ref time, GameTime.Now)));

    protected override void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (int i = 0; i < SPARKS; i++)
        {
            // Staggers the sparks over one lifetime. With i = 9 and time = 0.45, lives is 1 + 0.5,
            // so the spark is halfway through its second life.
            float lives = time / LIFE_SECONDS + (float)i / SPARKS, age = lives % 1;
            (float sin, float cos) = MathF.SinCos((i + SPARKS * MathF.Floor(lives)) * GOLDEN_ANGLE);
            // A quarter of the life covers half of the way, so sparks start fast and slow down.
            float reach = MathF.Sqrt(age) * SIZE * 0.46f;
            paint.Color = color.Fade(1 - age * age);
            canvas.DrawCircle(SIZE / 2 + cos * reach, SIZE / 2 + sin * reach, 11 * (1 - age * 0.7f), paint);
        }
    }
}
