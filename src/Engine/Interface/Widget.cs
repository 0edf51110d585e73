using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using SkiaSharp;

namespace EmberAndOath.Engine;

/// <summary>
/// A component of the interface that brings its own object with a rectangle. A screen's code makes widgets, fills them and
/// adds them last. <see cref="Width"/> and <see cref="Height"/> are its size, and what a row or column should give it.
/// One that shows something overrides <see cref="Draw"/>, which reads the state and never changes it; setters announce
/// with <see cref="ChangeLook{T}"/> that the picture is out of date.
/// </summary>
public abstract class Widget : Component
{
    private static readonly ConcurrentDictionary<Type, bool> DRAWING = new();

    private SKColorF color = new(1, 1, 1);
    private bool wasComplete;

    protected Widget()
    {
        DrawsItself = DRAWING.GetOrAdd(GetType(), OverridesDraw);
        Touchable = DrawsItself;
        SceneObject.WithRect(GetType().Name).Add(this);
    }

    public RectTransform Rect => SceneObject.Rect!;

    public string Name
    {
        get => SceneObject.Name;
        set => SceneObject.Name = value;
    }

    public bool Active
    {
        get => SceneObject.Active;
        set => SceneObject.Active = value;
    }

    public Place Place
    {
        set => value.ApplyTo(Rect);
    }

    public float Width
    {
        get => Rect.Width;
        set
        {
            Sizing.PreferredWidth = value;
            SetSize(Axis.HORIZONTAL, value);
        }
    }

    public float Height
    {
        get => Rect.Height;
        set
        {
            Sizing.PreferredHeight = value;
            SetSize(Axis.VERTICAL, value);
        }
    }

    /// <summary>Its share of the room that is left over along a row or column.</summary>
    public float Grow
    {
        get => SceneObject.Get<LayoutElement>()?.Grow ?? 0;
        set => Sizing.Grow = value;
    }

    /// <summary>Whether it takes the width that its content would like.</summary>
    public bool FitsWidth
    {
        get => SceneObject.Get<SizeFitter>() is { FitsWidth: true };
        set => Fitter.FitsWidth = value;
    }

    public bool FitsHeight
    {
        get => SceneObject.Get<SizeFitter>() is { FitsHeight: true };
        set => Fitter.FitsHeight = value;
    }

    /// <summary>What layouts are told about this widget, beyond what it says itself.</summary>
    public LayoutElement Sizing => SceneObject.Get<LayoutElement>() ?? SceneObject.Add(new LayoutElement());

    /// <summary>Multiplied with everything that it draws. Animations may take it beyond 0 to 1; drawing clamps.</summary>
    public SKColorF Color
    {
        get => color;
        set => ChangeLook(ref color, value);
    }

    /// <summary>Whether it stops touches. What only decorates lets them through.</summary>
    public bool Touchable { get; set; }

    /// <summary>What stands inside, later ones in front.</summary>
    public IEnumerable<Widget> Children
    {
        init
        {
            foreach (Widget child in value)
                AddChild(child);
        }
    }

    /// <summary>Further components for the same object.</summary>
    public IEnumerable<Component> Behaviours
    {
        init
        {
            foreach (Component behaviour in value)
                SceneObject.Add(behaviour);
        }
    }

    internal bool DrawsItself { get; }

    internal KeptLook? Look { get; set; }

    private SizeFitter Fitter => SceneObject.Get<SizeFitter>() ?? SceneObject.Add(new SizeFitter());

    public T AddChild<T>(T widget) where T : Widget => SceneObject.AddChild(widget);

    /// <summary>A point of the screen or map as seen from the pivot.</summary>
    public Vector2 ToLocal(Vector3 world)
    {
        Vector3 local = Transform.ToLocal(world);
        return new Vector2(local.X, local.Y);
    }

    /// <summary>Whether a point, seen from the middle of its rectangle, meets this widget.</summary>
    public virtual bool IsHit(Vector2 point) => MathF.Abs(point.X) <= Width / 2 && MathF.Abs(point.Y) <= Height / 2;

    public override string ToString() => SceneObject.Path;

    /// <summary>Draws with the origin at the rectangle's top left corner and y running down.</summary>
    protected virtual void Draw(SKCanvas canvas) { }

    /// <summary>Sets a field and has the widget drawn again, if the value is a new one.</summary>
    protected bool ChangeLook<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return false;

        field = value;
        Redraw();
        return true;
    }

    protected internal void Redraw()
    {
        ForgetLook();
        Rect.LookChanged();
    }

    protected SKColorF ClampedColor => new(
        Math.Clamp(color.Red, 0, 1), Math.Clamp(color.Green, 0, 1), Math.Clamp(color.Blue, 0, 1), Math.Clamp(color.Alpha, 0, 1));

    internal void ForgetLook() => Look?.Forget();

    internal void DrawOn(SKCanvas canvas)
    {
        (bool, bool) outer = LatePictures.Enter(wasComplete);
        try
        {
            Draw(canvas);
        }
        catch (Exception error)
        {
            Log.Error($"{this}.{nameof(Draw)}", error);
        }

        wasComplete = LatePictures.Leave(this, outer);
    }

    // A row without room for this size has made the widget smaller. Setting the size undoes that, so the row must be arranged again.
    private void SetSize(Axis axis, float size)
    {
        if (size == (axis == Axis.HORIZONTAL ? Rect.Width : Rect.Height))
            return;

        Rect.SetSize(axis, size);
        Rect.LayoutChanged();
    }

    private static bool OverridesDraw(Type type) =>
        type.GetMethod(nameof(Draw), BindingFlags.Instance | BindingFlags.NonPublic, [typeof(SKCanvas)])!.DeclaringType != typeof(Widget);
}

/// <summary>A widget that shows nothing itself and holds others.</summary>
public sealed class Box : Widget;

/// <summary>Shows nothing and only takes touches.</summary>
public sealed class TouchArea : Widget
{
    public TouchArea() => Touchable = true;
}
