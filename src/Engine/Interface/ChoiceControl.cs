using System.Numerics;

namespace EmberAndOath.Engine;

/// <summary>One thing to choose, with a picture where that helps.</summary>
public sealed record Choice(string Text, Sprite? Picture = null);

/// <summary>
/// One of several choices. They show in a list above everything else, which closes once one is chosen or the player clicks
/// elsewhere. Derived classes draw the control and build the list.
/// </summary>
public abstract class ChoiceControl : Control, IClickHandler
{
    public const int NOTHING = -1;

    private const int ABOVE_ALL = 9000;
    private const float SCREEN_MARGIN = 24, GAP = 8;

    private IReadOnlyList<Choice> choices = [];
    private int value = NOTHING, marked = NOTHING;
    private Canvas? sheet;
    private Widget? list;

    /// <summary>Raised with the position of what was chosen.</summary>
    public Signal<int> onValueChanged = new();

    /// <summary>With other choices the value keeps its position, as far as there is one.</summary>
    public IReadOnlyList<Choice> Choices
    {
        get => choices;
        set
        {
            Close();
            choices = value;
            this.value = int.Min(this.value, choices.Count - 1);
            ValueChanged();
        }
    }

    /// <summary>The position of what is chosen, or <see cref="NOTHING"/>.</summary>
    public int Value
    {
        get => value;
        set => Set(value, isSilent: false);
    }

    public Choice? Chosen => value >= 0 ? choices[value] : null;

    public bool IsOpen => sheet != null;

    public override bool TakesTab => IsOpen;

    internal override bool IsInReach => IsOpen || base.IsInReach;   // its own list may lie over it

    /// <summary>Changes the value without raising <see cref="onValueChanged"/>.</summary>
    public void SetSilently(int value) => Set(value, isSilent: true);

    public void Open()
    {
        if (IsOpen || choices.Count == 0 || !CanBeUsed)
            return;

        sheet = new Canvas("Choices", ABOVE_ALL);
        sheet.AddChild(new Elsewhere(this) { Place = Place.Fill() });
        list = BuildList();
        sheet.AddChild(list);
        // A scene that ends takes its list with it.
        SceneObject.Scene!.Root.AddChild(sheet);
        PlaceList();
        Mark(int.Max(value, 0));
        OpenChanged(true);
    }

    public void Close()
    {
        if (!IsOpen)
            return;

        sheet!.SceneObject.Active = false;
        sheet.SceneObject.Destroy();
        sheet = null;
        list = null;
        OpenChanged(false);
    }

    /// <summary>For the rows of the list.</summary>
    public void Choose(int choice)
    {
        Close();
        Pointers.Focus(this, Pointers.ShowsFocus);
        Value = choice;
    }

    public void OnClick(Pointer pointer) => Submit();

    public override void Submit()
    {
        if (IsOpen)
        {
            Choose(marked);
        }
        else if (CanBeUsed)
        {
            onUsed.Invoke();
            Open();
        }
    }

    public override void OnTyped(Typing typing)
    {
        if (typing is not KeyTyped key)
            return;

        int last = choices.Count - 1, from = IsOpen ? marked : value;
        int? to = key.Key switch
        {
            Key.UP => int.Max(from - 1, 0),
            Key.DOWN => int.Min(from + 1, last),
            Key.HOME => 0,
            Key.END => last,
            _ => null,
        };
        if (to is { } choice && last >= 0)
        {
            if (IsOpen)
                Mark(choice);
            else
                Value = choice;
        }
        else if (IsOpen && key.Key is Key.ENTER or Key.SPACE)
        {
            Choose(marked);
        }
        else if (key.Key == Key.TAB)
        {
            Close();
        }
    }

    /// <summary>Builds the list as large as it would like to be. Where the screen is too low it becomes lower, and has to scroll.</summary>
    protected abstract Widget BuildList();

    /// <summary>Marks the row of the open list that Enter would choose.</summary>
    protected abstract void ShowMarked(int choice);

    protected virtual void ValueChanged() { }

    protected virtual void OpenChanged(bool isOpen) { }

    protected override void OnDisable()
    {
        Close();
        base.OnDisable();
    }

    private void Mark(int choice)
    {
        marked = choice;
        ShowMarked(choice);
    }

    private void Set(int wanted, bool isSilent)
    {
        wanted = int.Clamp(wanted, NOTHING, choices.Count - 1);
        if (value == wanted)
            return;

        value = wanted;
        ValueChanged();
        if (!isSilent)
            onValueChanged.Invoke(value);
    }

    // Below the control; above it if the list doesn't fit below and there is more room above.
    private void PlaceList()
    {
        if (sheet == null || list == null)
            return;

        Vector2 min = sheet.ToLocal(Transform.ToWorld(new Vector3(Rect.Min, 0))) - sheet.Rect.Min;
        Vector2 max = sheet.ToLocal(Transform.ToWorld(new Vector3(Rect.Max, 0))) - sheet.Rect.Min;
        float below = min.Y - GAP - SCREEN_MARGIN, above = sheet.Height - max.Y - GAP - SCREEN_MARGIN;
        bool isBelow = below >= list.Height || below >= above;
        float height = MathF.Min(list.Height, isBelow ? below : above);
        float x = Math.Clamp(min.X, SCREEN_MARGIN, MathF.Max(SCREEN_MARGIN, sheet.Width - list.Width - SCREEN_MARGIN));
        float y = isBelow ? sheet.Height - min.Y + GAP : sheet.Height - max.Y - GAP - height;
        list.Place = Place.At(Spot.TOP_LEFT, x, y, list.Width, height);
    }

    /// <summary>Everything around the list.</summary>
    private sealed class Elsewhere : Widget, IPressHandler
    {
        private readonly ChoiceControl control;

        public Elsewhere(ChoiceControl control)
        {
            this.control = control;
            Touchable = true;
        }

        public void OnPress(Pointer pointer) => control.Close();

        public void OnRelease(Pointer pointer) { }

        protected override void OnResized() => control.PlaceList();
    }
}
