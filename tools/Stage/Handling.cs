using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>
/// Uses controls as a patient player does: waits until one is there, holds still and can be reached, scrolls it into
/// view, and only then clicks.
/// </summary>
public static class Handling
{
    private const float SLOW_PIXELS = 2;
    private const int SWAYING_FRAMES = 20;

    extension(Hands hands)
    {
        /// <summary>Clicks the button, tab, tile or row that has this text. Of several it is the first within reach.</summary>
        public void Press(string text, Component? within = null) => hands.Click(Reach(hands, () => Eyes.Clickables(text, within), $"\"{text}\""));

        public void Press(Widget widget) => hands.Click(hands.Reach(widget));

        /// <summary>Clicks a widget of a view, as soon as there is such a view.</summary>
        public void Press<TView>(Func<TView, Widget> widget) where TView : Component =>
            hands.Click(Reach(hands, () => Eyes.All<TView>().Select(widget), $"a control of {typeof(TView).Name}"));

        /// <summary>A long press.</summary>
        public void Hold(Widget widget, double seconds = 1)
        {
            hands.PointAt(widget);
            hands.Input.Press(MouseButton.LEFT);
            hands.StepSeconds(seconds);
            hands.Input.Release(MouseButton.LEFT);
            hands.Step();
        }

        public void PointAt(Widget widget)
        {
            hands.Input.MoveMouse(Hands.MiddleOf(hands.Reach(widget)));
            hands.Step();
        }

        public void Drag(Widget from, Widget to) => hands.Drag(Hands.MiddleOf(hands.Reach(from)), Hands.MiddleOf(to));

        /// <summary>Types over what a field holds.</summary>
        public void Type(TextControl field, string text)
        {
            hands.Press(field);
            field.SelectAll();
            hands.Press(Key.BACKSPACE);
            hands.Type(text);
        }

        /// <summary>Opens a drop-down and clicks a row of its list.</summary>
        public void Choose(ChoiceControl dropDown, string text)
        {
            hands.Press(dropDown);
            hands.Press(text);
        }

        /// <summary>Drags a slider to a share of its width.</summary>
        public void Slide(RangeControl slider, float share)
        {
            Vector2 middle = Hands.MiddleOf(hands.Reach(slider));
            Vector3 end = slider.Transform.ToWorld(new Vector3(float.Lerp(slider.Rect.Min.X, slider.Rect.Max.X, share), 0, 0));
            hands.Drag(middle, middle with { X = end.X });
        }

        /// <summary>Turns the wheel over a list until a row shows the text. A long list has no other rows than those in sight.</summary>
        public void ScrollTo(string text, Widget list)
        {
            hands.PointAt(list);
            hands.StepUntil(() =>
            {
                if (Eyes.Shows(text, list))
                    return true;
                hands.Input.TurnWheel(-Vector2.UnitY);
                return false;
            });
        }

        /// <summary>Waits until a widget could be clicked.</summary>
        public Widget Reach(Widget widget) => Reach(hands, () => [widget], widget.SceneObject.Path);
    }

    private static Widget Reach(Hands hands, Func<IEnumerable<Widget>> find, string what)
    {
        (Widget? Widget, Vector2 Place) before = default;
        int slowFrames = 0;
        return hands.WaitFor(() =>
        {
            Widget[] usable = [.. find().Where(widget => Eyes.IsShown(widget) && widget is not Control { CanBeUsed: false })];
            Widget? found = usable.FirstOrDefault(IsInReach) ?? usable.FirstOrDefault(ScrollIntoReach);
            if (found is null)
                return null;

            // A screen that is still moving in may ignore the click. A widget that never stops moving is clicked while it is slow.
            float moved = before.Widget == found ? Vector2.Distance(before.Place, Hands.MiddleOf(found)) : float.MaxValue;
            before = (found, Hands.MiddleOf(found));
            slowFrames = moved < SLOW_PIXELS ? slowFrames + 1 : 0;
            return moved == 0 || slowFrames > SWAYING_FRAMES ? found : null;
        }, $"{what} to be within reach");
    }

    private static bool IsInReach(Widget widget) =>
        Pointers.IsSeen(widget.SceneObject) && Pointers.CanReach(widget.SceneObject, Hands.MiddleOf(widget));

    private static bool ScrollIntoReach(Widget widget)
    {
        if (widget.SceneObject.Parent?.GetInParents<ScrollView>() is not { } list || !IsInReach(list))
            return false;

        list.Reveal(widget);
        return IsInReach(widget);
    }
}
