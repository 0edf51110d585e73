namespace EmberAndOath.Client;

/// <summary>Everything around the map of a match: one of two layouts, and in front of it the parts that both have.</summary>
public sealed class MatchHud : Component
{
    private const int SORTING_ORDER = 10;

    private readonly Group group = new();
    private int hiders;

    /// <summary>How far above the lower edge a round's messages stand. Whoever only watches has controls or emotes below them.</summary>
    public static float NewsAboveEdge => Data.Instance.gameContext is GameContext.REPLAY or GameContext.LIVE ? 340 : 140;

    public static void Build(SceneObject scene, GameViewController match)
    {
        match.hud = scene.AddChild(new Canvas("Hud", SORTING_ORDER));
        SceneObject hud = match.hud.SceneObject;
        MatchHud matchHud = hud.Add(new MatchHud());
        hud.Add(matchHud.group);
        match.gameplayViewportTransform = hud.AddChild(new Box { Name = "Viewport", Place = Place.Fill() });
        SceneObject viewport = match.gameplayViewportTransform.SceneObject;

        match.onboardingHintViewController = OnboardingHintViewController.Build(viewport, match);   // first, so that lists open in front of it
        if (SettingsController.NewInGameUI)
            HexHud.Build(viewport, match);
        else
            OlderHud.Build(hud, match.gameplayViewportTransform, match);

        MapModeBar.Build(viewport, match);
        match.cardThrows = CardThrows.Build(viewport, match);
        match.turnEventViewController = TurnEventViewController.Build(viewport);
        match.gameToastViewController = GameToastViewController.Build(viewport);
        viewport.AddChild(match.modePanels);
        match.startRoundBanner = RoundBanner.Build(hud);
        match.startMatchAnimation = StartMatchAnimation.Build(hud, match.headerPlayerListViewController);

        match.endAnimationViewController = new EndAnimationViewController { hud = matchHud };
        match.playerLostViewController = new PlayerLostViewController { GameViewController = match };
        scene.AddChild(new SceneObject("Endings", match.endAnimationViewController, match.playerLostViewController));
        Canvas emotes = hud.AddChild(new Canvas("Emotes", InGameChatViewController.SORTING_ORDER) { Place = Place.Fill() });
        match.inGameChatViewController = new InGameChatViewController { gameViewController = match, Room = emotes.SceneObject };
        scene.AddChild(new SceneObject("Emotes", match.inGameChatViewController));
    }

    /// <summary>Hides the HUD behind the screens at a match's end, through which it would be visible.</summary>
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
