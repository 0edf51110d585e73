namespace EmberAndOath.Client;

/// <summary>An hourglass and the time that is left, on a dark pill: <c>pill.countdown.RunUntil(offer.endDate)</c>.</summary>
public sealed class TimePill : SymbolPill
{
    public readonly Countdown countdown;

    public TimePill() => countdown = SceneObject.Add(new Countdown(text => Text = text));

    /// <summary>A text that has the time for its one value: "Ends in {0}".</summary>
    public LocKey Sentence
    {
        set => countdown.Wording = Countdown.In(value);
    }
}
