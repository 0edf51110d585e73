using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The moves that the camera makes by itself. A new one ends the one before.</summary>
public sealed partial class CameraController
{
    private const float FOCUS_DISTANCE_THRESHOLD = 62, CHIP = 80;

    /// <summary>Where the camera ends if nothing stops it: there already, or on its way.</summary>
    private Vector3 goal;

    /// <summary>Does nothing while it is on its way there already.</summary>
    /// <param name="zoom">0 shows the whole map, 1 is as near as it gets.</param>
    public Routine MoveToNation(Nation nation, float zoom, bool immediate) => StartRoutine(MoveTo(nation, zoom, immediate));

    /// <summary>Shows all of them if the zoom allows; does nothing when asked for the same ones again.</summary>
    public Routine MoveToNations(Nation[] nations) => StartRoutine(MoveTo(nations));

    public Routine ResetPositionAndZoom(bool animated)
    {
        Stop();
        return StartRoutine(GoTo(() => room!.resetPosition, animated));
    }

    /// <summary>Back to the zoom that the player chose, where the camera is now.</summary>
    public Routine ResetToUserDefinedZoom(bool animated)
    {
        Stop();
        Vector3 place = CameraPosition;
        return StartRoutine(GoTo(FindTarget, animated));

        Vector3 FindTarget() =>
            room!.RestrictedPosition(UserDefinedZoom < 0 ? place : place with { Z = room.CalculateZForNormalizedZoom(UserDefinedZoom) });
    }

    /// <summary>Looks at a part of the map from as near as it fits, above what the tools cover.</summary>
    public void FocusOn(SKRect bounds)
    {
        float extent = MathF.Max(bounds.Width, bounds.Height) / 2, distance = 356 - 3.144f * MathF.Max(extent, 320);
        FocusOn(new Vector3(bounds.MidX, bounds.MidY + distance * Slope * wheelHeight / InterfaceHeight, 0), distance);
    }

    public void FocusOn(Vector3 center, float zoomDistance)
    {
        if (room is null)
            return;

        float half = Space.ToRadians(camera.FieldOfView) / 2, tilt = GetTiltAt(zoomDistance);
        float up = (MathF.Tan(half - tilt) - MathF.Tan(half)) * zoomDistance;
        Vector3 target = room.RestrictedPosition(new Vector3(center.X, center.Y - up, zoomDistance));
        if (Vector3.Distance(target, Transform.Position) < FOCUS_DISTANCE_THRESHOLD)
            return;

        Stop();
        Routine = StartRoutine(_MoveTo(target));
    }

    /// <summary>Goes on to where some land lies clear of all panels.</summary>
    public void KeepInSight(SKRect land)
    {
        if (room is null || room.BringIntoSight(goal, land) is var target && target == goal)
            return;

        Stop();
        Routine = StartRoutine(_MoveTo(target));
    }

    /// <summary>Lets the map rise until a wheel no longer covers a place; without a place it sinks back.</summary>
    public void RiseAboveWheel(Vector3? place)
    {
        if (room is null || (place is null && room.OpenWheel == 0))
            return;

        room.OpenWheel = place is null ? 0 : wheelHeight / InterfaceHeight;
        Vector3 target = goal;   // it may still be on its way to what was chosen just before
        if (place is { } covered)
        {
            var sight = new MapSight(-goal.Z, GetTiltAt(goal.Z), Slope, camera.Aspect);
            target.Y = MathF.Min(target.Y, covered.Y - sight.GetUp((wheelHeight + CHIP) / InterfaceHeight));
        }

        target = room.RestrictedPosition(target);
        if (target == goal)
            return;

        Stop();
        Routine = StartRoutine(_MoveTo(target));
    }

    /// <summary>Stays where it is.</summary>
    public void Stop()
    {
        lastNationsMovedTo.Clear();
        Routine?.Stop();
        moving = false;
        goal = Transform.Position;
    }

    // Who sees the whole map goes on seeing all of it. Who has come nearer keeps his distance, and his place if he can.
    private void GlideIntoRoom()
    {
        CameraRoom before = room!;
        bool showsAll = goal.Z < before.minZ + 1;
        room = new CameraRoom(FindView()) { OpenWheel = before.OpenWheel };
        needsRoom = false;
        if (UserDefinedZoom > 0)
            UserDefinedZoom = MathF.Max(0, room.CalculateNormalizedZoomFactor(before.CalculateZForNormalizedZoom(UserDefinedZoom)));
        Settle();

        Vector3 target = room.RestrictedPosition(showsAll ? goal with { Z = room.minZ } : goal);
        if (Vector3.Distance(target, goal) < 1)
            return;

        Routine?.Stop();
        Routine = StartRoutine(moving ? _MoveTo(target) : Glide(target, Motion.SLOW));
    }

    private void UpdateFollowCamera(bool follow)
    {
        if (!follow && SceneObject.ActiveInHierarchy)   // that of a card's closed preview hears it too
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
        if (lastNationsMovedTo is [var own] && own == nation)   // else another move took over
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
            (from, to) = (Vector3.Min(from, place), Vector3.Max(to, place));
        }

        yield return GoTo(() => AbovePlace((from + to) / 2, Transform.Position.Z), animated: true);
    }

    private NationViewController? ViewOf(Nation nation) => MapViewController?.GetNationViewController(nation.NationId);

    // The tilted camera looks ahead, so it stands a little before what it shows in the middle.
    private Vector3 AbovePlace(Vector3 place, float z) =>
        room!.RestrictedPosition(new Vector3(place.X, place.Y + z * MathF.Tan(GetTiltAt(z)), z));

    private float GetTiltAt(float z) => Space.ToRadians(CalculateTiltForZoom(room!.CalculateNormalizedZoomFactor(z)));

    private IEnumerator GoTo(Func<Vector3> target, bool animated)
    {
        yield return Wait.Until(() => room is not null);
        if (animated)
            yield return Routine = StartRoutine(_MoveTo(target()));
        else
            Place(target());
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
        return Routines.Over(seconds, share =>
        {
            float eased = share * share * share * (share * (6 * share - 15) + 10);
            Transform.Position = Vector3.Lerp(origin, destination, eased);
            Settle();
        });
    }
}
