using static EmberAndOath.Client.OnboardingTasks;

namespace EmberAndOath.Playthrough;

internal sealed class GuidedStory : OnlineStory
{
    private const string BATCH = "/api/onboarding/changeTaskStates";

    public override string Title => "An older account fidgets and loses power in the tutorial, and is led through its tasks to a training match";

    protected override string? Account => Accounts.GUIDED;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    private static TutorialNode? Step => Scenes.FindFirst<TutorialViewController>()?.PeekTutorialNode();

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        new PupilHand(game) { IsRestless = true }.FollowUntil(() => Step?.stepName == "11_0_attackEthiopia");
        game.ThenCutPower(GoOnInTheMiddleOfARound);
    }

    private void GoOnInTheMiddleOfARound(LiveGame game)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        game.StepUntil(() => Step?.stepName == "11_0_attackCongo");
        Check(game.Hand.Match.GetTurnActionsForLocalPlayer() is [PlaceTroopAction { troops: 8 }], "the placed troops are gone");
        SettingsController.StartTurnAnimation = false;
        new PupilHand(game) { IsRestless = true }.FollowUntil(() => Step?.stepName == "11_0_useAirStrike");
        game.ThenCutPower(Finish);
    }

    private void Finish(LiveGame game)
    {
        var pupil = new PupilHand(game) { IsRestless = true };
        game.ArriveIn(Constants.GAME_SCENE);
        pupil.FollowUntil(() => game.Hand.Match.IsSimulating);
        (pupil.IsRestless, pupil.Album) = (false, "Tasks");
        Server.Refuse(BATCH, OnboardingServiceResult.UNKNOWN_ERROR);
        Player player = game.Hand.Player;
        pupil.PlayMatch();
        Check(player.FinishedObjective);

        game.Read(LocKey.ONBOARDING_CONGRATULATE_ON_FIRST_TUTORIAL_BATTLE);
        Check(Server.CountOf(BATCH) == 2 && TutorialCheckpoint.Load() is null);
        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null, pupil.TapThroughChest);
        Check(IsTaskComplete(Me.userOnboarding, UPGRADE_AIR_RAID) && Me.statsInfo.tutorialComplete);

        pupil.Album = "Training";
        pupil.PlayMatch();
        game.PassPopUpsUntil(GeneralViewController.Instance.IsVisible);
        game.Read(LocKey.ONBOARDING_PLAY_FIXED_MATCH_2);
        pupil.FollowUntil(HandIndicatorViewController.Instance.IsOpen);
        ClaimAndAskForHelp(game);
    }

    private void ClaimAndAskForHelp(LiveGame game)
    {
        TasksView tasks = game.See<TasksView>();
        int diamonds = Me.economyInfo.hardCurrency.Value;
        game.Press(tasks.GetItemForTask(BASIC_TRAINING)!.ClaimButton);
        game.TakePicture("Claimed");
        game.StepUntil(() => tasks.GetItemForTask(BASIC_TRAINING) is null);
        Check(Me.economyInfo.hardCurrency.Value == diamonds + 5 && Server.Read(Accounts.GUIDED).economyInfo.hardCurrency.Value == diamonds + 5);

        tasks.FocusOn(UPGRADE_REINFORCEMENTS);
        game.Press(tasks.GetItemForTask(UPGRADE_REINFORCEMENTS)!.HelpButton);
        game.Read(Localization.Say(LocKey.ONBOARDING_NEED_X_CARDS, 1));
        game.TakePicture("CopiesMissing");
    }
}
