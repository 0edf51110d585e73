/*
 * Plans reinforcements for one of the player's own territories, and turns an exception during
 * planning into log entries instead of passing it on.
 */
namespace EmberAndOath.Client;

public class ReinforceTool : TerritoryCardTool
{
    /// <summary>If it fails, the log says what was missing, and the tool stays active.</summary>
    public override void CreateAction(Player localPlayer)
    {
        try
        {
            base.CreateAction(localPlayer);
        }
        catch (Exception error)
        {
            if (card is null)
                Log.Info("null card!");
            if (localPlayer is null)
                Log.Info("null local player!");
            // This is null until Pick has set it, so a call of CreateAction before the first pick
            // ends up here.
            if (selectedNation is null)
                Log.Info("null selectedNation!");
            Log.Error("The reinforcements can't be planned", error);
        }
    }

    protected override TerritoryCardAction Create(int target) => new ReinforcementsAction(UserId, target, CardId);
}
