using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A balloon that points at a territory and stays with it while the map moves.</summary>
public class MapBalloonHelpViewController : BalloonHelpViewController
{
    public required CameraController cameraController;

    private Vector3 pointedAt;
    private TooltipSide side;
    private IReadOnlyList<NationViewController> inSight = [];

    private Camera Camera => cameraController.Camera;

    public void Display(string text, NationViewController nationViewController, float autoHideTimer, float maxWidth) =>
        Display(text, nationViewController, Vector2.Zero, autoHideTimer, maxWidth);

    /// <param name="offset">In units of the map.</param>
    public void Display(string text, NationViewController nationViewController, Vector2 offset, float autoHideTimer, float maxWidth)
    {
        if (Camera.Image is null && UIFocusController.Instance is { HasModal: true })
            return;   // the dialog hides the territory

        inSight = [];
        Aim(nationViewController, offset);
        Display(text, FindPlace(side), side, Vector2.Zero, autoHideTimer, maxWidth);
    }

    /// <summary>Shows a balloon until it is hidden. It covers neither the tutorial's hand nor the troops of these territories.</summary>
    public void DisplayBesideHand(string text, NationViewController territory, Vector2 offset = default,
        params IReadOnlyList<NationViewController> others)
    {
        Display(text, territory, offset, 0, 0);
        inSight = [territory, .. others];
        Stand();
    }

    public TooltipSide GetBestTooltipSide(Vector3 troopPosition, SKRect mapBounds) => MapBalloon.GetBestTooltipSide(troopPosition, mapBounds);

    /// <summary>Moves the balloon with the map after the camera has moved.</summary>
    public void Zoom(float z)
    {
        if (IsOpen())
            Stand();
    }

    private void Stand() => View.StandClearOfHand(side, free =>
    {
        Vector3 place = UIManager.Instance.overlayUI.Transform.ToLocal(FindPlace(free));
        View.Stand(free, new Vector2(place.X, place.Y));
    }, inSight.Select(territory => OnScreen.FindTroops(territory.GetTroopPosition(), Camera)), OnScreen.FindTools());

    private void Aim(NationViewController territory, Vector2 offset)
    {
        Vector3 troops = territory.GetTroopPosition();
        side = GetBestTooltipSide(troops, cameraController.mapBounds);
        pointedAt = troops + new Vector3(offset, 0);
    }

    private Vector3 FindPlace(TooltipSide side)
    {
        Vector3 place = Project(pointedAt);
        if (inSight.Count > 0)   // it stays with the hand, which points to the edge of the screen when the territory is out of sight
            place = Vector3.Clamp(place, Vector3.Zero, new Vector3(Screen.Width, Screen.Height, 0));
        return place + new Vector3(MapBalloon.OffsetOf(side) * ScreenScaler.Scale, 0);
    }

    // From the map to the screen.
    private Vector3 Project(Vector3 place)
    {
        Vector3 seen = Camera.WorldToScreen(place) with { Z = 0 };
        return Camera.Image is { } picture ? picture.Transform.ToWorld(seen + new Vector3(picture.Rect.Min, 0)) : seen;
    }
}
