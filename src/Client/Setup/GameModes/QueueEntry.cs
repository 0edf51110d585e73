namespace EmberAndOath.Client;

/// <summary>A button to enter a queue. While the queue is locked, a lock that says when it opens takes its place.</summary>
public sealed class QueueEntry : Widget
{
    public readonly EmberButton playButton;
    public readonly Button lockButton;

    public Signal OnChosen = new();

    /// <summary>Raised with true if the queue is now locked.</summary>
    public Signal<bool> OnLockChanged = new();

    private readonly SymbolPill lockLabel = new() { Symbol = "Hourglass", Place = Place.At(Spot.BOTTOM) };

    public QueueEntry(EmberButton playButton)
    {
        Touchable = false;
        lockButton = new Button
        {
            Place = Place.Fill(), Active = false, Children = [new LockMark { Size = 160, Place = Place.At(Spot.TOP) }, lockLabel],
        };
        this.playButton = playButton;
        Children = [playButton, lockButton];
        playButton.onClick += OnChosen.Invoke;
        lockButton.onClick += OnChosen.Invoke;
    }

    /// <summary>The text that says why the queue is locked. Null if it is open.</summary>
    public string? Lock
    {
        get;
        set
        {
            if (field == value)
                return;

            field = value;
            lockLabel.Text = value ?? "";
            playButton.Active = value == null;
            lockButton.Active = value != null;
            OnLockChanged.Invoke(value != null);
        }
    }
}
