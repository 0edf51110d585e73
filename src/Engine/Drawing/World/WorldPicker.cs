using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>Lets pointers reach what the main camera shows: widgets on canvases in the map, then colliders.</summary>
internal sealed class WorldPicker : IPicker
{
    public static readonly WorldPicker INSTANCE = new();

    public void Collect(Vector2 screenPoint, List<SceneObject> hits)
    {
        if (Camera.Main is not { } camera)
            return;

        Ray ray = camera.RayThrough(screenPoint);
        for (int i = Canvas.Shown.Count - 1; i >= 0; i--)
        {
            Canvas canvas = Canvas.Shown[i];
            if (canvas.IsInMap && camera.Shows(canvas.SceneObject.Layer))
                CanvasPicker.CollectOnPlane(canvas, ray.OnPlane(canvas.Transform.Position.Z), hits);
        }

        if (camera.Pick(screenPoint) is { } collider)
            hits.Add(collider.SceneObject);
    }
}
