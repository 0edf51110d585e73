/*
 * Points a flat camera at the territories of the game and keeps them in view. Build places the
 * camera above the map. AnimateToTerritories measures the territories, remembers their bounds in
 * framed and starts a routine that eases position and size towards them. When the window changes,
 * FollowWindow computes the target again from the same bounds and jumps to it. Both ways go
 * through Look, which fits the firelight after each change.
 */
using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The camera of the casual game, which looks straight down. It moves once, to the territories of the game.</summary>
public sealed class CasualCameraController : Component
{
    private static readonly Vector3 ABOVE_THE_WORLD = new(1000, 640, -1000);
    private const float SIZE_OF_THE_WORLD = 760;

    public required Camera camera;
    public required Firelight firelight;
    public required CasualGameAssetHelper assetHelper;

    /// <summary>
    /// Null until AnimateToTerritories has run, so a window that changes earlier leaves the camera
    /// where Build put it.
    /// </summary>
    private SKRect? framed;

    public Camera Camera => camera;

    /// <summary>Half of the height that the camera shows, in units of the map.</summary>
    public float OrthographicSize => camera.FlatHeight / 2;

    public static CasualCameraController Build(CasualGameAssetHelper assetHelper)
    {
        var camera = new Camera { FlatHeight = 2 * SIZE_OF_THE_WORLD };
        var controller =
            new CasualCameraController { camera = camera, firelight = new Firelight { camera = camera }, assetHelper = assetHelper };
        var holder = new SceneObject("Camera", camera, controller);
        holder.Transform.LocalPosition = ABOVE_THE_WORLD;
        holder.AddChild(new SceneObject("Firelight", controller.firelight));
        return controller;
    }

    public void AnimateToTerritories(IEnumerable<CasualTerritory> territories)
    {
        SKRect bounds = GeometryUtils.GetBounds([.. territories.Select(territory => territory.GetCenterPosition().AsVector2())]);
        // Inflate moves each side outwards, so half the offset on each side makes the bounds
        // larger by the whole offset in both directions.
        bounds.Inflate(assetHelper.cameraBoundsOffset / 2, assetHelper.cameraBoundsOffset / 2);
        framed = bounds;
        StartRoutine(_AnimateTo(PositionFor(bounds), SizeFor(bounds)));
    }

    protected override void OnEnable() => Screen.Resized += FollowWindow;

    protected override void OnDisable() => Screen.Resized -= FollowWindow;

    private IEnumerator _AnimateTo(Vector3 targetPosition, float targetOrthographicSize)
    {
        Vector3 position = Transform.Position;
        float size = OrthographicSize;
        for (float elapsed = 0; elapsed < assetHelper.cameraZoomDuration; elapsed += GameTime.Delta)
        {
            // The clamp keeps a curve that swings beyond 0 or 1 from moving the camera past its
            // start or target. Without a curve, the movement is even.
            float share = Math.Clamp((assetHelper.cameraZoomCurve ?? Curve.Straight).Evaluate(elapsed / assetHelper.cameraZoomDuration), 0, 1);
            Look(Vector3.Lerp(position, targetPosition, share), float.Lerp(size, targetOrthographicSize, share));
            yield return null;
        }

        // The last pass of the loop usually stops short of the end, and with a duration of 0 there
        // is no pass at all, so the exact target is set here.
        Look(targetPosition, targetOrthographicSize);
    }

    // Keeps all territories visible when the window changes, because the player can't move the camera.
    private void FollowWindow()
    {
        if (framed is not { } bounds)
            return;

        // A routine that is still running would move the camera back towards the target for the
        // old window in the next frame.
        StopAllRoutines();
        Look(PositionFor(bounds), SizeFor(bounds));
    }

    private Vector3 PositionFor(SKRect bounds) => new(bounds.MidX, bounds.MidY - assetHelper.cameraAdOffset, Transform.Position.Z);

    /// <summary>
    /// Takes the height of the bounds or the height at which their width fits, whichever is larger.
    /// Bounds 400 wide and 200 high at an aspect of 1.6 need max(200, 250) / 2 = 125.
    /// </summary>
    private float SizeFor(SKRect bounds) => MathF.Max(bounds.Height, bounds.Width / camera.Aspect) / 2;

    private void Look(Vector3 position, float orthographicSize)
    {
        Transform.Position = position;
        camera.FlatHeight = 2 * orthographicSize;
        firelight.Fit();
    }
}
