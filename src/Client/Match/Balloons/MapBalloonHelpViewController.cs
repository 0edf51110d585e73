using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A balloon that points at a territory and stays with it while the map moves.</summary>
public class MapBalloonHelpViewController : BalloonHelpViewController
{
    /// <summary>Whose map it points at; none: the one on the screen.</summary>
    public Camera? camera;

    private Vector3 pointedAt;
    private TooltipSide side;

    public void Display(string text, NationViewController nationViewController, float autoHideTimer, float maxWidth) =>
        Display(text, nationViewController, Vector2.Zero, autoHideTimer, maxWidth);

    /// <param name="offset">In units of the map.</param>
    public void Display(string text, NationViewController nationViewController, Vector2 offset, float autoHideTimer, float maxWidth)
    {
        Vector3 troops = nationViewController.GetTroopPosition();
        side = GetBestTooltipSide(troops, CameraController.mapBounds);
        pointedAt = troops + new Vector3(offset, 0);
        Display(text, OnScreen(), side, Vector2.Zero, autoHideTimer, maxWidth);
    }

    public TooltipSide GetBestTooltipSide(Vector3 troopPosition, SkiaSharp.SKRect mapBounds) => MapBalloon.GetBestTooltipSide(troopPosition, mapBounds);

    /// <summary>The map is seen from elsewhere now.</summary>
    public void Zoom(float z)
    {
        if (!IsOpen())
            return;

        Vector3 place = UIManager.Instance.overlayUI.Transform.ToLocal(OnScreen());
        View.Stand(side, new Vector2(place.X, place.Y));
    }

    private Vector3 OnScreen()
    {
        Camera seenBy = camera ?? Camera.Main!;
        Vector3 seen = seenBy.WorldToScreen(pointedAt) with { Z = 0 };
        if (seenBy.Image is { } picture)
            seen = picture.Transform.ToWorld(seen + new Vector3(picture.Rect.Min, 0));
        return seen + new Vector3(MapBalloon.OffsetOf(side) * ScreenScaler.Scale, 0);
    }
}
