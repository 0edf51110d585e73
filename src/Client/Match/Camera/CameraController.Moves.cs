using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The animated movements of the camera. A new one stops the one before.</summary>
public sealed partial class CameraController
{
    private const float FOCUS_DISTANCE_THRESHOLD = 62, CHIP = 80;

    /// <summary>The destination of the current movement, or the position of the camera if it doesn't move.</summary>
    private Vector3 goal;

    /// <summary>Does nothing if the camera is moving to this territory already.</summary>
    /// <param name="zoom">0 shows the whole map, 1 is as near as it gets.</param>
    public Routine MoveToNation(Nation nation, float zoom, bool immediate) => StartRoutine(MoveTo(nation, zoom, immediate));

    /// <summary>Moves to the middle between the territories and keeps the zoom. Repeated calls with the same territories do nothing.</summary>
    public Routine MoveToNations(Nation[] nations) => StartRoutine(MoveTo(nations));

    public Routine ResetPositionAndZoom(bool animated)
    {
        Stop();
        return StartRoutine(GoTo(() => room!.resetPosition, animated));
    }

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
        if (Vector3.Distance(target, Transform.Position) >= FOCUS_DISTANCE_THRESHOLD)
            StartMove(target);
    }

    /// <summary>Moves the camera so that no panel covers this land.</summary>
    public void KeepInSight(SKRect land)
    {
        if (room is null)
            return;

        Vector3 target = room.BringIntoSight(goal, land);
        if (target != goal)
            StartMove(target);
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

    /// <summary>Moves the map up until the open troop wheel doesn't cover this place. Null when the wheel has closed.</summary>
    public void RiseAboveWheel(Vector3? place)
    {
        if (room is null || (place is null && room.OpenWheel == 0))
            return;

        room.OpenWheel = place is null ? 0 : wheelHeight / InterfaceHeight;
        Vector3 target = goal;   // not the current position, because the camera may be moving
        if (place is { } covered)
        {
            var sight = new MapSight(-goal.Z, GetTiltAt(goal.Z), Slope, camera.Aspect);
            target.Y = MathF.Min(target.Y, covered.Y - sight.GetUp((wheelHeight + CHIP) / InterfaceHeight));
        }

        target = room.RestrictedPosition(target);
        if (target != goal)
            StartMove(target);
    }

    /// <summary>Stops the camera where it is.</summary>
    public void Stop()
    {
        lastNationsMovedTo.Clear();
        Routine?.Stop();
        moving = false;
        goal = Transform.Position;
    }

    private void StartMove(Vector3 target)
    {
        Stop();
        Routine = StartRoutine(_MoveTo(target));
    }

    // Adapts to new limits. If the whole map was visible, it stays so; otherwise distance and place stay the same, if the limits allow.
    private void GlideIntoRoom()
    {
        CameraRoom before = room!;
        bool showsAll = goal.Z < before.minZ + 1;
        room = new CameraRoom(FindView()) { OpenWheel = before.OpenWheel };
        needsRoom = false;

        Vector3 target = room.RestrictedPosition(showsAll ? goal with { Z = room.minZ } : goal);
        if (Vector3.Distance(target, goal) < 1)
        {
            if (Routine is not { IsFinished: false })
                Settle();
            return;
        }

        Routine?.Stop();
        Routine = StartRoutine(moving ? _MoveTo(target) : Glide(target, Motion.SLOW));
    }

    private void UpdateFollowCamera(bool follow)
    {
        if (!follow && SceneObject.ActiveInHierarchy)   // the camera of a hidden MapPreview listens too
            StartRoutine(StopFollowCam());
    }

    private IEnumerator StopFollowCam()
    {
        yield return Routine;
        ResetPositionAndZoom(true);
    }

    private IEnumerator MoveTo(Nation nation, float zoom, bool immediate)
    {
        if (lastNationsMovedTo is [var last] && last == nation)
            yield break;

        yield return Wait.Until(() => room is not null);
        Stop();
        lastNationsMovedTo.Add(nation);
        Vector3 place = ViewOf(nation)?.GetNationIconsPosition() ?? Transform.Position;
        yield return GoTo(() => AbovePlace(place, room!.CalculateZForNormalizedZoom(zoom)), !immediate);
        if (lastNationsMovedTo is [var own] && own == nation)   // unless another movement has replaced this one
            lastNationsMovedTo.Clear();
    }

    private IEnumerator MoveTo(Nation[] nations)
    {
        if (nations.Length == 0 || lastNationsMovedTo.SequenceEqual(nations))
            yield break;

        yield return Wait.Until(() => room is not null);
        Stop();
        lastNationsMovedTo.AddRange(nations);
        Vector3 from = ViewOf(nations[0])?.GetTroopPosition() ?? Transform.Position, to = from;
        foreach (Nation nation in nations)
        {
            Vector3 place = ViewOf(nation)?.GetNationIconsPosition() ?? from;
            from = Vector3.Min(from, place);
            to = Vector3.Max(to, place);
        }

        yield return GoTo(() => AbovePlace((from + to) / 2, Transform.Position.Z), animated: true);
    }

    private NationViewController? ViewOf(Nation nation) => MapViewController?.GetNationViewController(nation.NationId);

    // The position from which a place is in the middle of the view. The camera is tilted, so it isn't straight above the place.
    private Vector3 AbovePlace(Vector3 place, float z) =>
        room!.RestrictedPosition(new Vector3(place.X, place.Y + z * MathF.Tan(GetTiltAt(z)), z));

    private float GetTiltAt(float z) => Space.ToRadians(CalculateTiltForZoom(room!.CalculateNormalizedZoomFactor(z)));

    private IEnumerator GoTo(Func<Vector3> target, bool animated)
    {
        yield return Wait.Until(() => room is not null);
        if (!animated)
        {
            Place(target());
            yield break;
        }

        Routine = StartRoutine(_MoveTo(target()));
        yield return Routine;
    }

    private IEnumerator _MoveTo(Vector3 destination)
    {
        moving = true;
        yield return Glide(destination, Vector3.Distance(Transform.Position, destination) / TRANSITION_SPEED);
        moving = false;
    }

    private IEnumerator Glide(Vector3 destination, float seconds)
    {
        goal = destination;
        Vector3 origin = Transform.Position;
        float zoom = NormalizedZoom;   // not that of the position: if the limits have just changed, names would appear for a moment
        return Routines.Over(seconds, share =>
        {
            float eased = share * share * share * (share * (6 * share - 15) + 10);
            Transform.Position = Vector3.Lerp(origin, destination, eased);
            Settle(float.Lerp(zoom, room!.CalculateNormalizedZoomFactor(destination.Z), eased));
        });
    }
}
