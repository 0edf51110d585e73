namespace EmberAndOath.Client;

/// <summary>Builds the hexagonal layout around the map. The parts that the match calls are stored in it.</summary>
public static class HexHud
{
    private const float LISTS_LEFT = 48, BELOW_TOOLS = 512, ABOVE_ENERGY = 240;

    public static void Build(SceneObject hud, GameViewController match)
    {
        // What is built later is drawn in front. So the panel at a round's start darkens the map and the seal, but not the gauges.
        EndTurnSeal.Build(hud, match);
        match.MatchTimerView = RoundPlate.Build(hud, match).Timer;
        match.startTurnViewController = StartTurnViewController.Build(hud, match);
        ToolBench bench = ToolBench.BuildAll(hud, match);
        HexCardDeckView deck = HexDeckLayout.Build(hud, match);
        deck.ReachChanged += bench.KeepPlatesClearOf;
        match.CardDeckView = deck;
        match.headerPlayerListViewController = HeaderPlayerListViewController.Build(hud, match);
        match.roundSimulationView = RoundSimulationView.Build(hud, match, new Edges(LISTS_LEFT, BELOW_TOOLS, 0, ABOVE_ENERGY));
        match.turnActionListViewController = TurnActionListViewController.Build(hud, match, new Edges(LISTS_LEFT, BELOW_TOOLS, 0, HexDeckLayout.TOP));
        MatchTools.BuildHoneycomb(hud, match);
        MatchChatButton.Build(hud, match);
    }
}
