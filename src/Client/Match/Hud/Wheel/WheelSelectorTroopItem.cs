namespace EmberAndOath.Client;

/// <summary>One amount on the wheel. A tap turns the wheel to it.</summary>
public sealed class WheelSelectorTroopItem : Button
{
    private readonly Label troopLabel;
    private readonly SymbolImage highlightGo;
    private float steps = -1;

    public WheelSelectorTroopItem()
    {
        troopLabel = AddChild(new Label { Place = Place.Fill(22, 0, 22, 0) });
        highlightGo = AddChild(new SymbolImage
        {
            Symbol = "Accept", Color = Palette.VERDIGRIS.Dark, Place = Place.At(Spot.BOTTOM, 0, 8, 40, 40),
        });
        Width = WheelStrip.STEP;
        Height = WheelStrip.HEIGHT;
    }

    /// <summary>The distance from the middle of the wheel: 1 for the numbers beside the one in the middle.</summary>
    public float Steps
    {
        set
        {
            value = MathF.Min(4, MathF.Round(value * 4) / 4);
            if (steps == value)
                return;

            steps = value;
            troopLabel.Format = WheelStrip.NumberFormat(value, troopLabel.Text.Length);
        }
    }

    public void Initialize(int troops, bool hightlight)
    {
        troopLabel.Text = Formats.Number(troops);
        highlightGo.Active = hightlight;
    }
}
