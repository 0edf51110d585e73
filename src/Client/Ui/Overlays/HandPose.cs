using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The side from which the hand points, diagonally or horizontally.</summary>
public enum HandDirection { LEFT = 0, LEFT_HORIZONTAL = 1, RIGHT = 2, RIGHT_HORIZONTAL = 3 }

/// <summary>How the hand points: from the lower left or the lower right, rotated by <paramref name="Turn"/> degrees.</summary>
internal readonly record struct HandPose(bool IsFromRight, float Turn)
{
    /// <summary>Width and height of the picture, which reaches from the fingertip to the end of the sleeve.</summary>
    public const float SIZE = 540;

    private const float INTO_TARGET = 36;

    // Squares that cover finger, fist and sleeve: the distance from the fingertip to their middle, and half their size.
    private static readonly (float Away, float Half)[] PIECES = [(64, 50), (300, 160), (520, 130)];

    private static readonly HandPose[] ALL = [.. new float[] { 0, 45, 90 }.SelectMany(turn => new[] { FromRight(turn), FromLeft(turn) })];

    /// <summary>The direction from the fingertip to the wrist.</summary>
    private Vector2 Backwards
    {
        get
        {
            (float sin, float cos) = MathF.SinCos(Space.ToRadians((IsFromRight ? -45 : 225) + Turn));
            return new Vector2(cos, sin);
        }
    }

    /// <summary>The pose for this direction, then its mirror image, then all others.</summary>
    public static IEnumerable<HandPose> StartingWith(HandDirection direction)
    {
        float turn = direction is HandDirection.LEFT_HORIZONTAL or HandDirection.RIGHT_HORIZONTAL ? 45 : 0;
        bool isFromRight = direction is HandDirection.RIGHT or HandDirection.RIGHT_HORIZONTAL;
        return isFromRight ? [FromRight(turn), FromLeft(turn), .. ALL] : [FromLeft(turn), FromRight(turn), .. ALL];
    }

    /// <summary>The place of the fingertip: just inside the target's edge, so that the text of a button stays readable.</summary>
    public Vector2 FindTip(SKRect target)
    {
        Vector2 half = Vector2.Max(new Vector2(target.Width, target.Height) / 2 - new Vector2(INTO_TARGET), Vector2.One);
        return new Vector2(target.MidX, target.MidY) + Backwards / (Backwards / half).Length();
    }

    public IEnumerable<SKRect> GetShape(SKRect target)
    {
        foreach ((float away, float half) in PIECES)
        {
            Vector2 middle = FindTip(target) + away * Backwards;
            yield return new SKRect(middle.X - half, middle.Y - half, middle.X + half, middle.Y + half);
        }
    }

    private static HandPose FromRight(float turn) => new(true, turn);

    private static HandPose FromLeft(float turn) => new(false, -turn);
}
