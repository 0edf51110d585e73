/*
 * Walks the shown canvases from last to first, and within each the tree of objects, adding what is
 * hit to the caller's list without clearing it. Children go last to first and before their parent,
 * so an empty list ends up with the frontmost hit at index 0. The walk leaves out nested canvases,
 * which get their own turn from Canvas.Shown once the objects above them are checked. Canvases in
 * the map come in through CollectOnPlane instead.
 */
using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>Finds the touchable graphics under a point of the screen, front to back.</summary>
internal static class CanvasPicker
{
    public static void Collect(Vector2 position, List<SceneObject> hits)
    {
        for (int i = Canvas.Shown.Count - 1; i >= 0; i--)
        {
            Canvas canvas = Canvas.Shown[i];
            if (!canvas.IsInMap && IsTouchable(canvas.SceneObject.Parent, position))
                Collect(canvas.SceneObject, position, hits);
        }
    }

    /// <summary>The same for a canvas in the map, with the point already on its plane.</summary>
    public static void CollectOnPlane(Canvas canvas, Vector3 worldPoint, List<SceneObject> hits) =>
        Collect(canvas.SceneObject, new Vector2(worldPoint.X, worldPoint.Y), hits);

    private static void Collect(SceneObject at, Vector2 position, List<SceneObject> hits)
    {
        if (!at.Active || at.Rect is not { } rect)
            return;

        Vector3 local3 = rect.ToLocal(new Vector3(position, rect.Position.Z));
        var local = new Vector2(local3.X, local3.Y);
        if (rect.LocalScale.X == 0 || rect.LocalScale.Y == 0 || at.Get<Group>() is { IsActiveAndEnabled: true, Touchable: false })
            return;

        // A mask limits only what lies below it; the widget on the same object is still tested in
        // full.
        if (at.Get<Mask>() is not { IsActiveAndEnabled: true } mask || mask.Contains(local))
        {
            ReadOnlySpan<SceneObject> children = at.Children;
            for (int i = children.Length - 1; i >= 0; i--)
            {
                if (children[i].Rect is { Cache.IsCanvas: false })
                    Collect(children[i], position, hits);
            }
        }

        // IsHit gets the point relative to the rectangle's middle: with corners (0, 0) and (100,
        // 40), local (60, 20) becomes (10, 0).
        if (at.Get<Widget>() is { IsActiveAndEnabled: true, Touchable: true } widget && widget.IsHit(local - (rect.Min + rect.Max) / 2))
            hits.Add(at);
    }

    // A nested canvas is also subject to the groups and masks that it stands in.
    private static bool IsTouchable(SceneObject? parent, Vector2 position)
    {
        // Climbs until an ancestor has no rectangle; a single untouchable group or missed mask
        // rules out the whole canvas.
        for (SceneObject? at = parent; at?.Rect is { } rect; at = at.Parent)
        {
            Vector3 local = rect.ToLocal(new Vector3(position, rect.Position.Z));
            if (at.Get<Group>() is { IsActiveAndEnabled: true, Touchable: false }
                || at.Get<Mask>() is { IsActiveAndEnabled: true } mask && !mask.Contains(new Vector2(local.X, local.Y)))
                return false;
        }

        return true;
    }
}
