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
        if (camera is null && UIFocusController.Instance is { HasModal: true })
            return;   // nobody sees what it would point at

        Aim(nationViewController, offset);
        Display(text, OnScreen(), side, Vector2.Zero, autoHideTimer, maxWidth);
    }

    /// <summary>Stays, and never stands below the territory: that is where the tutorial's hand comes from.</summary>
    public void DisplayBesideHand(string text, NationViewController nationViewController, Vector2 offset = default)
    {
        Aim(nationViewController, offset);
        if (side is TooltipSide.BOTTOM or TooltipSide.BOTTOM_LEFT or TooltipSide.BOTTOM_RIGHT)
            (side, pointedAt) = (TooltipSide.LEFT, nationViewController.GetTroopPosition());
        Display(text, OnScreen(), side, Vector2.Zero, 0, 0);
    }

    public TooltipSide GetBestTooltipSide(Vector3 troopPosition, SkiaSharp.SKRect mapBounds) =>
        MapBalloon.GetBestTooltipSide(troopPosition, mapBounds);

    /// <summary>The map is seen from elsewhere now.</summary>
    public void Zoom(float z)
    {
        if (!IsOpen())
            return;

        Vector3 place = UIManager.Instance.overlayUI.Transform.ToLocal(OnScreen());
        View.Stand(side, new Vector2(place.X, place.Y));
    }

    private void Aim(NationViewController territory, Vector2 offset)
    {
        Vector3 troops = territory.GetTroopPosition();
        side = GetBestTooltipSide(troops, CameraController.mapBounds);
        pointedAt = troops + new Vector3(offset, 0);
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
