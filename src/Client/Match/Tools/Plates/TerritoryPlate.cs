namespace EmberAndOath.Client;

/// <summary>The name of the territory that gets the new troops.</summary>
public sealed class TerritoryPlate : View
{
    public Caption detailLabel = null!;

    public static Row Build(out TerritoryPlate plate)
    {
        plate = new TerritoryPlate();
        return ToolPlate.Build(plate, new SymbolImage { Symbol = "Territory", Size = 66 },
            plate.detailLabel = new Caption { Format = TextStyle.LABEL, Height = ToolPlate.HEIGHT });
    }
}
