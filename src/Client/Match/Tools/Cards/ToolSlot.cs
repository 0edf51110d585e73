namespace EmberAndOath.Client;

/// <summary>A row on a card's plate for one chosen territory. The row that the next tap fills is marked.</summary>
public sealed class ToolSlot : ListRow
{
    private readonly Caption detailLabel = new() { Place = Place.Fill(92, 0, 20, 0) };
    private readonly LocKey prompt;

    /// <param name="prompt">Its text while it is empty.</param>
    public ToolSlot(string symbol, LocKey prompt = LocKey.SELECT_TERRITORY)
    {
        this.prompt = prompt;
        (Width, Height) = (500, 88);
        Children = [new SymbolImage { Symbol = symbol, Size = 52, Place = Place.At(Spot.LEFT, 24) }, detailLabel];
    }

    /// <param name="name">As <see cref="LocalPlayerTool.NameOf"/> returns it; null for an empty row.</param>
    public void Show(string? name, bool isNext)
    {
        detailLabel.Text = name ?? Localization.Say(prompt);
        detailLabel.Format = name is null ? TextStyle.SMALL.In(Palette.TEXT_FAINT) : TextStyle.Display(48);
        IsSelected = isNext;
    }
}
