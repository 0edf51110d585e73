namespace EmberAndOath.Client;

/// <summary>The time that is left, as plain words: <c>caption.countdown.RunUntil(season.endDate)</c>.</summary>
public sealed class TimeCaption : Caption
{
    public readonly Countdown countdown;

    public TimeCaption() => countdown = SceneObject.Add(new Countdown(text => Text = text));

    /// <summary>A text that has the time for its one value: "Ends in {0}".</summary>
    public LocKey Sentence
    {
        set => countdown.Wording = Countdown.In(value);
    }
}
