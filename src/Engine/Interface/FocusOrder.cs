using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>Moves the keyboard's focus through what could be clicked right now, as one reads: down, then across.</summary>
internal static class FocusOrder
{
    public static void Move(int direction)
    {
        List<Control> reachable = FindReachable();
        if (reachable.Count == 0)
            return;

        int at = Pointers.Focused is { } focused ? reachable.IndexOf(focused) : -1;
        int next = at < 0 ? (direction > 0 ? 0 : reachable.Count - 1) : (at + direction + reachable.Count) % reachable.Count;
        Pointers.Focus(reachable[next], isShown: true);
    }

    private static List<Control> FindReachable()
    {
        var found = new List<(Control Control, Vector3 Position)>();
        foreach (Canvas canvas in Canvas.Shown)
        {
            if (canvas.IsInMap || canvas.IsNested)
                continue;

            foreach (Control control in canvas.SceneObject.GetAllBelow<Control>())
            {
                Vector3 middle = control.Transform.ToWorld(new Vector3((control.Rect.Min + control.Rect.Max) / 2, 0));
                if (control.CanBeUsed && Pointers.CanReach(control.SceneObject, new Vector2(middle.X, middle.Y)))
                    found.Add((control, middle));
            }
        }

        float line = 40 * ScreenScaler.Scale;
        return [.. found.OrderBy(entry => MathF.Round(-entry.Position.Y / line)).ThenBy(entry => entry.Position.X).Select(entry => entry.Control)];
    }
}
