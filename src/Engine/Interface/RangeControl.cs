using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// A number between two ends, set by dragging a knob, by pressing anywhere on its way or by keys. Derived classes draw it.
/// </summary>
public abstract class RangeControl : Control, IDragHandler
{
    private const float KEY_STEPS = 20;

    private float value, min, max = 1;
    private bool hasWholeNumbers;

    public Signal<float> onValueChanged = new();

    public float Value
    {
        get => value;
        set => Set(value, isSilent: false);
    }

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Set(this.value, isSilent: false);
            Redraw();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Set(this.value, isSilent: false);
            Redraw();
        }
    }

    public bool HasWholeNumbers
    {
        get => hasWholeNumbers;
        set
        {
            hasWholeNumbers = value;
            Set(this.value, isSilent: false);
        }
    }

    /// <summary>How far along its way the knob stands, from 0 to 1.</summary>
    public float Share => max > min ? (value - min) / (max - min) : 0;

    bool IDragHandler.DragsAtOnce => true;

    /// <summary>The knob's middle stays half of this away from both ends.</summary>
    protected abstract float KnobWidth { get; }

    private float Step => hasWholeNumbers ? 1 : (max - min) / KEY_STEPS;

    /// <summary>Changes the value without raising <see cref="onValueChanged"/>.</summary>
    public void SetSilently(float value) => Set(value, isSilent: true);

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        Follow(pointer);
    }

    public override void OnTyped(Typing typing)
    {
        if (typing is not KeyTyped key)
            return;

        Value = key.Key switch
        {
            Key.LEFT or Key.DOWN => value - Step,
            Key.RIGHT or Key.UP => value + Step,
            Key.HOME => min,
            Key.END => max,
            _ => value,
        };
    }

    void IDragHandler.OnBeginDrag(Pointer pointer) { }

    void IDragHandler.OnDrag(Pointer pointer) => Follow(pointer);

    void IDragHandler.OnEndDrag(Pointer pointer) { }

    private void Set(float wanted, bool isSilent)
    {
        // While both ends are being set, the upper one may be below the lower one for a moment.
        wanted = Math.Clamp(hasWholeNumbers ? MathF.Round(wanted) : wanted, min, MathF.Max(min, max));
        if (ChangeLook(ref value, wanted) && !isSilent)
            onValueChanged.Invoke(value);
    }

    private void Follow(Pointer pointer)
    {
        float way = Width - KnobWidth;
        if (!CanBeUsed || way <= 0)
            return;

        float x = ToLocal(new Vector3(pointer.Position, Rect.Position.Z)).X - Rect.Min.X - KnobWidth / 2;
        Value = min + Math.Clamp(x / way, 0, 1) * (max - min);
    }
}
