/*
 * Turns presses, drags and the wheel into caret moves, selections and scrolling. A press places
 * the caret or selection and keeps the click count, which decides whether a following drag extends
 * by single places, by words or not at all. While a drag lasts, a routine repeats that step beside
 * the drag events.
 */
using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Engine;

// One click puts the caret, two select a word, three all; dragging selects on from there.
public partial class TextControl : IDragHandler, IWheelHandler
{
    private const int DOUBLE_CLICK_MILLISECONDS = 400;
    private const float WHEEL_LINES = 2;

    private int clicks, pressedAt;
    private long lastClick;
    private Vector2 lastClickPosition;
    private Routine? selecting;

    bool IDragHandler.DragsAtOnce => true;

    public override void OnPress(Pointer pointer)
    {
        base.OnPress(pointer);
        if (!CanBeUsed)
            return;

        // Comes before the hit test, because ending a composition lays the text out anew and can
        // move it under the pointer.
        FinishComposition();
        CountClicks(pointer.Position);
        pressedAt = clicks == 2 ? pane.CharacterAt(PointAt(pointer)) : pane.IndexAt(PointAt(pointer));
        if (clicks == 1)
            editor.MoveTo(pressedAt, select: Pointers.Input.Modifiers.HasFlag(Modifiers.SHIFT));
        else if (clicks == 2)
            editor.SelectWordAt(pressedAt);
        else
            editor.SelectAll();
        Changed();
    }

    public override void OnHover(bool isOver)
    {
        base.OnHover(isOver);
        Desktop.Window?.PointAtText(isOver && CanBeUsed);
    }

    protected override void OnDisable()
    {
        Desktop.Window?.PointAtText(false);
        base.OnDisable();
    }

    void IDragHandler.OnBeginDrag(Pointer pointer)
    {
        StopRoutine(selecting);
        selecting = StartRoutine(SelectAlong(pointer));
    }

    void IDragHandler.OnDrag(Pointer pointer) => SelectTo(pointer);

    void IDragHandler.OnEndDrag(Pointer pointer) => StopRoutine(selecting);

    void IWheelHandler.OnWheel(Pointer pointer)
    {
        if (!pane.IsTallerThanRoom)
        {
            SceneObject.Parent?.GetInParents<IWheelHandler>()?.OnWheel(pointer);
            return;
        }

        pane.ScrollBy(-pointer.Wheel.Y * WHEEL_LINES * pane.Caret(0).Height);
        // Changed would lay the text out again and scroll back to the caret or the beginning, so
        // this only redraws.
        Redraw();
    }

    // A pointer that holds still beyond an edge goes on scrolling.
    private IEnumerator SelectAlong(Pointer pointer)
    {
        while (true)
        {
            yield return null;
            SelectTo(pointer);
        }
    }

    private void SelectTo(Pointer pointer)
    {
        if (!IsFocused || clicks > 2)
            return;

        int before = editor.Caret;
        SKPoint point = pane.NearRoom(PointAt(pointer));
        if (clicks == 2)
            editor.SelectWords(pressedAt, pane.CharacterAt(point));
        else
            editor.MoveTo(pane.IndexAt(point), select: true);
        // The routine comes here every frame of a drag; without this check each pass would restart
        // the blinking and redo the layout.
        if (editor.Caret != before)
            Changed();
    }

    private void CountClicks(Vector2 position)
    {
        bool isNext = WallClock.Milliseconds - lastClick < DOUBLE_CLICK_MILLISECONDS
            && Vector2.Distance(position, lastClickPosition) < 0.01f * Screen.Height;
        // Quick clicks near each other count 1, 2, 3 and then 1 again, since 3 % 3 + 1 = 1.
        clicks = isNext ? clicks % 3 + 1 : 1;
        lastClick = WallClock.Milliseconds;
        lastClickPosition = position;
    }

    private SKPoint PointAt(Pointer pointer)
    {
        Vector2 local = ToLocal(new Vector3(pointer.Position, Rect.Position.Z));
        // Local y runs up and the pane's runs down: with the top edge at 50, padding 10 and local
        // y 30, the result is 10.
        return new SKPoint(local.X - Rect.Min.X - padding.Left, Rect.Max.Y - padding.Top - local.Y);
    }
}
