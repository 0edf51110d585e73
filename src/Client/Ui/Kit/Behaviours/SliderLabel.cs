namespace EmberAndOath.Client;

/// <summary>Shows the value of a slider on a label.</summary>
public sealed class SliderLabel : Component
{
    public required RangeControl slider;
    public required Label label;

    protected override void Start()
    {
        WhileAlive.Listen(slider.onValueChanged, Show);
        Show(slider.Value);
    }

    private void Show(float value) => label.Text = Formats.Write($"{value}");
}
