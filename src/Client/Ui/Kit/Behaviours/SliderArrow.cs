namespace EmberAndOath.Client;

/// <summary>Lets its button move a slider by one step. The button is disabled when the slider is at its end.</summary>
public sealed class SliderArrow : Component
{
    public required RangeControl slider;

    /// <summary>Negative to decrease the value.</summary>
    public float increment = 10;

    protected override void Start()
    {
        Button button = SceneObject.Get<Button>()!;
        WhileAlive.Listen(button.onClick, () => slider.Value += increment);
        WhileAlive.Listen(slider.onValueChanged, Follow);
        Follow();

        void Follow() => button.Interactable = increment > 0 ? slider.Value < slider.Max : slider.Value > slider.Min;
    }
}
