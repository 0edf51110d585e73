using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Turns touches on the map into moves of the camera, taps and long presses. While the map is dragged, the point that was touched stays
/// under the finger at every zoom. Touches that begin on the interface are ignored.
/// </summary>
public sealed class GameInputViewController : Component
{
    // The map glides on after a drag. The speeds are in inches a second, the loss is a rate per second.
    private const float SLOWEST_GLIDE = 1.8f, FASTEST_GLIDE = 18, GLIDE_LOSS = 5;
    private const float WHEEL_STEP = 0.22f, WHEEL_SPEED = 14;

    /// <summary>Seconds between taps that belong together.</summary>
    private const float SERIES = 0.4f;

    public required IMapHost gameViewController;
    public required CameraController cameraController;
    public float longPressTime = 0.5f;
    public float dragThresholdInInches = 0.09f;

    private readonly float dpi = Desktop.Window?.DotsPerInch is >= 1 and var dots ? dots : 72;
    private bool validTouch, zoomed, dragged, longPressed;
    private Vector2 startTouchPosition, lastFrameTouchPosition, dragVelocity;
    private float lastTouchDistance, startTouchTime, wheelLeft;
    private (Nation? Nation, IMapTool? Tool, float Time) lastTap;

    // What lay under the finger when it came down. The map may have moved since.
    private ClickableMapElement? touched;

    /// <summary>If false, the map can't be dragged or zoomed, but taps still work.</summary>
    public bool PanAndZoomAllowed { get; set; } = true;

    private bool ShowsInformation => gameViewController.MapInfoMode || gameViewController.ObjectiveInfoMode;

    public int GetTouchCount() => MapFingers.Count;

    public Vector2 GetTouchPosition(int index) => MapFingers.PositionOf(index);

    public bool IsTouchOverUI(int index) => Pointers.IsOverInterface(GetTouchPosition(index));

    public TouchState GetTouchState(int index)
    {
        TouchState state = MapFingers.StateOf(index);
        if (state == TouchState.DOWN)
            validTouch = !IsTouchOverUI(index);
        return state;
    }

    /// <summary>The territory under the mouse.</summary>
    public NationViewController? GetOverNation() => Pick(Pointers.Input.MousePosition, out _) is NationPartView part ? NationOf(part) : null;

    public ClickableMapElement? PickClickableMapElement(int index, out bool isOverUI) => Pick(GetTouchPosition(index), out isOverUI);

    /// <returns>Whether a tool has taken the tap.</returns>
    public bool GenerateTouchEvent(Nation? nation)
    {
        if (ShowsInformation)
        {
            gameViewController.ViewNormalMode();
            return false;
        }

        if (FindTool() is not { } tool)
            return false;

        if (BelongsToSeries(nation, tool))
            return true;

        if (nation != null)
            cameraController.MapViewController?.GetNationViewController(nation.NationId)?.BlinkLight(looped: false, fast: true);
        tool.OnTap(nation);
        return true;
    }

    public bool GenerateLongPressTouchEvent(Nation? nation)
    {
        if (ShowsInformation || FindTool() is not { } tool)
            return false;

        tool.OnLongPress(nation);
        return true;
    }

    protected override void Update()
    {
        if (gameViewController.Game is null)
            return;

        TurnWheel();
        TouchState first = GetTouchState(0), second = GetTouchState(1);
        if (GetTouchCount() >= 2 && validTouch)
            Pinch(first, second);
        else if (GetTouchCount() == 1 && validTouch)
            FollowFinger(first);
        else
            Glide();

        if (validTouch && MapFingers.IsQuickClick)
            FollowFinger(TouchState.RELEASED);
    }

    private void Pinch(TouchState first, TouchState second)
    {
        Vector2 one = GetTouchPosition(0), other = GetTouchPosition(1);
        Vector2 middle = (one + other) / 2;
        float distance = MathF.Max(Vector2.Distance(one, other), 1);
        if (first == TouchState.RELEASED || second == TouchState.RELEASED)
        {
            // The finger that stays on the map goes on dragging from where it is.
            startTouchPosition = second == TouchState.RELEASED ? one : other;
            lastFrameTouchPosition = startTouchPosition;
            dragged = false;
            dragVelocity = Vector2.Zero;
            return;
        }

        if (first == TouchState.HELD && second == TouchState.HELD && PanAndZoomAllowed)
        {
            cameraController.Drag(lastFrameTouchPosition, middle);
            cameraController.Magnify(middle, distance / lastTouchDistance);
        }

        zoomed = true;
        lastTouchDistance = distance;
        lastFrameTouchPosition = middle;
    }

    private void FollowFinger(TouchState state)
    {
        Vector2 position = GetTouchPosition(0);
        if (state == TouchState.DOWN)
            Begin(position);
        else if (state == TouchState.RELEASED)
            End(position);
        else if (dragged)
            Drag(position);
        else if (Vector2.Distance(position, startTouchPosition) > dragThresholdInInches * dpi)
            dragged = true;
        else if (!longPressed && !zoomed && GameTime.Now - startTouchTime >= longPressTime)
            Hold();
    }

    private void Begin(Vector2 position)
    {
        longPressed = false;
        dragged = false;
        zoomed = false;
        startTouchPosition = position;
        lastFrameTouchPosition = position;
        dragVelocity = Vector2.Zero;
        startTouchTime = GameTime.Now;
        wheelLeft = 0;
        touched = PickClickableMapElement(0, out _);
    }

    private void Drag(Vector2 position)
    {
        if (PanAndZoomAllowed)
            cameraController.Drag(lastFrameTouchPosition, position);

        // The speed is averaged over a few frames, as fingers don't move evenly.
        Vector2 speed = (position - lastFrameTouchPosition) / MathF.Max(GameTime.RealDelta, 0.001f);
        dragVelocity = Vector2.Lerp(dragVelocity, speed, 0.4f);
        lastFrameTouchPosition = position;
    }

    private void End(Vector2 position)
    {
        if (dragged)
        {
            Drag(position);
            float speed = dragVelocity.Length();
            if (speed > FASTEST_GLIDE * dpi)
                dragVelocity *= FASTEST_GLIDE * dpi / speed;
        }
        else if (!zoomed && !longPressed)
        {
            Tap();
        }

        dragged = false;
        zoomed = false;
    }

    private void Tap()
    {
        if (ShowsInformation)
            gameViewController.ViewNormalMode();
        else if (touched is not null and not NationPartView)
            touched.OnClick();
        else
            GenerateTouchEvent(touched is null ? null : NationOf(touched)?.Nation);
    }

    // If a long press is refused, it is tried again while the finger stays, and counts as a tap when the finger leaves.
    private void Hold()
    {
        if (touched is NationPartView part)
        {
            longPressed = NationOf(part)?.Nation is { } nation && GenerateLongPressTouchEvent(nation);
        }
        else if (touched is not null)
        {
            touched.OnHeldClick();
            longPressed = true;
        }
    }

    private void Glide()
    {
        if (dragVelocity.Length() <= SLOWEST_GLIDE * dpi)
            return;

        if (PanAndZoomAllowed)
        {
            var middle = new Vector2(Screen.Width, Screen.Height) / 2;
            cameraController.Drag(middle, middle + dragVelocity * GameTime.RealDelta);
        }

        dragVelocity *= 1 - Math.Clamp(GLIDE_LOSS * GameTime.RealDelta, 0, 1);
    }

    // Each notch of the wheel zooms over a few frames, so that the map doesn't jump.
    private void TurnWheel()
    {
        float notches = Pointers.Input.Wheel.Y;
        Vector2 mouse = Pointers.Input.MousePosition;
        if (notches != 0 && PanAndZoomAllowed && !Pointers.IsOverInterface(mouse))
            wheelLeft += notches * WHEEL_STEP;
        if (MathF.Abs(wheelLeft) < 0.001f)
            return;

        float step = wheelLeft * (1 - MathF.Exp(-WHEEL_SPEED * GameTime.RealDelta));
        wheelLeft -= step;
        cameraController.Magnify(mouse, MathF.Exp(step));
    }

    // Quick taps on the same territory, such as those that place troops, belong to the tool of the first one. If the match has activated the
    // next tool meanwhile, the taps that are left over are ignored.
    private bool BelongsToSeries(Nation? nation, IMapTool tool)
    {
        float now = GameTime.RealNow;
        bool goesOn = nation != null && nation == lastTap.Nation && now - lastTap.Time < SERIES;
        lastTap = (nation, goesOn ? lastTap.Tool : tool, now);
        return lastTap.Tool != tool;
    }

    private IMapTool? FindTool() => gameViewController is { Game: { } game, ActiveTool: { } tool }
        && game.GetLocalPlayer() is { } player && gameViewController.CanMakeActions(player) ? tool : null;

    private ClickableMapElement? Pick(Vector2 position, out bool isOverUI)
    {
        isOverUI = Pointers.IsOverInterface(position);
        return isOverUI ? null : FindChip(position) ?? cameraController.Camera.Pick(position)?.SceneObject.Get<ClickableMapElement>();
    }

    // A touch on a territory's chip counts for that territory, even where the chip lies over a neighbour or the sea.
    private NationPartView? FindChip(Vector2 position) =>
        cameraController.MapViewController?.FindChipAt(cameraController.Camera.ScreenToPlane(position))?.SceneObject.GetBelow<NationPartView>();

    private static NationViewController? NationOf(ClickableMapElement part) => part.SceneObject.GetInParents<NationViewController>();
}
