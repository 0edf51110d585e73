/*
 * Extends the plate with a symbol and a caption: SetDescription uses the inherited instruction for
 * the lost territories and the caption for the troops.
 */
namespace EmberAndOath.Client;

public sealed class MoraleBoostToolView : GenericToolView
{
    private readonly Caption troopsLabel = new() { Format = TextStyle.LABEL.In(Palette.VALUE), Height = 76 };

    protected override Widget[] Details => [new SymbolImage { Symbol = "Troops", Size = 66 }, troopsLabel];

    public void SetDescription(string lostTerritories, string troops)
    {
        SetInstruction(lostTerritories);
        troopsLabel.Text = troops;
    }
}
