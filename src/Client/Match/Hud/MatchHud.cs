namespace EmberAndOath.Client;

/// <summary>Builds everything that stands around the map of a match, and hands the match what it calls.</summary>
public static class MatchHud
{
    private const int SORTING_ORDER = 10;

    public static Canvas Build(SceneObject scene, GameViewController match)
    {
        Canvas canvas = scene.AddChild(new Canvas("Hud", SORTING_ORDER));
        SceneObject hud = canvas.SceneObject;

        // Later ones lie in front. What a round brings darkens the map and the seal, but not the gauges that it fills.
        EndTurnSeal.Build(hud, match);
        RoundPlate.Build(hud);
        StartTurnViewController startTurn = StartTurnViewController.Build(hud, match);
        startTurn.TroopsToDeployView = ToolBench.Build(hud, match);
        HeaderPlayerListViewController header = HeaderPlayerListViewController.Build(hud);
        TurnActionListViewController list = TurnActionListViewController.Build(hud, match);
        MatchTools.Build(hud, match, list);
        MapModeBar.Build(hud, match);
        match.headerPlayerListViewController = header;
        match.turnActionListViewController = list;
        match.roundSimulationView = RoundSimulationView.Build(hud, match);
        match.turnEventViewController = TurnEventViewController.Build(hud);
        match.gameToastViewController = GameToastViewController.Build(hud);
        match.startRoundBanner = RoundBanner.Build(hud);
        match.startMatchAnimation = StartMatchAnimation.Build(hud, header);
        match.startTurnViewController = startTurn;

        var ending = new EndAnimationViewController { hud = hud.Add(new Group()) };
        var lost = new PlayerLostViewController { GameViewController = match };
        scene.AddChild(new SceneObject("Endings", ending, lost));
        match.endAnimationViewController = ending;
        match.playerLostViewController = lost;
        return canvas;
    }
}
