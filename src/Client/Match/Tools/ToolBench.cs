namespace EmberAndOath.Client;

/// <summary>Builds the tools of a match with everything that they show, and hands them to the match.</summary>
public static class ToolBench
{
    private const float PLATES_LOW = 48, PLATES_HIGH = 330;

    /// <returns>Where the new troops of a round are counted.</returns>
    public static TroopsToDeployView Build(SceneObject hud, GameViewController match)
    {
        SceneObject table = hud.AddChild(new Box { Name = "Tools", Place = Place.Fill() }).SceneObject;
        TroopAmountSelectorController wheel = TroopAmountSelectorController.Build(table);
        wheel.OpenChanged += () =>
        {
            if (!wheel.IsOpen)
                match.cameraController.RiseAboveWheel(null);
            match.ToolChanged.Invoke();
        };
        var why = new RoundButton { Symbol = "Info", Radius = 44 };
        var plates = new Row
        {
            Name = "Plates", Place = Place.At(Spot.BOTTOM, 0, PLATES_LOW), FitsWidth = true, Height = ToolPlate.HEIGHT, Spacing = 24,
            Children =
            [
                AttacksToMakeView.Build(out AttacksToMakeView attacks),
                TroopsToDeployView.Build(LocKey.CARD_NAME_DEFENSE_BONUS, "Defend", out TroopsToDeployView militia),
                TroopsToDeployView.Build(LocKey.PLACE_TROOPS, "Troops", out TroopsToDeployView troops, why),
                OrderPlate.Build(out OrderPlate order),
                TerritoryPlate.Build(out TerritoryPlate territory),
            ],
        };
        table.AddChild(plates);
        match.cameraController.platesHeight = PLATES_LOW + ToolPlate.HEIGHT;
        match.cameraController.wheelHeight = PLATES_HIGH + ToolPlate.HEIGHT;
        plates.SceneObject.Add(new RisesAbove { Wheel = wheel, Low = PLATES_LOW, High = PLATES_HIGH });

        match.AddTool(PlayerTools.SELECT_NATION_TOOL, new SelectNationTool { gameViewController = match, toolPlate = ChoicePlate.Build(table, "Territory") });
        match.AddTool(PlayerTools.SET_COMMAND_CENTER_TOOL, new SetCommandCenterTool { gameViewController = match, toolPlate = ChoicePlate.Build(table, "Headquarters") });
        match.AddTool(PlayerTools.OBJECTIVE_SELECTION_TOOL, new SelectObjectiveTool { gameViewController = match, choice = ObjectiveChoice.Build(table) });
        match.AddTool(PlayerTools.END_TURN_TOOL, new EndTurnTool { gameViewController = match });
        match.AddTool(PlayerTools.PLACE_MILITIA_TROOP_TOOL, new PlaceMilitiaTroopTool
        {
            gameViewController = match, toolPlate = territory, hexTroopsToDeployView = militia, troopAmountWheelSelectorViewController = wheel,
        });
        match.AddTool(PlayerTools.PLACE_TROOP_TOOL, new PlaceTroopTool
        {
            gameViewController = match, toolPlate = territory, hexTroopsToDeployView = troops, troopAmountWheelSelectorViewController = wheel,
            breakdown = ReinforcementPlate.Build(table, why),
        });
        match.AddTool(PlayerTools.ATTACK_OR_TRANSFER_TOOL, new AttackOrTransferTool
        {
            gameViewController = match, toolPlate = order, hexAttacksToMakeView = attacks, troopAmountWheelSelectorController = wheel,
        });
        return troops;
    }
}
