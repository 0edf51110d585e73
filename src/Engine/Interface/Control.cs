using System.Numerics;

namespace EmberAndOath.Engine;

public enum ControlState { REST, HOVER, PRESSED, FOCUSED, DISABLED }

/// <summary>Something that can be used, and shows whether it is pointed at, pressed, focused or disabled.</summary>
public abstract class Control : Widget, IPressHandler, IHoverHandler
{
    private bool interactable = true;
    private bool isHovered, isPressed;

    protected Control() => Touchable = true;

    /// <summary>Raised with the new state, for whoever draws it.</summary>
    public Signal<ControlState> OnStateChanged = new();

    /// <summary>
    /// Raised when the player uses a button, before <see cref="Button.onClick"/>, and before a <see cref="ChoiceControl"/>
    /// opens its list. Other controls don't raise it.
    /// </summary>
    public Signal onUsed = new();

    /// <summary>The control's own switch; a <see cref="Group"/> above can disable it as well.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value)
                return;

            interactable = value;
            UpdateState();
        }
    }

    public ControlState State { get; private set; }

    /// <summary>Whether the keyboard goes to this control.</summary>
    public bool IsFocused => Pointers.Focused == this;

    /// <summary>Whether keys write into it and so mean nothing else while it is focused.</summary>
    public virtual bool TakesText => false;

    /// <summary>Whether Tab means something in it instead of leading on to the next control.</summary>
    public virtual bool TakesTab => false;

    /// <summary>Whether the player could click some part of it now. What a message covers gets no keys either.</summary>
    internal virtual bool IsInReach
    {
        get
        {
            for (float share = 0.1f; share < 1; share += 0.4f)
            {
                Vector3 point = Transform.ToWorld(new Vector3(Rect.Min + Rect.Size * new Vector2(share, 0.5f), 0));
                if (Pointers.CanReach(SceneObject, new Vector2(point.X, point.Y)))
                    return true;
            }

            return false;
        }
    }

    public bool CanBeUsed => interactable && !IsWithin(static group => !group.Interactable || group.IsLeaving);

    public virtual void OnPress(Pointer pointer)
    {
        isPressed = true;
        UpdateState();
    }

    public virtual void OnRelease(Pointer pointer)
    {
        isPressed = false;
        UpdateState();
    }

    /// <summary>Something typed while the keyboard goes to this control, in the order in which it came.</summary>
    public virtual void OnTyped(Typing typing) { }

    public virtual void OnHover(bool isOver)
    {
        isHovered = isOver;
        UpdateState();
    }

    /// <summary>Enter or the space bar on a focused control.</summary>
    public virtual void Submit() { }

    /// <summary>Shows a state until the next real one, for previews that no pointer visits.</summary>
    public void ShowAs(ControlState state)
    {
        State = state;
        StateChanged(state);
        OnStateChanged.Invoke(state);
    }

    protected override void OnEnable() => UpdateState();

    protected override void OnDisable()
    {
        isHovered = false;
        isPressed = false;
        if (IsFocused)
            Pointers.Focus(null);
        UpdateState();
    }

    protected virtual void StateChanged(ControlState state) { }

    /// <summary>The keyboard goes to this control from now on, or no longer.</summary>
    protected internal virtual void FocusChanged(bool isFocused) { }

    internal void UpdateState()
    {
        ControlState state = !interactable || IsWithin(static group => !group.Interactable) ? ControlState.DISABLED
            : isPressed ? ControlState.PRESSED
            : isHovered ? ControlState.HOVER
            : IsFocused && Pointers.ShowsFocus ? ControlState.FOCUSED
            : ControlState.REST;
        if (state != State)
            ShowAs(state);
    }

    private bool IsWithin(Predicate<Group> isSuch)
    {
        for (SceneObject? at = SceneObject; at is not null; at = at.Parent)
        {
            if (at.Get<Group>() is { IsActiveAndEnabled: true } group && isSuch(group))
                return true;
        }

        return false;
    }
}

/// <summary>A control that does something when it is clicked.</summary>
public class Button : Control, IClickHandler
{
    public Signal onClick = new();

    public virtual void OnClick(Pointer pointer) => Submit();

    public override void Submit()
    {
        if (!CanBeUsed)
            return;

        onUsed.Invoke();
        onClick.Invoke();
    }
}

/// <summary>A control that is on or off. In a <see cref="ToggleGroup"/> at most one of several is on.</summary>
public class Toggle : Control, IClickHandler
{
    private bool isOn;
    private ToggleGroup? group;

    public Signal<bool> onValueChanged = new();

    public bool IsOn
    {
        get => isOn;
        set => Set(value, isSilent: false);
    }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Members.Remove(this);
            group = value;
            group?.Members.Add(this);
        }
    }

    /// <summary>Changes the value without raising <see cref="onValueChanged"/>.</summary>
    public void SetSilently(bool value) => Set(value, isSilent: true);

    public void OnClick(Pointer pointer) => Submit();

    public override void Submit()
    {
        if (CanBeUsed && !(isOn && group is { CanBeAllOff: false }))
            IsOn = !isOn;
    }

    protected virtual void ValueChanged(bool value) { }

    private void Set(bool value, bool isSilent)
    {
        if (isOn == value)
            return;

        isOn = value;
        if (value)
            group?.SwitchOffOthers(this, isSilent);
        ValueChanged(value);
        if (!isSilent)
            onValueChanged.Invoke(value);
    }
}

/// <summary>Toggles of which at most one is on.</summary>
public sealed class ToggleGroup
{
    internal readonly List<Toggle> Members = [];

    public bool CanBeAllOff { get; set; }

    public Toggle? Selected => Members.Find(toggle => toggle.IsOn);

    internal void SwitchOffOthers(Toggle selected, bool isSilent)
    {
        foreach (Toggle toggle in Members.ToArray())
        {
            if (toggle == selected)
                continue;
            if (isSilent)
                toggle.SetSilently(false);
            else
                toggle.IsOn = false;
        }
    }
}
