/*
 * Goes through the cards first as demos in the offline menu's card details, then as actions in an
 * offline match. Between the two, PlanOnPlates plays three cards by hand in that same match and
 * removes their plans again, so that they don't linger into the shows. Each show then puts its
 * action straight into the match's queue, and must end with that action executed.
 */
namespace EmberAndOath.Playthrough;

internal sealed class CardShowsStory : Story
{
    public override string Title => "Every card plays out in a match, and every demo in the card details, with all their pictures and sounds";

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        WatchDemos(game);

        GameSettings settings = WatchedMatch.CreateSettings(MapType.CLASSIC_WORLD);
        settings.slotInfos[0].slotState = SlotState.HUMAN;
        settings.slotInfos[0].skinType = SkinType.RETRO;   // its plane is animated
        settings.withCommandCenter = true;
        MatchLoader.LoadOfflineMatch(settings);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.WaitForTurn());
        PlanOnPlates(game);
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
            // The demo has begun once its preview holds something in the action container; the
            // time until the picture counts from there.
            game.StepUntil(() => Scenes.FindFirst<MapPreview>() is { actionContainer.ChildCount: > 0 });
            game.StepSeconds(1.7);
            game.TakePicture($"Demo.{card}");
            game.Press(Key.ESCAPE);
            // The next card is shown only when the home page no longer presents the details of
            // this one.
            game.StepUntil(() => !home.IsPresentingModal());
        }
    }

    // Plans the cards that need more than a tap, and so have a panel of their own.
    private static void PlanOnPlates(LiveGame game)
    {
        MatchHand hand = game.Hand;
        var table = new CardTable(hand.Game);
        Nation home = hand.Game.Map.GetNationWithId(table.Arm(CardTable.GERMANY));
        hand.Player.PreviousLostTerritoriesByConquest = 2;
        PlayerAction[] cards =
        [
            new MoraleBoostAction(CardTable.ANNA, table.Deal(CardTable.ANNA, CardType.ATTACK_BONUS)),
            new SkeletonArmyAction(CardTable.ANNA, [home.NationId], table.Deal(CardTable.ANNA, CardType.SKELETON_ARMY)),
            new RocketAttackAction(hand.Game, CardTable.ANNA, home.NationId, CardTable.RUSSIA),
        ];
        // The state was changed directly and not by playing, so the map is refreshed before the
        // hand picks from it.
        hand.Match.mapViewController.UpdateAll();
        hand.Pick(home);

        // Relies on the pick having activated the tool for placing troops; the cast throws if
        // another one is active.
        game.Press(((PlaceTroopTool)hand.Match.ActiveTool!).breakdown.breakdownButton);
        game.Press<ReinforcementPlate>(plate => plate.breakdownHideButton);
        game.SeeNo<ReinforcementPlate>();
        foreach (PlayerAction card in cards)
        {
            hand.Cards.Play(card);
            // Compares the type alone, which is enough because the three cards have different
            // types.
            Check(hand.Match.GetTurnActionsForLocalPlayer().Exists(planned => planned.Type == card.Type), $"{card.Type} isn't planned");
        }

        // Works on a copy of the list, so that removing plans can't disturb the loop.
        hand.Match.GetTurnActionsForLocalPlayer().ToList().ForEach(hand.Match.Planner.Remove);
        hand.Match.Tools.Activate(null);
        home.Rockets = null;   // the shows set up their own
    }

    private static void Watch(LiveGame game, CardShow show)
    {
        GameViewController match = game.Hand.Match;
        PlayerAction action = show.Plan(new CardTable(match.Game));
        match.mapViewController.UpdateAll();
        ActionViewController player = match.Queue.Add(action);
        game.StepSeconds(show.BestMoment);
        game.TakePicture(show.Name);
        game.StepUntil(() => player.Finished);
        // Finished alone isn't proof, so the check also asks whether the action was executed.
        Check(player.ActionExecuted, $"{show.Name} was not played");
    }
}
