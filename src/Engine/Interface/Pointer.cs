using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>One finger on the screen, or the mouse.</summary>
public sealed class Pointer
{
    public const long MOUSE = -1;

    internal Pointer(long id) => Id = id;

    public long Id { get; }

    public bool IsMouse => Id == MOUSE;

    /// <summary>Pixels from the window's bottom left.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    public bool IsPressed { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>What lies foremost under it, as far as it may be touched.</summary>
    public SceneObject? Target { get; internal set; }

    /// <summary>Whether its last press was over the interface, whatever the rule for touches says.</summary>
    public bool StartedOverInterface { get; internal set; }

    public Vector2 Wheel { get; internal set; }

    internal IPressHandler? Pressed;
    internal IClickHandler? ClickTarget;
    internal IDragHandler? DragTarget;
    internal IHoverHandler? Hovered;
}

/// <summary>Hears when a pointer goes down on it, and when that same pointer comes up anywhere or begins to drag something else.</summary>
public interface IPressHandler
{
    void OnPress(Pointer pointer);

    void OnRelease(Pointer pointer);
}

/// <summary>Hears a press and release on itself without a drag between.</summary>
public interface IClickHandler
{
    void OnClick(Pointer pointer);
}

public interface IDragHandler
{
    /// <summary>Whether every pixel counts. Otherwise a pointer may tremble a little before it drags.</summary>
    bool DragsAtOnce => false;

    void OnBeginDrag(Pointer pointer);

    void OnDrag(Pointer pointer);

    void OnEndDrag(Pointer pointer);
}

public interface IHoverHandler
{
    void OnHover(bool isOver);
}

/// <summary>Hears the wheel, in notches.</summary>
public interface IWheelHandler
{
    void OnWheel(Pointer pointer);
}

/// <summary>Decides what touches may reach. Hits in front that it forbids are skipped, not blocking.</summary>
public interface ITouchRule
{
    bool BlocksEverything { get; }

    bool Allows(SceneObject target);
}

/// <summary>Finds what else lies under a screen point, behind the interface: the things on the map.</summary>
public interface IPicker
{
    void Collect(Vector2 screenPoint, List<SceneObject> hits);
}
