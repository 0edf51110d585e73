/*
 * Follows a new guest from the first start through the tutorial, two training matches and the
 * first chest into a battle. Play, PlayTutorial, PlayFirstTraining and FinishTraining hand over to
 * each other through ThenRestart or ThenCutPower, so each begins in a fresh session with only what
 * was kept. The first three stop while the general is speaking, and the next has to hear him again
 * before it plays on. EnterTraining does this for both training matches.
 */
namespace EmberAndOath.Playthrough;

internal sealed class NewcomerStory : OnlineStory
{
    private const string RESULT = "/api/onboarding/fixedMatchResult";

    public override string Title => "Somebody new closes the window in each lesson, is taught all the same, and finds his way into the menu and a battle";

    /// <summary>
    /// Without an account the story starts at the sign-in, where Play continues as a guest.
    /// </summary>
    protected override string? Account => null;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    private static TutorialNode? Step => Scenes.FindFirst<TutorialViewController>()?.PeekTutorialNode();

    public override void Play(LiveGame game)
    {
        game.Press(LocKey.CONTINUE_AS_GUEST);
        game.Press(LocKey.OK);
        game.ArriveIn(Constants.GAME_SCENE);
        game.Press<MapModeBar>(objective => objective.closeObjectiveButton);
        HearTheGeneral(game);
        game.ThenRestart(PlayTutorial);
    }

    private void PlayTutorial(LiveGame game)
    {
        var pupil = new PupilHand(game) { Album = "Tutorial" };
        game.ArriveIn(Constants.GAME_SCENE);
        pupil.FollowUntil(GeneralViewController.Instance.IsVisible);
        HearTheGeneral(game);
        // Taken before the match is played, so the check afterwards doesn't depend on what the
        // hand then holds.
        Player player = game.Hand.Player;
        pupil.PlayMatch();
        Check(player is { Won: true, FinishedObjective: true }, "the steps didn't lead to the mission");

        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null);
        // The list pattern wants exactly these two cards, in this order.
        Check(DeckUtils.GetBattleDeckCards() is [CardType.AIR_RAID, CardType.REINFORCEMENTS]);
        HearTheGeneral(game);
        game.ThenRestart(PlayFirstTraining);
    }

    private void PlayFirstTraining(LiveGame game)
    {
        PupilHand pupil = EnterTraining(game, "Training");
        pupil.PlayMatch();
        Check(Me.statsInfo.TrainingWins == 1 && pupil.HintsRead > 0);
        // Counts the recorded tutorial events exactly, so a step that reports one more or one less
        // changes the 4.
        Check(Pretend.Get<RecordedStatistics>().Named(AnalyticsController.TUTORIAL_EVENT).Count() == 4, "not all steps were taken");

        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null);
        HearTheGeneral(game);
        game.ThenCutPower(FinishTraining);
    }

    private void FinishTraining(LiveGame game)
    {
        PupilHand pupil = EnterTraining(game, "Mission");
        // The result of the second training match is refused, which brings up the retry button.
        // The win must still count once: TrainingWins goes from 1 to 2, not to 3.
        Server.Refuse(RESULT, OnboardingServiceResult.UNKNOWN_ERROR);
        // PlayMatch isn't used here, as the end to wait for is the retry button. PlayByHimself is
        // handed along for the play on the way there.
        pupil.FollowUntil(() => Eyes.Shows(Localization.Say(LocKey.RETRY)), pupil.PlayByHimself);
        game.Press(LocKey.RETRY);
        game.ArriveIn(Constants.MENU_SCENE);
        Check(Me.statsInfo.TrainingWins == 2);

        pupil.Album = "Menu";
        game.Read(LocKey.ONBOARDING_TRAINING_COMPLETE_OPEN_CHEST);
        pupil.FollowUntil(() => Me.statsInfo.tutorialComplete, pupil.TapThroughChest);
        // The guest has no named account, so his record on the server is found by the user id he
        // was given.
        UserInfo kept = Server.Read($"{Me.accountInfo.userId}");
        Check(kept.statsInfo is { tutorialComplete: true, TrainingWins: 2 });
        Check(kept.newDeckInfo.cards[CardType.AIR_RAID].level == 2 && kept.newDeckInfo.cards[CardType.REINFORCEMENTS].level == 2);
        Check(kept.newDeckInfo.cards.ContainsKey(CardType.PARATROOPERS));
        game.TakePicture("Home");

        game.Press(LocKey.PLAY);
        game.Read(LocKey.TUTORIAL_MENU_BATTLE_OPTIONS);
        pupil.FollowUntil(Screens.Get<InQueueViewController>().IsOpen);
        FleeFromBattle(game);
    }

    /// <summary>
    /// Goes from the menu into a training match and returns while the general is speaking, before
    /// anything is played. The caller goes on with the same pupil, whose album names the pictures'
    /// group.
    /// </summary>
    private static PupilHand EnterTraining(LiveGame game, string album)
    {
        var pupil = new PupilHand(game) { Album = album };
        game.ArriveIn(Constants.MENU_SCENE);
        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null);
        HearTheGeneral(game);
        return pupil;
    }

    private static void HearTheGeneral(LiveGame game)
    {
        game.StepUntil(GeneralViewController.Instance.IsVisible);
        // Being visible isn't enough: the current step must be an explanation too. Without a
        // tutorial Step is null, and the check fails as well.
        Check(Step is TutorialExplanationNode, "the general doesn't teach");
    }

    // The others fight on, so he may be home before the server has sent his result.
    private static void FleeFromBattle(LiveGame game)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        // A result left over from the training would otherwise be taken for that of this battle.
        Check(LastMatch.Result is null, "the result of his training would be shown after this battle");
        game.Hand.WaitForTurn();
        game.Press(game.See<ToolButton>(button => button.Symbol == "Menu"));
        game.Press(LocKey.SURRENDER);
        game.Press(LocKey.YES);
        game.Press<PlayerLostView>(notice => notice.closeButton);
        game.Press<GameOverView>(results => results.homeButton);
        game.ArriveIn(Constants.MENU_SCENE);
        // Passes with no result yet or with a position above 0. Position 0 is the winner's, which
        // he can't have after surrendering.
        Check(LastMatch.Result is null or { position: > 0 }, "his defeat is announced as a victory");
        game.ReachHome();
    }
}
