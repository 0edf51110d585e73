using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Darkens the screen except for one widget or place on the map. The hole can glide to the next target.</summary>
public sealed class CutoutViewController : Component
{
    private const float GLIDE_SECONDS = 0.3f, CLOSED = 0.1f;

    private CoverView? view;
    private CutoutMaskImage maskRect = null!;

    // The hole, in units of the canvas and from its middle.
    private Vector2 position, size;
    private Func<Vector2>? target;

    public static CutoutViewController Instance => Screens.Find<CutoutViewController>()!;

    /// <summary>Whether the hole is gliding to a target.</summary>
    public bool highlighting { get; private set; }

    private static Transform uiCanvas => UIManager.Instance.modalUI.Transform;

    public void Show()
    {
        if (view is null)
        {
            view = new CoverView();
            maskRect = new CutoutMaskImage { Place = Place.Fill(-200) };
            UIManager.Instance.modalUI.AddChild(new Page(view) { Children = [maskRect] });
        }

        view.SceneObject.SetAsLastSibling();
        view.Show();
        SetHole(position, size);
    }

    /// <summary>Both arguments are in units of the canvas; the position is counted from its middle.</summary>
    public void SetCutout(Vector2 position, Vector2 size)
    {
        target = null;
        SetHole(position, size);
    }

    public void SetCutoutWorldPos(Vector3 worldPosition, Vector2 size) => SetCutout(ToCanvas(worldPosition), size);

    /// <summary>Glides to a point of the map as the camera shows it, or without a camera to a point of the screen.</summary>
    public void AnimateCutout(Vector2 finalPosition, Vector2 finalSize, Camera? camera)
    {
        var world = new Vector3(finalPosition, 0);
        if (camera is null)
            Glide(() => ToCanvas(world), finalSize);
        else
            Glide(() => UIManager.Instance.modalUI.WorldToCanvas(world, camera), finalSize);
    }

    public void AnimateCutout(RectTransform target, Vector2 finalSize) => 
        Glide(() => target == null ? position : ToCanvas(target.MiddleInWorld()), finalSize);

    public void Hide()
    {
        StopAllRoutines();
        highlighting = false;
        view?.Hide(null);
    }

    protected override void Awake()
    {
        WhileAlive.Listen(Screen.Resized, FollowWindow);
        WhileAlive.Listen(Scenes.Unloaded, Hide);
    }

    private static Vector2 ToCanvas(Vector3 world)
    {
        Vector3 place = uiCanvas.ToLocal(world);
        return new Vector2(place.X, place.Y);
    }

    // Widgets are arranged at the end of the frame.
    private void FollowWindow()
    {
        if (view is { SceneObject.ActiveInHierarchy: true } && !highlighting)
            StartRoutine(Routines.NextFrame(() => SetHole(target?.Invoke() ?? position, size)));
    }

    private void SetHole(Vector2 position, Vector2 size)
    {
        this.position = position;
        this.size = size;
        if (view is null)
            return;

        Vector2 middle = maskRect.Rect.Size / 2;
        maskRect.Hole = SKRect.Create(middle.X + position.X - size.X / 2, middle.Y - position.Y - size.Y / 2, size.X, size.Y);
    }

    private void Glide(Func<Vector2> target, Vector2 finalSize)
    {
        this.target = target;
        StartRoutine(GlideOn(target, finalSize));
    }

    private IEnumerator GlideOn(Func<Vector2> target, Vector2 finalSize)
    {
        highlighting = true;
        // A closed hole opens at the target instead of gliding there.
        Vector2 startSize = size, start = size.Length() <= CLOSED ? target() : position;
        yield return Routines.Over(GLIDE_SECONDS, share => SetHole(Vector2.Lerp(start, target(), share), Vector2.Lerp(startSize, finalSize, share)));
        highlighting = false;
    }

    private sealed class CoverView : View;
}
