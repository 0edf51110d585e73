namespace EmberAndOath.Client;

/// <summary>
/// Builds the layout that older accounts know: the deck at the side and square tools. In a narrow window the players stand in a row
/// at the top, above the round.
/// </summary>
public static class OlderHud
{
    private const float BELOW_PLAYERS = 350, LISTS_LEFT = 6;

    public static void Build(SceneObject hud, Widget viewport, GameViewController match)
    {
        SceneObject beside = viewport.SceneObject;
        bool isWide = ScreenHelper.IsWideScreen();
        RoundPlate round = RoundPlate.Build(beside, match, isWide ? RoundPlate.TOP : BELOW_PLAYERS);
        match.MatchTimerView = round.Timer;
        match.startTurnViewController = StartTurnViewController.Build(beside, match);
        ToolBench.BuildAll(beside, match);
        match.headerPlayerListViewController = HeaderPlayerListViewController.Build(beside, match);

        OldDeckMeasures size = OldDeckMeasures.ForThisScreen();
        OldCardDeckView deck = OldDeckLayout.Build(hud, viewport, match, size);
        match.CardDeckView = deck;
        match.endTurnButton = deck.endTurnButton;
        MatchTools.UseAsObjectiveButton(deck.objectiveButton, match, growth: 1.05f);

        // The lists lie over the cards and the button that hides these. Beside them, they would leave the map less than half of the window.
        var aroundCards = new Edges(LISTS_LEFT, size.Above, 0, size.Below);
        float listWidth = MathF.Max(RoundSimulationView.WIDTH, size.Width + OldDeckLayout.HANDLE);
        match.roundSimulationView = RoundSimulationView.Build(hud, match, aroundCards, listWidth);
        match.turnActionListViewController = TurnActionListViewController.Build(hud, match, aroundCards);
        MatchTools.BuildSquare(beside, match, columns: isWide ? 4 : 2);
        MatchChatButton.Build(beside, match);
    }
}
