/*
 * Puts two troop counters and one territory plate on the bench, then registers the militia tool
 * and the troop tool under their PlayerTools keys. Both tools share the territory plate and the
 * bench's wheel, but each has its own counter.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the tools that place new troops.</summary>
public static class TroopTools
{
    public static void Build(ToolBench bench)
    {
        // Made before the plates because both the troops counter and ReinforcementPlate.Build need
        // this same button.
        var breakdownButton = new RoundButton { Symbol = "Info", Radius = 44 };
        bench.Plates.AddChild(TroopsToDeployView.Build(LocKey.CARD_NAME_DEFENSE_BONUS, "Defend", out TroopsToDeployView militia));
        bench.Plates.AddChild(TroopsToDeployView.Build(LocKey.PLACE_TROOPS, "Troops", out TroopsToDeployView troops, breakdownButton));
        bench.Plates.AddChild(TerritoryPlate.Build(out TerritoryPlate territory));
        bench.Match.startTurnViewController.TroopsToDeployView = troops;
        bench.Add(PlayerTools.PLACE_MILITIA_TROOP_TOOL, new PlaceMilitiaTroopTool
        {
            gameViewController = bench.Match, toolPlate = territory, hexTroopsToDeployView = militia,
            troopAmountWheelSelectorViewController = bench.Wheel,
        });
        bench.Add(PlayerTools.PLACE_TROOP_TOOL, new PlaceTroopTool
        {
            gameViewController = bench.Match, toolPlate = territory, hexTroopsToDeployView = troops,
            troopAmountWheelSelectorViewController = bench.Wheel, breakdown = ReinforcementPlate.Build(bench, breakdownButton),
        });
    }
}
