namespace EmberAndOath.Playthrough;

internal sealed class CardShowsStory : Story
{
    public override string Title => "Every card plays out in a match, and every demo in the card details, with all their pictures and sounds";

    public override void Play(LiveGame game)
    {
        game.Press(LocKey.HOME_PRACTICE);
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        WatchDemos(game);

        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        (settings.slotInfos[0].slotState, settings.slotInfos[0].skinType) = (SlotState.HUMAN, SkinType.RETRO);   // whose plane moves
        MatchLoader.LoadOfflineMatch(settings);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.WaitForTurn());
        foreach (CardShow show in CardShow.ALL)
            Watch(game, show);
    }

    private static void WatchDemos(LiveGame game)
    {
        OfflineHomeViewController home = Scenes.FindFirst<OfflineHomeViewController>()!;
        CardInfoViewController details = Screens.Get<CardInfoViewController>();
        foreach (CardType card in Enum.GetValues<CardType>().Where(MapPreview.IsCardSupported))
        {
            details.Show(card, unlocked: true, 1, 0, offline: true, home);
            game.See<CardInfoView>();
            MapPreview preview = Scenes.FindFirst<MapPreview>()!;
            game.StepUntil(() => preview.actionContainer.ChildCount > 0);
            game.StepSeconds(1.7);
            game.TakePicture($"Demo.{card}");
            game.Press(Key.ESCAPE);
            game.StepUntil(() => !home.IsPresentingModal());
        }
    }

    private static void Watch(LiveGame game, CardShow show)
    {
        GameViewController match = game.Hand.Match;
        PlayerAction action = show.Plan(new CardTable(match.Game));
        match.mapViewController.UpdateAll();
        ActionViewController player = match.AddActionToQueue(action);
        game.StepSeconds(show.BestMoment);
        game.TakePicture(show.Name);
        game.StepUntil(() => player.Finished);
        Check(player.ActionExecuted, $"{show.Name} was not played");
    }
}
