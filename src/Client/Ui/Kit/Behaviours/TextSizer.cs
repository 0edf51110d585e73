/*
 * Checks in each LateUpdate whether the text, the object's size or the controlled axes differ from
 * those of the last pass. If so, it measures the label, limits the result and resizes the object,
 * and the label too if wanted. Refresh only sets a flag, so its effect comes with the next
 * LateUpdate.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Fits the size of its object to a label's text, between limits.</summary>
public class TextSizer : Component
{
    [Flags]
    public enum Mode { None = 0, Horizontal = 1, Vertical = 2, Both = 3 }

    /// <summary>
    /// While this is null nothing is resized, and a requested refresh stays pending.
    /// </summary>
    public Label? Text;

    /// <summary>Whether the label is resized too.</summary>
    public bool ResizeTextObject = true;

    public Vector2 Padding, Offset, MinSize;
    public Vector2 MaxSize = new(1000, float.PositiveInfinity);
    public Mode ControlAxes = Mode.Both;

    private string? _lastText;
    private Mode _lastControlAxes;
    private Vector2 _lastSize;
    private bool _forceRefresh;

    protected virtual float MinX => Controls(Mode.Horizontal) ? MinSize.X : Size.X - Padding.X - Offset.X;

    protected virtual float MinY => Controls(Mode.Vertical) ? MinSize.Y : Size.Y - Padding.Y;

    protected virtual float MaxX => Controls(Mode.Horizontal) ? MaxSize.X : Size.X + Padding.X - Offset.X;

    protected virtual float MaxY => Controls(Mode.Vertical) ? MaxSize.Y : Size.Y - Padding.Y;

    private Vector2 Size => SceneObject.Rect!.Size;

    public virtual void Refresh() => _forceRefresh = true;

    protected override void OnEnable() => Refresh();

    protected override void LateUpdate()
    {
        if (Text == null || (!_forceRefresh && Text.Text == _lastText && ControlAxes == _lastControlAxes && Space.IsSame(Size, _lastSize)))
            return;

        // The maximum includes padding and offset, but the minimum is for the text alone. With
        // Padding.X 20 and Offset.X 10, MaxSize.X 1000 leaves 970 for the text, and MinSize.X 100
        // makes the object at least 120 wide.
        Vector2 room = new(MaxX - Padding.X - Offset.X, MaxY - Padding.Y - Offset.Y);
        Vector2 wanted = Text.GetPreferredSize(room.X);
        float width = wanted.X < MinX ? MinX : MathF.Min(wanted.X, room.X);
        float height = wanted.Y < MinY ? MinY : MathF.Min(wanted.Y, room.Y);
        if (Controls(Mode.Horizontal))
        {
            Resize(Axis.HORIZONTAL, width, Padding.X);
            if (ResizeTextObject)
                Text.Rect.AnchoredPosition = Offset;
        }

        if (Controls(Mode.Vertical))
            Resize(Axis.VERTICAL, height, Padding.Y);

        _lastText = Text.Text;
        // Read after resizing, so that this pass's own change doesn't cause another one.
        _lastSize = Size;
        _lastControlAxes = ControlAxes;
        _forceRefresh = false;
    }

    private void Resize(Axis axis, float text, float padding)
    {
        SceneObject.Rect!.SetSize(axis, text + padding);
        if (ResizeTextObject)
            Text!.Rect.SetSize(axis, text);
    }

    private bool Controls(Mode axis) => (ControlAxes & axis) != 0;
}
