namespace EmberAndOath.Client;

/// <summary>An item of a short list in a pop-up, with a symbol and a sentence.</summary>
public sealed class PointRow : ListRow
{
    public readonly Caption label = new()
    {
        Format = TextStyle.Body(54, 500) with { Wrap = true }, LocalizesAlignment = true, Grow = 1, Width = 0, Height = 136,
    };

    public PointRow(string symbol, LocKey? text = null)
    {
        Touchable = false;
        Width = NoticeView.INNER;
        Height = 144;
        Cells = [new SymbolImage { Symbol = symbol, Size = 88 }, label];
        label.Text = text is { } key ? Localization.Say(key) : "";
    }
}
