namespace EmberAndOath.Client;

/// <summary>A tab that opens a page: its name, its symbol and how many things are new there. Each kind arranges them in its own way.</summary>
public abstract class PageTab : Toggle
{
    protected readonly Caption caption = new();
    protected readonly SymbolImage image = new();
    protected readonly Badge badge = new();

    protected PageTab() => SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.QUATERNARY });

    public string Text
    {
        get => caption.Text;
        set
        {
            caption.Text = value;
            caption.Active = value.Length > 0;
        }
    }

    public string? Symbol
    {
        get => image.Symbol;
        set => image.Symbol = value;
    }

    public int Count
    {
        get => badge.Count;
        set => badge.Count = value;
    }

    protected override void StateChanged(ControlState state) => Dress();

    protected override void ValueChanged(bool value) => Dress();

    /// <summary>Gives everything the look of its state.</summary>
    protected abstract void Dress();
}
