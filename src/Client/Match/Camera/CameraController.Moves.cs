using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>
/// The movements that the camera makes by itself. Each only chooses a new <see cref="goal"/>, to which <see cref="Travel"/> leads. If the
/// camera is there or on its way already, nothing happens.
/// </summary>
public sealed partial class CameraController
{
    private const float FOCUS_DISTANCE_THRESHOLD = 62;

    /// <summary>The space that a chip needs above the open troop wheel, in units of the interface.</summary>
    private const float SPACE_FOR_CHIP = 80;

    /// <summary>Where the camera has to be. It is there, or <see cref="Routine"/> is leading it there.</summary>
    private Vector3 goal;

    /// <summary>The place that the open troop wheel mustn't cover; null while the wheel is closed.</summary>
    private Vector3? aboveWheel;

    /// <summary>Where the camera was before <see cref="GlanceAt"/> moved it; null once it has gone elsewhere.</summary>
    private Vector3? glancedFrom;

    public Routine? Routine { get; private set; }

    public bool IsMoving => Routine is { IsFinished: false };

    /// <param name="zoom">0 shows the whole map, 1 is as near as it gets.</param>
    public void MoveToNation(Nation nation, float zoom, bool immediate) =>
        StartRoutine(GoTo(() => AbovePlace(ViewOf(nation).GetNationIconsPosition(), room!.CalculateZForNormalizedZoom(zoom)), !immediate));

    /// <summary>Moves to the middle between the territories and keeps the zoom.</summary>
    public void MoveToNations(Nation[] nations) => StartRoutine(GoTo(() => AbovePlace(FindMiddle(nations), goal.Z), animated: true));

    public Routine ResetPositionAndZoom(bool animated) => StartRoutine(GoTo(() => room!.resetPosition, animated));

    /// <summary>Shows a part of the map as large as it fits above the open troop wheel.</summary>
    public void FocusOn(SKRect bounds)
    {
        float extent = MathF.Max(bounds.Width, bounds.Height) / 2;
        float distance = 356 - 3.144f * MathF.Max(extent, 320);
        FocusOn(new Vector3(bounds.MidX, bounds.MidY + distance * Slope * wheelHeight / InterfaceHeight, 0), distance);
    }

    public void FocusOn(Vector3 center, float zoomDistance)
    {
        if (room is null)
            return;

        float half = Space.ToRadians(camera.FieldOfView) / 2, tilt = GetTiltAt(zoomDistance);
        float up = (MathF.Tan(half - tilt) - MathF.Tan(half)) * zoomDistance;
        Vector3 target = room.RestrictedPosition(new Vector3(center.X, center.Y - up, zoomDistance));
        if (Vector3.Distance(target, goal) >= FOCUS_DISTANCE_THRESHOLD)
            Travel(target);
    }

    /// <summary>Moves the camera so that no panel covers this land.</summary>
    public void KeepInSight(SKRect land)
    {
        if (room is not null)
            Travel(room.BringIntoSight(goal, land));
    }

    /// <summary>Moves the camera only if one of these chips is out of sight, and then shows all of them.</summary>
    public void KeepInSight(IReadOnlyCollection<Vector3> chips)
    {
        if (room is null || chips.All(chip => room.IsInSight(goal, chip)))
            return;

        float around = CHIP_SIDE * MapUnitsPerUnit;
        SKRect land = GeometryUtils.GetBounds([.. chips.Select(chip => chip.AsVector2())]);
        KeepInSight(SKRect.Inflate(land, around, around));
    }

    /// <summary>Shows these chips, like <see cref="KeepInSight(IReadOnlyCollection{Vector3})"/>, until <see cref="GoBack"/>.</summary>
    public void GlanceAt(IReadOnlyCollection<Vector3> chips)
    {
        Vector3 before = goal;
        KeepInSight(chips);
        if (goal != before)
            glancedFrom ??= before;
    }

    /// <summary>Ends <see cref="GlanceAt"/>. The camera stays where it is if the player or a round has moved it meanwhile.</summary>
    public void GoBack()
    {
        if (glancedFrom is { } place)
            Travel(place);
        glancedFrom = null;
    }

    /// <summary>
    /// Moves the map up until the open troop wheel doesn't cover this place. Null when the wheel has closed: then the map moves back only as far
    /// as the limits demand.
    /// </summary>
    public void RiseAboveWheel(Vector3? place)
    {
        if (room is null)
            return;

        aboveWheel = place;
        room.OpenWheel = OpenWheel;
        Vector3 target = goal;
        if (place is { } covered)
        {
            var sight = new MapSight(-goal.Z, GetTiltAt(goal.Z), Slope, camera.Aspect);
            target.Y = MathF.Min(target.Y, covered.Y - sight.GetUp((wheelHeight + SPACE_FOR_CHIP) / InterfaceHeight));
        }

        Travel(room.RestrictedPosition(target));
    }

    // Adapts to new limits. If the whole map was visible, it stays so; otherwise distance and place stay the same, if the limits allow.
    private void GlideIntoRoom()
    {
        bool showsAll = goal.Z < room!.minZ + 1;
        FindRoom();
        Vector3 target = room.RestrictedPosition(showsAll ? goal with { Z = room.minZ } : goal);
        if (Vector3.Distance(target, goal) >= 1)
            Travel(target, leastSeconds: Motion.SLOW);
        else if (!IsMoving)
            Settle();
    }

    private void UpdateFollowCamera(bool follow)
    {
        if (!follow && SceneObject.ActiveInHierarchy)   // the camera of a hidden MapPreview listens too
            StartRoutine(StopFollowCam());
    }

    private IEnumerator StopFollowCam()
    {
        yield return Wait.While(() => IsMoving);
        ResetPositionAndZoom(true);
    }

    // The map may not be there yet.
    private IEnumerator GoTo(Func<Vector3> place, bool animated)
    {
        yield return Wait.Until(() => room is not null);
        glancedFrom = null;
        if (animated)
            Travel(place());
        else
            Place(place());
        yield return Wait.While(() => IsMoving);
    }

    private void Travel(Vector3 target, float leastSeconds = 0)
    {
        if (target == goal)
            return;

        Routine?.Stop();
        goal = target;
        Routine = StartRoutine(Glide(MathF.Max(leastSeconds, Vector3.Distance(Transform.Position, target) / TRANSITION_SPEED)));
    }

    private IEnumerator Glide(float seconds)
    {
        Vector3 origin = Transform.Position, destination = goal;
        float zoom = NormalizedZoom;   // not that of the position: if the limits have just changed, names would appear for a moment
        return Routines.Over(seconds, share =>
        {
            float eased = share * share * share * (share * (6 * share - 15) + 10);
            Transform.Position = Vector3.Lerp(origin, destination, eased);
            Settle(float.Lerp(zoom, room!.CalculateNormalizedZoomFactor(destination.Z), eased));
        });
    }

    private NationViewController ViewOf(Nation nation) => MapViewController!.GetNationViewController(nation.NationId)!;

    private Vector3 FindMiddle(Nation[] nations)
    {
        Vector3[] places = [ViewOf(nations[0]).GetTroopPosition(), .. nations.Select(nation => ViewOf(nation).GetNationIconsPosition())];
        return (places.Aggregate(Vector3.Min) + places.Aggregate(Vector3.Max)) / 2;
    }

    // The position from which a place is in the middle of the view. The camera is tilted, so it isn't straight above the place.
    private Vector3 AbovePlace(Vector3 place, float z) =>
        room!.RestrictedPosition(new Vector3(place.X, place.Y + z * MathF.Tan(GetTiltAt(z)), z));

    private float GetTiltAt(float z) => Space.ToRadians(CalculateTiltForZoom(room!.CalculateNormalizedZoomFactor(z)));
}
