namespace EmberAndOath.Client;

/// <summary>The way into a queue: its button, or a lock that says when it opens. A tap on either is reported.</summary>
public sealed class QueueEntry : Widget
{
    public readonly EmberButton playButton;
    public readonly Button lockButton;

    public Signal OnChosen = new();

    /// <summary>Raised with whether it is locked now.</summary>
    public Signal<bool> OnLockChanged = new();

    private readonly SymbolPill lockLabel = new() { Symbol = "Hourglass", Place = Place.At(Spot.BOTTOM) };

    public QueueEntry(EmberButton playButton)
    {
        Touchable = false;
        lockButton = new Button
        {
            Place = Place.Fill(), Active = false, Children = [new LockMark { Size = 160, Place = Place.At(Spot.TOP) }, lockLabel],
        };
        Children = [this.playButton = playButton, lockButton];
        playButton.onClick += OnChosen.Invoke;
        lockButton.onClick += OnChosen.Invoke;
    }

    /// <summary>Why it is closed, ready to be read; none while it is open.</summary>
    public string? Lock
    {
        get;
        set
        {
            if (field == value)
                return;

            lockLabel.Text = (field = value) ?? "";
            playButton.Active = value == null;
            lockButton.Active = value != null;
            OnLockChanged.Invoke(value != null);
        }
    }
}
