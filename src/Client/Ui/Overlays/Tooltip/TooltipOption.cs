namespace EmberAndOath.Client;

/// <summary>An entry of a small menu.</summary>
public sealed class TooltipOption
{
    /// <summary>Prepared for display. Ignored if there is a <see cref="locKey"/>.</summary>
    public string text = "";

    public LocKey? locKey;
    public Action? callback;
    public string? symbol;

    /// <summary>Whether the action can't be undone. Such an entry is shown in red.</summary>
    public bool isFinal;

    public TooltipOption() { }

    public TooltipOption(LocKey locKey, string? symbol, Action callback) => (this.locKey, this.symbol, this.callback) = (locKey, symbol, callback);
}

/// <summary>A small menu and the widget beside which it opens.</summary>
public sealed class TooltipNode
{
    public required RectTransform transform;
    public required TooltipOption[] options;
    public TooltipSide side;

    /// <summary>Opens below a widget in the upper half of the screen and above any other, whatever <see cref="side"/> says.</summary>
    public bool autoSide;
}
