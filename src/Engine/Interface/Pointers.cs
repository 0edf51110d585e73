using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// Turns touches and the mouse into presses, clicks, drags and hovering of what lies under them. Touches come first, each
/// by its id; the mouse counts only while there is none.
/// </summary>
public static class Pointers
{
    /// <summary>A pointer that strays this share of the screen's height from its press is dragging.</summary>
    private const float DRAG_SHARE = 0.01f;

    private static readonly Dictionary<long, Pointer> POINTERS = [];
    private static readonly List<SceneObject> HITS = [];
    private static readonly List<long> ENDED = [];
    private static readonly List<IPicker> PICKERS = [];
    private static Pointer? mouse;
    private static ITouchRule? rule;

    /// <summary>What the player's hands did in this frame.</summary>
    public static Input Input { get; set; } = new();

    /// <summary>Finds things on the map; asked in order after the interface.</summary>
    public static IList<IPicker> Pickers => PICKERS;

    /// <summary>What touches may reach; nothing set means everything. A destroyed component's rule no longer counts.</summary>
    public static ITouchRule? Rule
    {
        get => rule is SceneItem { IsDestroyed: true } ? null : rule;
        set => rule = value;
    }

    /// <summary>The control that the keyboard goes to.</summary>
    public static Control? Focused { get; private set; }

    /// <summary>The focus shows once the player moved it by keys, not after a click.</summary>
    public static bool ShowsFocus { get; private set; }

    public static IEnumerable<Pointer> All => POINTERS.Values;

    public static Pointer? Find(long id) => POINTERS.GetValueOrDefault(id);

    /// <summary>Whether a pointer is over the interface; the map and the rule for touches don't matter.</summary>
    public static bool IsOverInterface(Vector2 position)
    {
        HITS.Clear();
        CanvasPicker.Collect(position, HITS);
        return HITS.Count > 0;
    }

    public static bool IsOverInterface(long id) => Find(id) is { } pointer && IsOverInterface(pointer.Position);

    public static void Focus(Control? control, bool isShown = false)
    {
        Control? before = Focused;
        Focused = control;
        ShowsFocus = isShown;
        if (before != null && before != control)
            before.UpdateState();
        control?.UpdateState();
        if (before == control)
            return;

        if (before != null)
            before.FocusChanged(false);
        if (control != null && Focused == control)
            control.FocusChanged(true);
    }

    /// <summary>Whether a click at this position would now reach the object or something below it.</summary>
    public static bool CanReach(SceneObject target, Vector2 position) => Pick(position) is { } hit && hit.IsBelow(target);

    /// <summary>Whether the player has had time to see it. What is newer covers what lies behind, but can't be pressed yet.</summary>
    public static bool IsSeen(SceneObject? target)
    {
        for (SceneObject? at = target; at is not null; at = at.Parent)
        {
            if (at.Get<Group>() is { IsUnseen: true })
                return false;
        }

        return true;
    }

    internal static void Process()
    {
        ENDED.Clear();
        foreach (Touch touch in Input.Touches)
            Follow(touch);
        foreach (long id in ENDED)
            POINTERS.Remove(id);

        if (Input.Touches.Count == 0)
            FollowMouse();
        else if (mouse is not null)
            LeaveMouse();

        FollowKeys();
    }

    internal static void Reset()
    {
        POINTERS.Clear();
        PICKERS.Clear();
        mouse = null;
        rule = null;
        Focused = null;
        Input = new Input();
    }

    private static void Follow(Touch touch)
    {
        if (!POINTERS.TryGetValue(touch.Id, out Pointer? pointer))
        {
            pointer = new Pointer(touch.Id) { Position = touch.Position };
            POINTERS.Add(touch.Id, pointer);
        }

        Move(pointer, touch.Position);
        if (touch.Phase == TouchPhase.BEGAN)
            Press(pointer);
        if (touch.IsOver)
        {
            Release(pointer, isCanceled: touch.Phase == TouchPhase.CANCELED);
            Hover(pointer, null);
            ENDED.Add(touch.Id);
        }
        else
        {
            Drag(pointer);
        }
    }

    private static void FollowMouse()
    {
        if (mouse is null)
        {
            mouse = new Pointer(Pointer.MOUSE) { Position = Input.MousePosition };
            POINTERS[Pointer.MOUSE] = mouse;
        }

        Move(mouse, Input.MousePosition);
        if (Input.WasPressed(MouseButton.LEFT))
            Press(mouse);
        if (Input.WasReleased(MouseButton.LEFT))
            Release(mouse, isCanceled: false);
        else
            Drag(mouse);

        mouse.Wheel = Input.Wheel;
        if (mouse.Wheel != Vector2.Zero)
            mouse.Target?.GetInParents<IWheelHandler>()?.OnWheel(mouse);
    }

    private static void LeaveMouse()
    {
        Release(mouse!, isCanceled: true);
        Hover(mouse!, null);
        POINTERS.Remove(Pointer.MOUSE);
        mouse = null;
    }

    private static void Move(Pointer pointer, Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.Target = Pick(position);
        Hover(pointer, pointer.Target?.GetInParents<IHoverHandler>());
    }

    private static void Hover(Pointer pointer, IHoverHandler? handler)
    {
        if (ReferenceEquals(pointer.Hovered, handler))
            return;

        IHoverHandler? before = pointer.Hovered;
        pointer.Hovered = handler;
        if (before is not SceneItem { IsDestroyed: true })
            before?.OnHover(false);
        handler?.OnHover(true);
    }

    private static void Press(Pointer pointer)
    {
        pointer.IsPressed = true;
        pointer.IsDragging = false;
        pointer.PressPosition = pointer.Position;
        pointer.StartedOverInterface = IsOverInterface(pointer.Position);
        SceneObject? target = IsSeen(pointer.Target) ? pointer.Target : null;
        pointer.Pressed = target?.GetInParents<IPressHandler>();
        pointer.ClickTarget = target?.GetInParents<IClickHandler>();
        pointer.DragTarget = target?.GetInParents<IDragHandler>();

        Focus(target?.GetInParents<Control>() is { CanBeUsed: true } control ? control : null);
        pointer.Pressed?.OnPress(pointer);
    }

    private static void Drag(Pointer pointer)
    {
        if (!pointer.IsPressed || pointer.DragTarget is null || IsGone(pointer.DragTarget))
            return;

        float tremble = pointer.DragTarget.DragsAtOnce ? 0 : DRAG_SHARE * Screen.Height;
        if (!pointer.IsDragging && Vector2.Distance(pointer.Position, pointer.PressPosition) > tremble)
        {
            pointer.IsDragging = true;
            // Whoever drags a list has not pressed the button in it, unless the button itself is what is dragged.
            if (!ReferenceEquals(pointer.DragTarget, pointer.Pressed))
            {
                ReleasePressed(pointer);
                pointer.ClickTarget = null;
            }

            pointer.DragTarget.OnBeginDrag(pointer);
        }

        if (pointer.IsDragging && pointer.Delta != Vector2.Zero)
            pointer.DragTarget.OnDrag(pointer);
    }

    private static void Release(Pointer pointer, bool isCanceled)
    {
        if (!pointer.IsPressed)
            return;

        pointer.IsPressed = false;
        ReleasePressed(pointer);

        IClickHandler? click = pointer.ClickTarget;
        if (!isCanceled && !pointer.IsDragging && click is not null && !IsGone(click)
            && ReferenceEquals(pointer.Target?.GetInParents<IClickHandler>(), click))
            click.OnClick(pointer);

        if (pointer.IsDragging && pointer.DragTarget is { } dragged && !IsGone(dragged))
            dragged.OnEndDrag(pointer);
        pointer.IsDragging = false;
        pointer.ClickTarget = null;
        pointer.DragTarget = null;
    }

    private static void ReleasePressed(Pointer pointer)
    {
        IPressHandler? pressed = pointer.Pressed;
        pointer.Pressed = null;
        if (pressed is not null && !IsGone(pressed))
            pressed.OnRelease(pointer);
    }

    private static bool IsGone(object handler) => handler is SceneItem { IsDestroyed: true };

    private static SceneObject? Pick(Vector2 position)
    {
        if (Rule is { BlocksEverything: true })
            return null;

        HITS.Clear();
        CanvasPicker.Collect(position, HITS);
        foreach (IPicker picker in PICKERS)
            picker.Collect(position, HITS);

        foreach (SceneObject hit in HITS)
        {
            if (Rule is null || Rule.Allows(hit))
                return hit;
        }

        return null;
    }

    private static void FollowKeys()
    {
        // In order, so that what is typed after Tab goes to the next control even within one frame.
        for (int i = 0; i < Input.Typed.Count; i++)
        {
            Typing typing = Input.Typed[i];
            if (Focused is { IsInReach: false })
                Focus(null);   // a message came in front of it, and the keys are not meant for what lies behind
            if (typing is KeyTyped { Key: Key.TAB } tab && Focused is not { TakesTab: true })
                FocusOrder.Move(tab.Modifiers.HasFlag(Modifiers.SHIFT) ? -1 : 1);
            else if (typing is KeyTyped { Key: Key.ENTER or Key.SPACE, IsRepeat: false } && ShowsFocus
                && Focused is { TakesText: false, CanBeUsed: true })
                Focused.Submit();
            else if (Focused is { CanBeUsed: true })
                Focused.OnTyped(typing);
        }
    }
}
