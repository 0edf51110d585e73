/*
 * Shows the used and allowed number of attacks and moves as a gauge beside a symbol and a caption.
 * Build returns the row for the bench and hands out the view, whose gauge UpdateUI refreshes.
 */
namespace EmberAndOath.Client;

/// <summary>How many of the round's attacks and moves are planned.</summary>
public sealed class AttacksToMakeView : View
{
    public Gauge gauge = null!;

    public static Row Build(out AttacksToMakeView view)
    {
        view = new AttacksToMakeView();
        return ToolPlate.Build(view,
            new SymbolImage { Symbol = "Attack", Size = 66 },
            new Caption { Text = Localization.Say(LocKey.MANUAL_ATTACKS), Height = ToolPlate.HEIGHT },
            Gauge.Build(out view.gauge));
    }

    public void UpdateUI(int attacks, int totalAttacks) => gauge.ShowUsed(attacks, totalAttacks);
}
