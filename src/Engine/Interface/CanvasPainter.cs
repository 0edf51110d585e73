/*
 * Paints canvases back to front. DrawScreen hands each one outside the map to DrawSheet, which
 * first enters the places of its parents; then DrawNode and DrawContent call each other down the
 * tree, with each rect's cache between them to replay what hasn't changed. DrawContentOf starts
 * the same descent for a canvas in the map. The static fields carry state through the recursion,
 * so only one drawing may run at a time.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Draws canvases: their widgets in tree order, each tree replayed as a picture while it holds still.</summary>
internal static class CanvasPainter
{
    private static readonly Action<SKCanvas, RectTransform> DRAW_CONTENT = DrawContent;

    /// <summary>
    /// A running count; DrawNode takes the difference before and after a subtree as that subtree's
    /// weight.
    /// </summary>
    private static int graphics;
    private static bool isInMap;

    /// <summary>Graphics that were drawn one by one since the start, in place of being replayed.</summary>
    public static long DrawnOneByOne { get; private set; }

    public static void DrawScreen(SKCanvas canvas)
    {
        foreach (Canvas sheet in Canvas.Shown)
        {
            if (!sheet.IsInMap)
                DrawSheet(canvas, sheet);
        }

        Canvas.AnyChanged = false;
        KeptLook.Settle();
    }

    /// <summary>Draws what is on a canvas, around its pivot, wherever the canvas stands.</summary>
    public static void DrawContentOf(Canvas sheet, SKCanvas canvas)
    {
        // Goes straight to the cache and past Enter, so the canvas's own matrix and fade are not
        // applied here.
        isInMap = true;
        sheet.Rect.Cache.Draw(canvas, sheet.Rect, DRAW_CONTENT, isInMap);
        isInMap = false;
    }

    private static void DrawSheet(SKCanvas canvas, Canvas sheet)
    {
        int saved = canvas.Save();
        // Canvases count y upwards and Skia downwards, so the origin moves to the bottom edge and
        // content lies at negative y: on a screen 1080 high, a height of 100 lands at 980.
        canvas.Translate(0, Screen.Height);
        if (EnterParents(canvas, sheet.SceneObject.Parent))
            DrawNode(canvas, sheet.Rect);
        canvas.RestoreToCount(saved);
    }

    // A nested canvas is drawn by itself, but within the places, masks and fades of those it stands in.
    private static bool EnterParents(SKCanvas canvas, SceneObject? parent)
    {
        if (parent?.Rect is not { } rect)
            return true;
        // The recursion comes first, so that matrices and clips are applied from the outermost
        // parent inwards. One invisible parent hides the canvas.
        if (!EnterParents(canvas, parent.Parent) || !Enter(canvas, rect))
            return false;

        parent.Get<Mask>()?.Clip(canvas);
        return true;
    }

    private static void DrawNode(SKCanvas canvas, RectTransform rect)
    {
        int saved = canvas.Save();
        if (Enter(canvas, rect))
        {
            int before = graphics;
            // A replay doesn't run DrawContent for the subtree, so its graphics would go
            // uncounted. The weight from the last real drawing stands in: with 10 before and a
            // weight of 5, the count becomes 15 either way.
            bool isReplayed = !rect.Cache.IsStale;
            rect.Cache.Draw(canvas, rect, DRAW_CONTENT, isInMap);
            if (isReplayed)
                graphics = before + rect.Cache.Weight;
            else
                rect.Cache.Weight = graphics - before;
        }

        // Also closes the layer that Enter may have opened for a fade.
        canvas.RestoreToCount(saved);
    }

    /// <summary>
    /// Returns false, with the canvas untouched, when nothing could be seen. The caller must have
    /// saved the canvas, because the matrix and the layer stay until it restores.
    /// </summary>
    private static bool Enter(SKCanvas canvas, RectTransform rect)
    {
        float alpha = 1;
        foreach (Component component in rect.SceneObject.Components)
        {
            if (component is Group { IsActiveAndEnabled: true } group)
                alpha = Math.Clamp(group.Alpha, 0, 1);
        }

        SKMatrix matrix = rect.DrawMatrix;
        // A zero row in the matrix flattens everything to a line. The skews are checked too, since
        // a quarter turn has zero scales but is visible.
        if (alpha == 0 || (matrix.ScaleX == 0 && matrix.SkewX == 0) || (matrix.ScaleY == 0 && matrix.SkewY == 0))
            return false;

        canvas.Concat(in matrix);
        if (alpha < 1)
        {
            // The layer fades the subtree as one image, so overlapping widgets don't shine through
            // each other. Only the paint's alpha matters.
            using var paint = new SKPaint { ColorF = new SKColorF(0, 0, 0, alpha) };
            canvas.SaveLayer(paint);
        }

        return true;
    }

    private static void DrawContent(SKCanvas canvas, RectTransform rect)
    {
        Mask? mask = null;
        foreach (Component component in rect.SceneObject.Components)
        {
            if (component is Widget { DrawsItself: true, IsActiveAndEnabled: true } widget)
            {
                int saved = canvas.Save();
                // Puts the origin at the rect's top left corner, where widgets start drawing.
                canvas.Translate(rect.Min.X, -rect.Max.Y);
                if (Screen.IsDrawnByProcessor && !isInMap)
                    KeptLook.Draw(canvas, widget);
                else
                    widget.DrawOn(canvas);
                canvas.RestoreToCount(saved);
                graphics++;
                DrawnOneByOne++;
            }
            else if (component is Mask { IsActiveAndEnabled: true } found)
            {
                // Only remembered here: the mask clips the children, not the widgets on its own
                // object.
                mask = found;
            }
        }

        if (rect.SceneObject.ChildCount == 0)
            return;

        int beforeMask = mask is null ? -1 : canvas.Save();
        mask?.Clip(canvas);
        foreach (SceneObject child in rect.SceneObject.Children)
        {
            // Nested canvases are left out, because they have their own turn in the sorted list.
            if (child.Active && child.Rect is { Cache.IsCanvas: false } childRect
                && !(rect.Cache.SkipsHiddenChildren && IsScrolledAway(canvas, childRect)))
                DrawNode(canvas, childRect);
        }

        if (mask is not null)
            canvas.RestoreToCount(beforeMask);
    }

    // What a scroll view has moved out of sight costs nothing. Its content is drawn anew whenever it scrolls.
    private static bool IsScrolledAway(SKCanvas canvas, RectTransform rect)
    {
        const float MARGIN = 100;   // shadows and glows
        SKMatrix matrix = rect.DrawMatrix;
        SKRect bounds = matrix.MapRect(new SKRect(rect.Min.X, -rect.Max.Y, rect.Max.X, -rect.Min.Y));
        // The margin is in the parent's units, so at a scale of 2 it covers 200 pixels.
        bounds.Inflate(MARGIN, MARGIN);
        return canvas.QuickReject(bounds);
    }
}
