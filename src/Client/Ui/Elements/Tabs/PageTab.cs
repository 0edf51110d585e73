namespace EmberAndOath.Client;

/// <summary>Base of all tabs, with the name and symbol of a page and the number of new things there.</summary>
public abstract class PageTab : Toggle
{
    protected readonly Caption caption = new();
    protected readonly SymbolImage image = new();
    protected readonly Badge badge = new();

    protected PageTab() => SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.QUATERNARY });

    public string Text
    {
        get => caption.Text;
        set => caption.ShowUnlessEmpty(value);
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

    protected override void StateChanged(ControlState state) => UpdateLook();

    protected override void ValueChanged(bool value) => UpdateLook();

    /// <summary>Adapts colours, sizes and places to the tab's state.</summary>
    protected abstract void UpdateLook();
}
