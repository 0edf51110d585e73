namespace EmberAndOath.Client;

/// <summary>
/// A value between two arrow buttons. It only reports clicks on them; its screen then calls <see cref="Show"/> with the new
/// value.
/// </summary>
public sealed class Selector : Widget
{
    private const float RADIUS = 52;

    public readonly RoundButton prevArrow = new() { Symbol = "Left", Radius = RADIUS, Place = Place.At(Spot.LEFT) };
    public readonly RoundButton nextArrow = new() { Symbol = "Right", Radius = RADIUS, Place = Place.At(Spot.RIGHT) };
    public readonly Caption label = new() { Format = TextStyle.Display(66).Centred, Place = Place.Fill(2 * RADIUS + 16, 0, 2 * RADIUS + 16, 0) };

    /// <summary>Raised with -1 for the left arrow and 1 for the right one.</summary>
    public Signal<int> OnStep = new();

    public Selector()
    {
        AddChild(prevArrow);
        AddChild(label);
        AddChild(nextArrow);
        (Width, Height) = (800, 2 * RADIUS + 8);
        prevArrow.onClick += () => OnStep.Invoke(-1);
        nextArrow.onClick += () => OnStep.Invoke(1);
    }

    public void Show(string text, bool hasPrevious = true, bool hasNext = true)
    {
        SetText(text);
        SetPrevButtonEnabled(hasPrevious);
        SetNextButtonEnabled(hasNext);
    }

    public void SetText(string text) => label.Text = text;

    public void SetPrevButtonEnabled(bool enabled) => prevArrow.Interactable = enabled;

    public void SetNextButtonEnabled(bool enabled) => nextArrow.Interactable = enabled;
}
