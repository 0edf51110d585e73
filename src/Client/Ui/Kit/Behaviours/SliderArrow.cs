namespace EmberAndOath.Client;

/// <summary>Lets the button that it sits on move a slider by a step, as long as there is room for that.</summary>
public sealed class SliderArrow : Component
{
    public required RangeControl slider;

    /// <summary>Negative for an arrow that leads down.</summary>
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
