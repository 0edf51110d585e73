using System.Collections;
using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// A window onto something larger. The content is dragged or turned by the wheel, glides on after a fling and springs
/// back from its ends.
/// </summary>
public class ScrollView : Widget, IDragHandler, IWheelHandler, IPressHandler
{
    /// <summary>How much of the speed is left after a second of gliding.</summary>
    private const float GLIDE = 0.135f;

    private const float SLOWEST = 12;
    private const float SPRING_SECONDS = 0.1f;

    private Widget? content;
    private Vector2 scrolled, velocity;
    private Routine? gliding;
    private bool isDragged;

    public ScrollView()
    {
        Touchable = true;
        SceneObject.Add(new Mask());
    }

    public Signal<Vector2> onScrolled = new();

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Units that one notch of the wheel moves the content.</summary>
    public float WheelStep { get; set; } = 40;

    /// <summary>What scrolls. In a direction in which the view doesn't scroll, it is as large as the view.</summary>
    public Widget Content
    {
        get => content ?? throw new InvalidOperationException($"{this} has no content");
        set
        {
            content = value;
            AddChild(value);
            value.SceneObject.Add(new SizeWatcher(this));
            value.Rect.Cache.SkipsHiddenChildren = true;
            value.Rect.SetAnchors(new Vector2(0, Vertical ? 1 : 0), new Vector2(Horizontal ? 0 : 1, 1), new Vector2(0, 1));
            value.Rect.SizeDelta = new Vector2(Horizontal ? value.Width : 0, Vertical ? value.Height : 0);
            value.Rect.AnchoredPosition = Vector2.Zero;
        }
    }

    /// <summary>How far the content has moved left and up, in units.</summary>
    public Vector2 Scrolled
    {
        get => scrolled;
        set
        {
            if (scrolled == value)
                return;

            scrolled = value;
            Content.Rect.AnchoredPosition = new Vector2(-scrolled.X, scrolled.Y);
            Content.Rect.LookChanged();   // other children are in sight now
            onScrolled.Invoke(scrolled);
        }
    }

    /// <summary>A pointer holds it at this moment.</summary>
    public bool IsDragged => isDragged;

    /// <summary>How far it can scroll in both directions.</summary>
    public Vector2 Range => Vector2.Max(Vector2.Zero, Content.Rect.Size - Rect.Size);

    /// <summary>Units a second. Setting <see cref="Scrolled"/> doesn't change it.</summary>
    public Vector2 Velocity
    {
        get => velocity;
        set
        {
            velocity = value;
            if (velocity != Vector2.Zero)
                Glide();
        }
    }

    /// <summary>1 at the top, 0 at the bottom.</summary>
    public float VerticalPosition
    {
        get => Range.Y <= 0 ? 1 : 1 - scrolled.Y / Range.Y;
        set => Scrolled = scrolled with { Y = (1 - value) * Range.Y };
    }

    /// <summary>0 at the left, 1 at the right.</summary>
    public float HorizontalPosition
    {
        get => Range.X <= 0 ? 0 : scrolled.X / Range.X;
        set => Scrolled = scrolled with { X = value * Range.X };
    }

    /// <summary>Scrolls just far enough to show a widget of the content.</summary>
    public void Reveal(Widget widget, float roomBelow = 0)
    {
        Vector2 min = ToLocal(widget.Transform.ToWorld(new Vector3(widget.Rect.Min, 0)));
        Vector2 max = ToLocal(widget.Transform.ToWorld(new Vector3(widget.Rect.Max, 0)));
        float right = MathF.Max(0, max.X - Rect.Max.X) - MathF.Max(0, Rect.Min.X - min.X);
        float down = MathF.Max(0, Rect.Min.Y + roomBelow - min.Y) - MathF.Max(0, max.Y - Rect.Max.Y);
        velocity = Vector2.Zero;
        Scrolled = Vector2.Clamp(scrolled + new Vector2(Horizontal ? right : 0, Vertical ? down : 0), Vector2.Zero, Range);
    }

    public void OnPress(Pointer pointer)
    {
        velocity = Vector2.Zero;
        Pages?.Hold();
    }

    public void OnRelease(Pointer pointer)
    {
        if (!pointer.IsDragging)
            Pages?.Settle(Vector2.Zero);
    }

    public virtual void OnBeginDrag(Pointer pointer)
    {
        isDragged = true;
        velocity = Vector2.Zero;
        StopRoutine(gliding);
        gliding = null;
    }

    public virtual void OnDrag(Pointer pointer)
    {
        Vector2 step = Allowed(new Vector2(-pointer.Delta.X, pointer.Delta.Y) / Transform.WorldScale.X);
        Vector2 beyond = scrolled - Vector2.Clamp(scrolled, Vector2.Zero, Range);
        // Beyond an end the content follows ever more slowly.
        Vector2 resistance = Vector2.One / (Vector2.One + Vector2.Abs(beyond) / (Rect.Size * 0.15f + Vector2.One));
        Scrolled += step * resistance;
        if (GameTime.RealDelta > 0)
            velocity = Vector2.Lerp(velocity, step / GameTime.RealDelta, MathF.Min(1, GameTime.RealDelta * 15));
    }

    public virtual void OnEndDrag(Pointer pointer)
    {
        isDragged = false;
        if (Pages is { } pages)
            pages.Settle(velocity);
        else
            Glide();
    }

    public void OnWheel(Pointer pointer)
    {
        velocity = Vector2.Zero;
        if (Pages is { } pages)
        {
            pages.Turn(pointer.Wheel);
            return;
        }

        Vector2 notches = Vertical ? new Vector2(pointer.Wheel.X, -pointer.Wheel.Y) : new Vector2(pointer.Wheel.X - pointer.Wheel.Y, 0);
        Scrolled = Vector2.Clamp(scrolled + Allowed(notches * WheelStep), Vector2.Zero, Range);
    }

    protected override void OnEnable() => ReturnToContent();

    protected override void OnResized() => ReturnToContent();

    protected override void OnDisable()
    {
        velocity = Vector2.Zero;
        gliding = null;
        isDragged = false;
    }

    private PageSnap? Pages => SceneObject.Get<PageSnap>();

    private Vector2 Allowed(Vector2 step) => new(Horizontal ? step.X : 0, Vertical ? step.Y : 0);

    // Rows may have gone, or the room for them may have grown, while the end of the list was in sight.
    private void ReturnToContent()
    {
        if (content is not null && !isDragged && Pages is null && scrolled != Vector2.Clamp(scrolled, Vector2.Zero, Range))
            Glide();
    }

    private void Glide()
    {
        if (SceneObject.ActiveInHierarchy && gliding is null or { IsFinished: true })
            gliding = StartRoutine(GlideOn());
    }

    private IEnumerator GlideOn()
    {
        while (true)
        {
            yield return null;
            float seconds = GameTime.RealDelta;
            Vector2 beyond = scrolled - Vector2.Clamp(scrolled, Vector2.Zero, Range);
            if (beyond != Vector2.Zero)
            {
                velocity *= MathF.Exp(-seconds / SPRING_SECONDS);
                Scrolled += velocity * seconds - beyond * (1 - MathF.Exp(-seconds / SPRING_SECONDS));
            }
            else
            {
                velocity *= MathF.Pow(GLIDE, seconds);
                Scrolled += velocity * seconds;
            }

            if (velocity.Length() < SLOWEST && beyond.Length() < 0.5f)
                break;
        }

        velocity = Vector2.Zero;
        Scrolled = Vector2.Clamp(scrolled, Vector2.Zero, Range);
    }

    private sealed class SizeWatcher(ScrollView view) : Component
    {
        protected override void OnResized() => view.ReturnToContent();
    }
}
