/*
 * Builds the two plates for troop orders and registers the tool under its key. The out parameters
 * hand the tool the same views that were added to the bench, while the wheel is the bench's own.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the tool that sends troops from one territory to another.</summary>
public static class MoveTools
{
    public static void Build(ToolBench bench)
    {
        bench.Plates.AddChild(AttacksToMakeView.Build(out AttacksToMakeView attacks));
        bench.Plates.AddChild(OrderPlate.Build(out OrderPlate order));
        bench.Add(PlayerTools.ATTACK_OR_TRANSFER_TOOL, new AttackOrTransferTool
        {
            gameViewController = bench.Match, toolPlate = order, hexAttacksToMakeView = attacks, troopAmountWheelSelectorController = bench.Wheel,
        });
    }
}
