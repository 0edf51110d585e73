/*
 * Stretches a map over a target area given in world points, in screen pixels or as a rectangle.
 * Every path ends in FitToWorldPoints; screen points are first projected by the main camera, which
 * must exist.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Scales and moves a map so that its two anchors lie at the corners of a given area.</summary>
public sealed class MapScaler : Component
{
    public required Transform topLeftAnchor;
    public required Transform bottomRightAnchor;

    /// <summary>
    /// The anchors must differ in both X and Y, or the division fails to give a usable scale.
    /// Anchors at X -5 and 5 for a target from -10 to 30 give scale 4 and position 10.
    /// </summary>
    public void FitToWorldPoints(Vector2 topLeft, Vector2 bottomRight)
    {
        Vector3 from = topLeftAnchor.LocalPosition, to = bottomRightAnchor.LocalPosition;
        float scaleX = (bottomRight.X - topLeft.X) / (to.X - from.X), scaleY = (bottomRight.Y - topLeft.Y) / (to.Y - from.Y);
        Transform.LocalScale = new Vector3(scaleX, scaleY, 1);
        Transform.LocalPosition = new Vector3(topLeft.X - from.X * scaleX, topLeft.Y - from.Y * scaleY, 0);
    }

    public void FitToScreen() => FitToScreenPoints(new Vector2(0, Screen.Height), new Vector2(Screen.Width, 0));

    /// <summary>The points are in pixels from the window's lower left corner.</summary>
    public void FitToScreenPoints(Vector2 topLeft, Vector2 bottomRight) => FitToWorldPoints(ToWorld(topLeft), ToWorld(bottomRight));

    /// <summary>
    /// Takes the rectangle's world coordinates as pixels and ignores rotation.
    /// </summary>
    public void FitToRectTransform(RectTransform rect)
    {
        Vector3 middle = rect.ToWorld(new Vector3((rect.Min + rect.Max) / 2, 0)), scale = rect.WorldScale;
        Vector2 half = rect.Size * new Vector2(scale.X, scale.Y) / 2;
        FitToScreenPoints(new Vector2(middle.X - half.X, middle.Y + half.Y), new Vector2(middle.X + half.X, middle.Y - half.Y));
    }

    private static Vector2 ToWorld(Vector2 screen)
    {
        Vector3 world = Camera.Main!.ScreenToPlane(screen);
        return new Vector2(world.X, world.Y);
    }
}
