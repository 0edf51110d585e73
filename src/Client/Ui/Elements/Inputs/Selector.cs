namespace EmberAndOath.Client;

/// <summary>A value between two arrows. It only reports steps; its screen knows the values and calls <see cref="Show"/>.</summary>
public sealed class Selector : Widget
{
    private const float RADIUS = 52;

    public readonly RoundButton previousButton = new() { Symbol = "Left", Radius = RADIUS, Place = Place.At(Spot.LEFT) };
    public readonly RoundButton nextButton = new() { Symbol = "Right", Radius = RADIUS, Place = Place.At(Spot.RIGHT) };
    public readonly Caption caption = new() { Format = TextStyle.Display(66).Centred, Place = Place.Fill(2 * RADIUS + 16, 0, 2 * RADIUS + 16, 0) };

    /// <summary>Raised with -1 or 1.</summary>
    public Signal<int> OnStep = new();

    public Selector()
    {
        AddChild(previousButton);
        AddChild(caption);
        AddChild(nextButton);
        (Width, Height) = (800, 2 * RADIUS + 8);
        previousButton.onClick += () => OnStep.Invoke(-1);
        nextButton.onClick += () => OnStep.Invoke(1);
    }

    public void Show(string text, bool hasPrevious = true, bool hasNext = true)
    {
        SetText(text);
        SetPrevButtonEnabled(hasPrevious);
        SetNextButtonEnabled(hasNext);
    }

    public void SetText(string text) => caption.Text = text;

    public void SetPrevButtonEnabled(bool enabled) => previousButton.Interactable = enabled;

    public void SetNextButtonEnabled(bool enabled) => nextButton.Interactable = enabled;
}
