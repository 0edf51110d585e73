namespace EmberAndOath.Playthrough;

internal sealed class NewcomerStory : OnlineStory
{
    private const string RESULT = "/api/onboarding/fixedMatchResult";

    public override string Title => "Somebody new follows the hand through three matches, a chest and an upgrade into the menu";

    protected override string? Account => null;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    public override void Play(LiveGame game)
    {
        var pupil = new PupilHand(game) { Album = "Tutorial" };
        game.Press(LocKey.CONTINUE_AS_GUEST);
        game.Press(LocKey.OK);
        game.ArriveIn(Constants.GAME_SCENE);
        Player player = game.Hand.Player;
        pupil.PlayMatch();
        Check(player is { Won: true, FinishedObjective: true }, "the steps didn't lead to the mission");

        pupil.Album = "Training";
        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null);
        Check(DeckUtils.GetBattleDeckCards() is [CardType.AIR_RAID, CardType.REINFORCEMENTS]);
        pupil.PlayMatch();
        Check(Me.statsInfo.TrainingWins == 1 && pupil.HintsRead > 0);
        Check(Pretend.Get<RecordedStatistics>().Named(AnalyticsController.TUTORIAL_EVENT).Count() >= 20, "not all steps were taken");
        game.ThenRestart(FinishTraining);
    }

    private void FinishTraining(LiveGame game)
    {
        var pupil = new PupilHand(game) { Album = "Mission" };
        game.ArriveIn(Constants.MENU_SCENE);
        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null);
        Server.Refuse(RESULT, OnboardingServiceResult.UNKNOWN_ERROR);
        pupil.FollowUntil(() => Eyes.Shows(Localization.Say(LocKey.RETRY)), pupil.PlayByHimself);
        game.Press(LocKey.RETRY);
        game.ArriveIn(Constants.MENU_SCENE);
        Check(Me.statsInfo.TrainingWins == 2);

        pupil.Album = "Menu";
        game.Read(LocKey.ONBOARDING_TRAINING_COMPLETE_OPEN_CHEST);
        pupil.FollowUntil(() => Me.statsInfo.tutorialComplete, pupil.TapThroughChest);
        UserInfo kept = Server.Read($"{Me.accountInfo.userId}");
        Check(kept.statsInfo is { tutorialComplete: true, TrainingWins: 2 });
        Check(kept.newDeckInfo.cards[CardType.AIR_RAID].level == 2 && kept.newDeckInfo.cards[CardType.REINFORCEMENTS].level == 2);
        Check(kept.newDeckInfo.cards.ContainsKey(CardType.PARATROOPERS));
        game.TakePicture("Home");

        game.Press(LocKey.PLAY);
        game.Read(LocKey.TUTORIAL_MENU_BATTLE_OPTIONS);
        pupil.FollowUntil(Screens.Get<InQueueViewController>().IsOpen);
    }
}
