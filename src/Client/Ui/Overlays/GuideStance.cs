using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// Where the captain or the general appears: the middle of his portrait, from the screen's lower left corner, and its scale.
/// </summary>
public readonly record struct GuideStance(Vector2 Middle, float Scale)
{
    public const float WIDTH = 1100, HEIGHT = 1089;

    private const float SMALLEST = 0.5f, SMALLER = 0.1f, EDGE = 20, LOWEST_BALLOON = 40, TO_BALLOON = 52, BELOW_EYES = 30;
    private const int HEIGHTS = 12;

    /// <summary>The speech balloon is always on the side of the screen's middle.</summary>
    public bool IsAtRight => Middle.X > OnScreen.Whole.MidX;

    public SKRect Bust => Around(Middle, WIDTH * Scale, HEIGHT * Scale);

    /// <summary>In the screen's lower left corner, at full size.</summary>
    public static GuideStance InCorner => new(new Vector2(EDGE + WIDTH / 2, HEIGHT / 2), 1);

    private Vector2 Foot => new(IsAtRight ? Bust.Right : Bust.Left, Bust.Top);

    public SKRect GetBalloon(Vector2 size)
    {
        float aside = WIDTH * Scale / 2 + TO_BALLOON + size.X / 2, highest = OnScreen.Whole.Height - LOWEST_BALLOON - size.Y / 2;
        float height = Math.Clamp(Middle.Y - BELOW_EYES, LOWEST_BALLOON + size.Y / 2, highest);
        return Around(new Vector2(Middle.X + (IsAtRight ? -aside : aside), height), size.X, size.Y);
    }

    /// <summary>This stance, then all others at both sides of the screen, beginning with the most similar ones.</summary>
    public IEnumerable<GuideStance> WithAlternatives()
    {
        GuideStance wish = this;
        return FindAll().OrderBy(stance => stance.DifferenceTo(wish)).Prepend(wish);
    }

    public GuideStance Towards(GuideStance other, float share) =>
        new(Vector2.Lerp(Middle, other.Middle, share), float.Lerp(Scale, other.Scale, share));

    private IEnumerable<GuideStance> FindAll()
    {
        SKRect screen = OnScreen.Whole;
        for (float scale = Scale; scale > SMALLEST - SMALLER / 2; scale -= SMALLER)
        {
            float aside = EDGE + WIDTH * scale / 2, low = HEIGHT * scale / 2, high = screen.Height - low;
            for (int step = 0; step <= HEIGHTS; step++)
            {
                float height = float.Lerp(low, high, (float)step / HEIGHTS);
                yield return new(new Vector2(aside, height), scale);
                yield return new(new Vector2(screen.Width - aside, height), scale);
            }
        }
    }

    // A smaller portrait is better than one at another place.
    private float DifferenceTo(GuideStance other) => Vector2.Distance(Foot, other.Foot) / OnScreen.Whole.Height + (other.Scale - Scale) / 2;

    private static SKRect Around(Vector2 middle, float width, float height) =>
        SKRect.Create(middle.X - width / 2, middle.Y - height / 2, width, height);
}
