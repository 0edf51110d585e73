namespace EmberAndOath.Client;

/// <summary>An entry of a small menu.</summary>
public sealed class TooltipOption
{
    /// <summary>Ready for a label. The key wins where there is one.</summary>
    public string text = "";

    public LocKey? locKey;
    public Action? callback;
    public string? symbol;

    /// <summary>It can't be undone, and is written in wax.</summary>
    public bool isFinal;

    public TooltipOption() { }

    public TooltipOption(LocKey locKey, string? symbol, Action callback) => (this.locKey, this.symbol, this.callback) = (locKey, symbol, callback);
}

/// <summary>A small menu, and the widget that it belongs to.</summary>
public sealed class TooltipNode
{
    public required RectTransform transform;
    public required TooltipOption[] options;
    public TooltipSide side;

    /// <summary>Below what stands in the upper half of the screen, above the rest.</summary>
    public bool autoSide;
}
