namespace EmberAndOath.Client;

/// <summary>Builds everything that stands around the map of a match: a layout, and in front of it what every layout has.</summary>
public static class MatchHud
{
    private const int SORTING_ORDER = 10;

    public static void Build(SceneObject scene, GameViewController match)
    {
        match.hud = scene.AddChild(new Canvas("Hud", SORTING_ORDER));
        SceneObject hud = match.hud.SceneObject;
        match.gameplayViewportTransform = hud.AddChild(new Box { Name = "Viewport", Place = Place.Fill() });
        SceneObject viewport = match.gameplayViewportTransform.SceneObject;
        match.onboardingHintViewController = OnboardingHintViewController.Build(viewport, match);   // lists open over it
        if (SettingsController.NewInGameUI)
            HexHud.Build(viewport, match);
        else
            OlderHud.Build(hud, match.gameplayViewportTransform, match);
        MapModeBar.Build(viewport, match);
        match.roundSimulationView = RoundSimulationView.Build(viewport, match);
        match.cardThrows = CardThrows.Build(viewport, match);
        match.turnEventViewController = TurnEventViewController.Build(viewport);
        match.gameToastViewController = GameToastViewController.Build(viewport);
        match.startRoundBanner = RoundBanner.Build(hud);
        match.startMatchAnimation = StartMatchAnimation.Build(hud, match.headerPlayerListViewController);
        match.endAnimationViewController = new EndAnimationViewController { hud = hud.Add(new Group()) };
        match.playerLostViewController = new PlayerLostViewController { GameViewController = match };
        scene.AddChild(new SceneObject("Endings", match.endAnimationViewController, match.playerLostViewController));
        match.inGameChatViewController = new InGameChatViewController { gameViewController = match, Room = hud };
        scene.AddChild(new SceneObject("Emotes", match.inGameChatViewController));
    }
}
