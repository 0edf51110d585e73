namespace EmberAndOath.Client;

/// <summary>Everything that stands around the map of a match: a layout, and in front of it what every layout has.</summary>
public sealed class MatchHud : Component
{
    private const int SORTING_ORDER = 10;

    private readonly Group group = new();
    private int hiders;

    /// <summary>How far above the lower edge the news of a round stands. A replay has its controls down there.</summary>
    public static float NewsAboveEdge => Data.Instance.gameContext == GameContext.REPLAY ? 340 : 140;

    public static void Build(SceneObject scene, GameViewController match)
    {
        match.hud = scene.AddChild(new Canvas("Hud", SORTING_ORDER));
        SceneObject hud = match.hud.SceneObject;
        MatchHud whole = hud.Add(new MatchHud());
        hud.Add(whole.group);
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
        match.endAnimationViewController = new EndAnimationViewController { hud = whole };
        match.playerLostViewController = new PlayerLostViewController { GameViewController = match };
        scene.AddChild(new SceneObject("Endings", match.endAnimationViewController, match.playerLostViewController));
        Canvas emotes = hud.AddChild(new Canvas("Emotes", InGameChatViewController.SORTING_ORDER) { Place = Place.Fill() });
        match.inGameChatViewController = new InGameChatViewController { gameViewController = match, Room = emotes.SceneObject };
        scene.AddChild(new SceneObject("Emotes", match.inGameChatViewController));
    }

    /// <summary>For the screens at a match's end, through which it would only shimmer.</summary>
    public void HideDuring(Lifetime time)
    {
        CountHiders(1);
        time.AtEnd(() => CountHiders(-1));
    }

    private void CountHiders(int more)
    {
        hiders += more;
        if (!IsDestroyed)
            group.Alpha = hiders > 0 ? 0 : 1;
    }
}
