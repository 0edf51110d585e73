/*
 * Drives a whole offline game with cards through the user interface. Play calls the helpers in a
 * fixed order, because one leaves the game on the screen where the next begins: the deck is
 * changed before the match is created, since PlayCards needs a sabotage card in the player's hand.
 * Leave goes back to the offline menu, Draft starts a second match from there, and ChooseMission
 * and GiveUpAndLookBack carry on in that match until the menu returns. The helpers share no
 * fields, just the state of the running game.
 */
namespace EmberAndOath.Playthrough;

internal sealed class CardsStory : Story
{
    public override string Title => "A player changes his practice deck, plays its cards against the computer, drafts another hand and gives up";

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        SwapMinesForSabotage(game);
        game.Press(LocKey.PLAY);
        // The starting energy has to be chosen before StartMatch presses CREATE.
        game.Choose(game.See<CreateMatchView>().initialEnergy, "100");
        StartMatch(game);
        LookUpCards(game);
        PlayCards(game);
        Leave(game);
        Draft(game);
        ChooseMission(game);
        GiveUpAndLookBack(game);
    }

    private static void SwapMinesForSabotage(LiveGame game)
    {
        game.Press(LocKey.EDIT_DECK);
        OfflineDeckView editor = game.See<OfflineDeckView>();
        // This first try is meant to be refused: the deck is full, so the notice is read. The same
        // button is pressed again below, once the minefield has made room.
        game.Press(editor.GetCollectionCardItem(CardType.SABOTAGE)!.AddButton);
        game.Read(LocKey.CARD_DECK_FULL);
        game.Press(editor.GetDeckCardItem(CardType.MINEFIELD)!.InfoButton);
        WatchDemo(game, "DetailsInMenu");
        game.Press(editor.GetDeckCardItem(CardType.MINEFIELD)!.removeButton);
        game.Press(editor.GetCollectionCardItem(CardType.SABOTAGE)!.AddButton);
        // GetDeckCardItem gives null while the deck lacks the card, so this waits until the added
        // card is there before the picture is taken and the editor closed.
        game.StepUntil(() => editor.GetDeckCardItem(CardType.SABOTAGE) != null);
        game.TakePicture("Deck");
        game.Press(Key.ESCAPE);
        game.SeeNo<OfflineDeckView>();
        // Reads the small deck view behind the closed editor, which proves that the change left
        // the editor.
        game.Read(Localization.Say(CardType.SABOTAGE.GetNameKey()), within: game.See<SmallDeckView>());
    }

    /// <summary>
    /// Expects the view for a new match to be open with its rules chosen, and ends on the player's
    /// first turn.
    /// </summary>
    private static void StartMatch(LiveGame game)
    {
        game.Press(LocKey.CREATE);
        game.Press(LocKey.START);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.WaitForTurn());
    }

    private static void LookUpCards(LiveGame game)
    {
        Check(game.Hand.Game.Players.TrueForAll(player => player.Cards.Count > 0), "somebody has no cards");
        game.TakePicture("Hand");
        game.Hand.Cards.LookUp(CardType.AIR_RAID, () => game.TakePicture("DetailsInMatch"));
        game.Press(game.See<ToolButton>(button => button.Symbol == "Statistics"));
        game.Press<InfoPlayerCardItem>(item => item.SceneObject.Get<HandCard>()!);
        game.See<CardInfoView>();
        // The first Escape closes the card details and the second the statistics beneath them, so
        // the two checks can't change places.
        game.Press(Key.ESCAPE);
        game.SeeNo<CardInfoView>();
        game.Press(Key.ESCAPE);
        game.SeeNo<InfoView>();
    }

    /// <summary>
    /// Plans two cards and the reinforcements in one turn, then ends it and compares what was
    /// executed with the plan. It must start on the player's turn, with a sabotage and a nuclear
    /// bomb in his hand, as the results of GetCard are used without a test for null.
    /// </summary>
    private static void PlayCards(LiveGame game)
    {
        MatchHand hand = game.Hand;
        (Game match, Player player) = (hand.Game, hand.Player);
        List<Player> enemies = match.GetRemainingEnemies(player);
        Player enemy = enemies[0];
        // Nobody is sabotaged twice in a round, and a computer may have planned it too.
        enemies.ForEach(other => other.Cards.RemoveAll(card => card.Type == CardType.SABOTAGE));
        // Filled by the handler below while actions are executed. It has to be attached before
        // EndTurn, and it also receives the actions of the other players.
        var played = new List<PlayerAction>();
        EventsManager.Instance.OnActionExecuted += (_, action, _) => played.Add(action);

        var sabotage = new SabotageAction(player.UserId, enemy.UserId, player.GetCard(CardType.SABOTAGE)!.Id);
        hand.Cards.Play(sabotage);
        // Single throws unless exactly one action is planned, so this also proves that the
        // sabotage was planned once. The same action is planned again after the check.
        hand.Cards.TakeBack(hand.Match.GetTurnActionsForLocalPlayer().Single());
        Check(game.See<EnergyGauge>().Energy == player.Energy, "the card that he took back has cost energy");
        hand.Cards.Play(sabotage);
        var strike = new NuclearAction(match, player.UserId, enemy.NationsOwnedIds[0], player.GetCard(CardType.NUCLEAR_BOMB)!.Id);
        // Pick and Aim are called one by one so that a picture can be taken between them.
        hand.Cards.Pick(strike);
        game.TakePicture("Aiming");
        hand.Cards.Aim(strike);
        hand.Place(match.Map.GetNationWithId(player.NationsOwnedIds[0]), PlayerUtils.GetReinforcements(match, [], player.UserId));
        game.TakePicture("Planned");
        hand.EndTurn();
        game.See<ThrownCard>(card => card.cardView.Type == CardType.SABOTAGE);
        game.StepSeconds(0.6);
        game.TakePicture("Thrown");
        game.See<StartTurnViewController>();
        game.TakePicture("Income");
        Check(hand.WaitForTurn());
        // Two stands for the sabotage and the strike. The filter keeps out the cards of the
        // computers and actions that aren't cards.
        Check(played.Count(action => action is CardAction && action.UserId == player.UserId) == 2, "not both cards were played");
        Check(game.See<EnergyGauge>().Energy == player.Energy);
        game.TakePicture("Resting");
    }

    private static void Draft(LiveGame game)
    {
        game.Press(LocKey.PLAY);
        game.Press(LocKey.NO);
        game.Press<CreateMatchView>(rules => rules.selectCards);
        // Asking for a team game while cards are to be selected brings up the notice. The second
        // press takes the choice back, so that the match is one against one and the draft stays
        // possible.
        game.Press<CreateMatchView>(rules => rules.teamGame);
        game.Read(LocKey.SELECT_CARDS_AVAILABLE_IN_1V1);
        game.Press<CreateMatchView>(rules => rules.teamGame);
        StartMatch(game);

        MatchHand hand = game.Hand;
        // Takes the last card of each offer: the offers [A, B] and [C, D] give the picks B and D.
        List<CardType> picks = hand.Game.CardDraftTuples[hand.Player.UserId].ConvertAll(offer => offer[^1]);
        hand.Cards.Draft(picks);
        game.StepUntil(() => hand.Player.Cards.Count > 0);
        game.TakePicture("Dealing");
        Check(hand.WaitForTurn());
        // The count alone would accept wrong cards, and the search for the picks alone would
        // accept extra ones, so both are tested.
        Check(hand.Player.Cards.Count == Card.DECK_SLOTS && picks.TrueForAll(pick => hand.Player.GetCard(pick) != null), "his picks didn't arrive");
        hand.PlayTurn();
        Check(hand.WaitForTurn());
    }

    // Matches that are set up here deal the missions out. One that comes from a server may leave the choice to the player.
    private static void ChooseMission(LiveGame game)
    {
        MatchHand hand = game.Hand;
        // Both values are set before the interface is refreshed, because the refresh has to find
        // them in place to show the choice.
        hand.Game.gameSettings.objectives = true;
        hand.Player.ObjectiveId = 0;
        hand.Match.UpdateUserInterface();
        game.Press<ObjectiveChoice>(missions => missions.choices.SceneObject.GetBelow<EmberButton>()!);
        game.SeeNo<ObjectiveChoice>();
        // The list pattern fits just one planned action of this type; an empty list or a second
        // action fails.
        Check(hand.Match.GetTurnActionsForLocalPlayer() is [SelectObjectiveAction]);
    }

    private static void GiveUpAndLookBack(LiveGame game)
    {
        game.Press(Key.ESCAPE);
        game.Press(LocKey.SURRENDER);
        game.Press(LocKey.YES);
        game.Press<PlayerLostView>(notice => notice.closeButton);
        // Surrender takes the player out but doesn't end the match at once, so the results are
        // awaited here.
        game.StepUntil(() => game.Hand.Game.Finished, 120);
        game.Press<GameOverView>(results => results.statsButton);
        game.Press<StatsView>(stats => stats.economyTab);
        game.Read(LocKey.INCOME);
        game.TakePicture("Statistics");
        game.Press(Key.ESCAPE);
        game.Press<GameOverPlayerItem>(row => row.objectiveButtonGo);
        game.Press<ObjectiveView>(mission => mission.continueButton);
        game.Press<GameOverView>(results => results.homeButton);
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
    }

    /// <summary>
    /// Expects a press on an info button to have come just before. The pause lets the demo run on
    /// before the picture, and the details are closed at the end, so the caller is back where it
    /// was.
    /// </summary>
    private static void WatchDemo(LiveGame game, string picture)
    {
        game.See<CardInfoView>();
        game.StepSeconds(2.5);
        game.TakePicture(picture);
        game.Press(Key.ESCAPE);
        game.SeeNo<CardInfoView>();
    }

    private static void Leave(LiveGame game)
    {
        game.Press(Key.ESCAPE);
        game.Press(LocKey.HOME);
        game.Press(LocKey.YES);
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
    }
}
