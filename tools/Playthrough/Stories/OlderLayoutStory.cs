/*
 * Switches to the older layout in the offline menu, starts a match and tries out the deck at the
 * side. Play fetches the deck's view once and hands it to PushDeckAwayAndBack and PlayCards, which
 * act on the same running match. The layout has to be chosen before the match, and the last check
 * wants its switch locked during one.
 */
namespace EmberAndOath.Playthrough;

internal sealed class OlderLayoutStory : Story
{
    public override string Title => "A player goes back to the older layout, and plays rounds with cards from the deck at the side";

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.MENU_OFFLINE_SCENE);
        game.Press<OfflineHomeView>(home => home.settingsButton);
        game.Press<SettingsGeneralView>(settings => settings.newInGameUI);
        game.Press(Key.ESCAPE);
        game.Press(LocKey.PLAY);
        // Gives enough energy to play the nuclear bomb in the first round.
        game.Choose(game.See<CreateMatchView>().initialEnergy, "100");
        game.Press(LocKey.CREATE);
        game.Press(LocKey.START);
        game.ArriveIn(Constants.GAME_SCENE);
        Check(game.Hand.WaitForTurn());

        OldCardDeckView deck = game.See<OldCardDeckView>();
        PushDeckAwayAndBack(game, deck);
        game.Press(deck.objectiveButton);
        game.TakePicture("Objective");
        game.Press(LocKey.CLOSE);
        PlayCards(game, deck);

        game.Press(Key.ESCAPE);
        game.Press(LocKey.SETTINGS);
        Check(!game.See<SettingsGeneralView>().newInGameUI.toggle.Interactable, "the layout can be changed in the middle of a match");
    }

    private static void PushDeckAwayAndBack(LiveGame game, OldCardDeckView deck)
    {
        CameraController camera = game.Hand.Match.cameraController;
        // The position with the deck shown is the measure for both checks. From 50, say, hiding
        // must lead above 50, and showing again back to between 49 and 51, both ends excluded.
        float beside = camera.CameraPosition.X;
        game.Press(deck.showHideButton);
        game.StepSeconds(1);
        Check(camera.CameraPosition.X > beside, "the map didn't take the deck's room");
        game.Press(deck.showHideButton);
        game.StepSeconds(1);
        Check(MathF.Abs(camera.CameraPosition.X - beside) < 1, "the map didn't make room again");
    }

    private static void PlayCards(LiveGame game, OldCardDeckView deck)
    {
        MatchHand hand = game.Hand;
        (Game match, Player player) = (hand.Game, hand.Player);
        Card bomb = player.GetCard(CardType.NUCLEAR_BOMB)!;
        // One action serves twice: it is picked and put back through the card's button, then
        // really played.
        var strike = new NuclearAction(match, player.UserId, match.GetRemainingEnemies(player)[0].NationsOwnedIds[0], bomb.Id);
        hand.Cards.Pick(strike);
        game.TakePicture("Aiming");
        // Single also checks the view: it throws if the card has no such button or more than one.
        game.Press(deck.GetCardDeckItemFor(bomb.Type)!.SceneObject.GetAllBelow<RoundButton>().Single(button => button.Symbol == "Close"));
        Check(hand.Match.ActiveTool is PlaceTroopTool, "the card's own button didn't put it back");

        hand.Cards.Play(strike);
        // The bar already leaves out the planned cost, while the player's own energy is still
        // unspent: with 100 and a cost of 40 it shows 60.
        Check(deck.energyBar.Energy == player.Energy - bomb.Type.GetEnergyCost());
        hand.Place(match.Map.GetNationWithId(player.NationsOwnedIds[0]), PlayerUtils.GetReinforcements(match, [], player.UserId));
        hand.EndTurn();
        // The card's rest is looked at only in the following round, after the strike has been
        // carried out.
        Check(hand.WaitForTurn());
        Check(deck.GetCardDeckItemFor(bomb.Type)!.cardView.RoundsToWait > 0, "the played card doesn't rest");
        game.TakePicture("Resting");
        // Plays one more round with the resting card in the deck, and the match must still go on
        // after it.
        hand.PlayTurn();
        Check(hand.WaitForTurn());
    }
}
