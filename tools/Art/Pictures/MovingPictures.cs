using SkiaSharp;

namespace EmberAndOath.Art;

/// <summary>The frames of an animation: the same picture several times, each one step further in a little hop.</summary>
public static class MovingPictures
{
    private static readonly float[] lift = [0, 0.03f, 0.045f, 0.03f, 0.01f];
    private static readonly float[] lean = [0, 2, 3, 1.5f, 0.5f];

    public static IEnumerable<Sprite> Hopping(this IEnumerable<Sprite> sprites) => sprites.SelectMany(sprite =>
        Enumerable.Range(0, lift.Length).Select(step => sprite with
        {
            Name = $"{sprite.Name}_{step + 1}",
            Draw = canvas => DrawStep(canvas, sprite, step),
        }).Prepend(sprite));

    private static void DrawStep(SKCanvas canvas, Sprite sprite, int step)
    {
        canvas.Translate(0, -lift[step] * sprite.Height);
        canvas.RotateDegrees(lean[step], sprite.Width / 2f, sprite.Height * 0.85f);
        sprite.Draw(canvas);
    }
}
