using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>Moves the keyboard's focus through what could be clicked now: line by line from the top, each from the left.</summary>
internal static class FocusOrder
{
    public static void Move(int direction)
    {
        List<Control> reachable = FindReachable();
        if (reachable.Count == 0)
            return;

        int at = Pointers.Focused is { } focused ? reachable.IndexOf(focused) : -1;
        int next = at < 0 ? (direction > 0 ? 0 : reachable.Count - 1) : (at + direction + reachable.Count) % reachable.Count;
        foreach (ScrollView list in ListsAround(reachable[next]))
            list.Reveal(reachable[next]);
        Pointers.Focus(reachable[next], isShown: true);
    }

    private static List<Control> FindReachable()
    {
        IEnumerable<Control> controls = Canvas.Shown.Where(canvas => !canvas.IsInMap && !canvas.IsNested)
            .SelectMany(canvas => canvas.SceneObject.GetAllBelow<Control>())
            .Where(control => control.CanBeUsed && IsInReach(control));

        // A list is gone through from end to end before what stands beside or below it.
        return [.. controls.OrderBy(control => ReadingPlace(OutermostList(control) ?? (Widget)control)).ThenBy(ReadingPlace)];
    }

    // What a list has scrolled out of sight counts as long as the list itself can be touched.
    private static bool IsInReach(Control control)
    {
        if (Pointers.CanReach(control.SceneObject, MiddleOf(control)))
            return true;

        return control.Touchable && Pointers.Rule?.Allows(control.SceneObject) != false
            && ListsAround(control).Any(list => !list.Rect.Contains(list.ToLocal(new Vector3(MiddleOf(control), 0))))
            && OutermostList(control) is { } outermost && Pointers.CanReach(outermost.SceneObject, MiddleOf(outermost));
    }

    // Wheels and carousels, which snap to pages, are turned in their own way.
    private static IEnumerable<ScrollView> ListsAround(Control control)
    {
        for (SceneObject? at = control.SceneObject.Parent; at is not null; at = at.Parent)
        {
            if (at.Get<ScrollView>() is { } list && at.Get<PageSnap>() is null)
                yield return list;
        }
    }

    private static ScrollView? OutermostList(Control control) => ListsAround(control).LastOrDefault();

    private static (float Line, float X) ReadingPlace(Widget widget)
    {
        Vector2 middle = MiddleOf(widget);
        return (MathF.Round(-middle.Y / (40 * ScreenScaler.Scale)), middle.X);
    }

    private static Vector2 MiddleOf(Widget widget)
    {
        Vector3 middle = widget.Transform.ToWorld(new Vector3((widget.Rect.Min + widget.Rect.Max) / 2, 0));
        return new Vector2(middle.X, middle.Y);
    }
}
