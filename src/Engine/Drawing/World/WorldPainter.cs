/*
 * Holds one shared list of renderers, judges whether the world must be drawn again, and paints it
 * in order. Renderers come and go through Add and Remove, and changes arrive through MarkChanged
 * or Change. DrawScreen alerts the cameras' images, paints the main camera, then records the state
 * that NeedsDrawing compares with next time. The camera overload of Draw measures distances,
 * sorts, gathers what is visible in SEEN and paints that list from its start. The lists and flags
 * are static and unlocked, so calls mustn't overlap on several threads.
 */
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>Knows all renderers, and draws what a camera sees of them in their order.</summary>
internal static class WorldPainter
{
    /// <summary>Seconds between drawings for the sake of what is faint, with a graphics chip and without one.</summary>
    private const double FAINT_PAUSE = 1 / 15.0, FAINT_PAUSE_OF_PROCESSOR = 1 / 6.0;

    private static readonly List<Renderer> RENDERERS = [];
    private static readonly List<Renderer> SEEN = [];
    private static readonly Backdrop BACKDROP = new();
    private static bool isChanged;
    private static int drawnCameras;
    private static bool wasShaking;
    private static double lastDrawn;

    /// <summary>Whether the world looks different from when it was drawn last.</summary>
    public static bool NeedsDrawing
    {
        get
        {
            // Comes first, so without an active camera even a pending isChanged asks for no
            // drawing.
            if (Camera.Active.Count == 0)
                return false;
            if (isChanged || wasShaking || BACKDROP.IsCoarse || drawnCameras != CameraVersion() || IsShaking())
                return true;

            // Drawn 0.1 s ago, faint renderers are due with a graphics chip (1/15 is about 0.067)
            // but not without one (1/6 is about 0.167).
            bool isFaintDue = GameTime.ExactRealNow - lastDrawn >= (Screen.IsDrawnByProcessor ? FAINT_PAUSE_OF_PROCESSOR : FAINT_PAUSE);
            foreach (Renderer renderer in RENDERERS)
            {
                if ((isFaintDue || !renderer.IsFaint) && renderer.NeedsDrawing)
                    return true;
            }

            return false;
        }
    }

    public static void MarkChanged() => isChanged = true;

    /// <summary>Sets a field and has the world drawn again, if the value is a new one.</summary>
    public static void Change<T>(ref T field, T value)
    {
        // An object altered in place still equals itself and stops here; such a change needs
        // MarkChanged.
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;

        field = value;
        isChanged = true;
    }

    /// <summary>
    /// Appends at the end; the next Draw sorts it into place. Mustn't be called while a loop
    /// enumerates RENDERERS, as in RememberLook, because the enumeration would then throw.
    /// </summary>
    public static void Add(Renderer renderer)
    {
        RENDERERS.Add(renderer);
        isChanged = true;
    }

    public static void Remove(Renderer renderer)
    {
        RENDERERS.Remove(renderer);
        isChanged = true;
    }

    public static void DrawScreen(SKCanvas canvas)
    {
        // Has to be asked before the fields below are overwritten, or the images would miss the
        // change.
        if (NeedsDrawing)
        {
            foreach (Camera camera in Camera.Active)
                camera.Image?.WorldChanged();
        }

        foreach (Renderer renderer in RENDERERS)
            renderer.CountStillFrames();
        if (Camera.Main is { } main)
            Draw(canvas, main, BACKDROP);
        else
            BACKDROP.Drop();

        isChanged = false;
        lastDrawn = GameTime.ExactRealNow;
        drawnCameras = CameraVersion();
        wasShaking = IsShaking();   // when it ends, the steady picture is still to be drawn
        foreach (Renderer renderer in RENDERERS)
            renderer.RememberLook();
    }

    public static void Draw(SKCanvas canvas, Camera camera, Backdrop? backdrop = null)
    {
        Projection view = camera.Look();
        foreach (Renderer renderer in RENDERERS)
            renderer.Distance = view.Project(renderer.Transform.LocalToWorld.Translation).Z;

        // Distances belong to this camera, so the shared list is sorted anew for each one. SEEN is
        // filled afterwards and inherits the order.
        Sort();
        SEEN.Clear();
        foreach (Renderer renderer in RENDERERS)
        {
            if (camera.Shows(renderer.SceneObject))
                SEEN.Add(renderer);
        }

        int saved = canvas.Save();
        camera.ShakeCanvas(canvas);
        // The backdrop returns the index of the first renderer still to be painted; without a
        // backdrop all of SEEN is painted from 0.
        for (int i = backdrop?.Draw(canvas, SEEN, view) ?? 0; i < SEEN.Count; i++)
            Draw(canvas, SEEN[i], view);
        canvas.RestoreToCount(saved);
    }

    public static void Draw(SKCanvas canvas, Renderer renderer, in Projection view)
    {
        // After a failure this count undoes saves that the renderer left open, so the next one
        // starts with the same canvas state.
        int saved = canvas.SaveCount;
        try
        {
            renderer.Draw(canvas, view);
        }
        catch (Exception error)
        {
            Log.Error($"{renderer}.{nameof(Renderer.Draw)}", error);
            canvas.RestoreToCount(saved);
        }
    }

    /// <summary>Whether one is drawn above another, whatever their distance.</summary>
    public static bool IsAbove(Renderer? one, Renderer? other) => one is not null && (other is null
        || (one.SortingLayer, one.SortingOrder, one.Order).CompareTo((other.SortingLayer, other.SortingOrder, other.Order)) > 0);

    internal static void Reset()
    {
        RENDERERS.Clear();
        SEEN.Clear();
        BACKDROP.Drop();
        Camera.Reset();
        MeshCollider.Reset();
        isChanged = true;
        lastDrawn = 0;
    }

    // From frame to frame hardly anything changes places, so inserting is faster than sorting anew.
    private static void Sort()
    {
        // Distances 9, 4, 7 within one layer and order: 7 is lifted out, 4 moves right, 9 stays,
        // giving 9, 7, 4.
        for (int i = 1; i < RENDERERS.Count; i++)
        {
            Renderer renderer = RENDERERS[i];
            int at = i;
            for (; at > 0 && Compare(RENDERERS[at - 1], renderer) > 0; at--)
                RENDERERS[at] = RENDERERS[at - 1];
            RENDERERS[at] = renderer;
        }
    }

    private static int Compare(Renderer one, Renderer other)
    {
        if (one.SortingLayer != other.SortingLayer)
            return one.SortingLayer < other.SortingLayer ? -1 : 1;
        if (one.SortingOrder != other.SortingOrder)
            return one.SortingOrder.CompareTo(other.SortingOrder);
        // The greater distance comes first, so nearer renderers cover farther ones; Order settles
        // ties.
        return one.Distance != other.Distance ? other.Distance.CompareTo(one.Distance) : one.Order.CompareTo(other.Order);
    }

    /// <summary>
    /// Sums the transform versions of the active cameras; only whether the sum differs from the
    /// last one matters.
    /// </summary>
    private static int CameraVersion()
    {
        int version = 0;
        foreach (Camera camera in Camera.Active)
        {
            _ = camera.Transform.LocalToWorld;   // so that its next change is counted
            version += camera.Transform.Version;
        }

        return version;
    }

    private static bool IsShaking()
    {
        foreach (Camera camera in Camera.Active)
        {
            if (camera.IsShaking)
                return true;
        }

        return false;
    }
}
