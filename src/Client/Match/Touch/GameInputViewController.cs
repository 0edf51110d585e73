using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Turns fingers on the map into gestures of the camera, taps and long presses. The map lies under the finger like a sheet of
/// paper: what was touched stays there, at every zoom. What begins on the interface is none of its business.
/// </summary>
public sealed class GameInputViewController : Component
{
    // Inches a second.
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

    /// <summary>Off, the map stands still under the fingers; taps still count.</summary>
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

    /// <summary>Whether anybody wanted the tap.</summary>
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
        Vector2 one = GetTouchPosition(0), other = GetTouchPosition(1), middle = (one + other) / 2;
        float distance = MathF.Max(Vector2.Distance(one, other), 1);
        if (first == TouchState.RELEASED || second == TouchState.RELEASED)
        {
            // The finger that stays goes on dragging from where it is.
            startTouchPosition = lastFrameTouchPosition = second == TouchState.RELEASED ? one : other;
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
        longPressed = dragged = zoomed = false;
        startTouchPosition = lastFrameTouchPosition = position;
        dragVelocity = Vector2.Zero;
        startTouchTime = GameTime.Now;
        wheelLeft = 0;
    }

    private void Drag(Vector2 position)
    {
        if (PanAndZoomAllowed)
            cameraController.Drag(lastFrameTouchPosition, position);
        // Over a few frames, as fingers don't move evenly.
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

        dragged = zoomed = false;
    }

    private void Tap()
    {
        ClickableMapElement? element = PickClickableMapElement(0, out bool isOverUI);
        if (isOverUI)
            return;

        if (ShowsInformation)
            gameViewController.ViewNormalMode();
        else if (element is not null and not NationPartView)
            element.OnClick();
        else if (!cameraController.IsMoving)
            GenerateTouchEvent(element is null ? null : NationOf(element)?.Nation);
    }

    // A refused press is tried again while the finger stays, and counts as a tap when it leaves.
    private void Hold()
    {
        ClickableMapElement? element = PickClickableMapElement(0, out _);
        if (element is NationPartView part)
        {
            longPressed = NationOf(part)?.Nation is { } nation && GenerateLongPressTouchEvent(nation);
        }
        else if (element is not null)
        {
            element.OnHeldClick();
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

    // A notch is a jump; the map takes it in a few frames.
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

    // Who places troops tap by tap and goes on after the last one doesn't mean the tool that comes next.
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

    // A chip belongs to its land, even where it lies on the neighbour's or on the sea.
    private NationPartView? FindChip(Vector2 position) =>
        cameraController.MapViewController?.FindChipAt(cameraController.Camera.ScreenToPlane(position))?.SceneObject.GetBelow<NationPartView>();

    private static NationViewController? NationOf(ClickableMapElement part) => part.SceneObject.GetInParents<NationViewController>();
}
