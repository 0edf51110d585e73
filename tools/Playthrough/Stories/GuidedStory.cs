/*
 * Leads an older account through the guided tutorial across two power cuts, then through its
 * training matches and tasks. Play hands GoOnInTheMiddleOfARound to ThenCutPower, which in turn
 * hands over Finish, so the three run as successive sessions that share only what was saved and
 * what the server holds. Finish ends the tutorial, lets GiveUp surrender a training match, plays
 * another one and closes with ClaimAndAskForHelp. PupilHand follows the tutorial between the
 * checks, while Step tells how far it has come.
 */
using static EmberAndOath.Client.OnboardingTasks;

namespace EmberAndOath.Playthrough;

internal sealed class GuidedStory : OnlineStory
{
    private const string BATCH = "/api/onboarding/changeTaskStates";

    public override string Title => "An older account fidgets and loses power in the tutorial, and is led through its tasks to a training match";

    protected override string? Account => Accounts.GUIDED;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    /// <summary>
    /// Looked up anew on each call, because scenes come and go. Without a tutorial in the scene
    /// this is null, so a condition that compares its stepName is merely false and the waiting goes
    /// on.
    /// </summary>
    private static TutorialNode? Step => Scenes.FindFirst<TutorialViewController>()?.PeekTutorialNode();

    public override void Play(LiveGame game)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        new PupilHand(game) { IsRestless = true }.FollowUntil(() => Step?.stepName == "11_0_attackEthiopia");
        // Saved before the power goes, as the next session has to come up with OldCardDeckView.
        UseHexagons(false);
        game.ThenCutPower(GoOnInTheMiddleOfARound);
    }

    // The setting counts from the next start.
    private static void UseHexagons(bool isOn)
    {
        SettingsController.NewInGameUI = isOn;
        PersistentData.Save();
    }

    private void GoOnInTheMiddleOfARound(LiveGame game)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        // No pupil acts yet, so the restored match has to reach this step by itself.
        game.StepUntil(() => Step?.stepName == "11_0_attackCongo");
        Check(game.Hand.Match.CardDeckView is OldCardDeckView);
        // The pattern wants exactly one action, a placement of 8 troops. A lost, split or doubled
        // placement fails it.
        Check(game.Hand.Match.GetTurnActionsForLocalPlayer() is [PlaceTroopAction { troops: 8 }], "the placed troops are gone");
        SettingsController.StartTurnAnimation = false;
        new PupilHand(game) { IsRestless = true }.FollowUntil(() => Step?.stepName == "11_0_useAirStrike");
        UseHexagons(true);
        game.ThenCutPower(Finish);
    }

    private void Finish(LiveGame game)
    {
        var pupil = new PupilHand(game) { IsRestless = true };
        game.ArriveIn(Constants.GAME_SCENE);
        pupil.FollowUntil(() => game.Hand.Match.IsSimulating);
        pupil.IsRestless = false;
        pupil.Album = "Tasks";
        // Set before the match is played, so that the first report of finished tasks fails. The
        // count of 2 checked below is that refused request and one repetition.
        Server.Refuse(BATCH, OnboardingServiceResult.UNKNOWN_ERROR);
        Player player = game.Hand.Player;
        pupil.PlayMatch();
        Check(player.FinishedObjective);

        game.Read(LocKey.ONBOARDING_CONGRATULATE_ON_FIRST_TUTORIAL_BATTLE);
        Check(Server.CountOf(BATCH) == 2 && TutorialCheckpoint.Load() is null);
        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null, pupil.TapThroughChest);
        Check(IsTaskComplete(Me.userOnboarding, UPGRADE_AIR_RAID) && Me.statsInfo.tutorialComplete);

        GiveUp(game, pupil);
        pupil.FollowUntil(() => Scenes.FindFirst<GameViewController>() != null);
        pupil.Album = "Training";
        pupil.PlayMatch();
        game.PassPopUpsUntil(GeneralViewController.Instance.IsVisible);
        game.Read(LocKey.ONBOARDING_PLAY_FIXED_MATCH_2);
        pupil.FollowUntil(HandIndicatorViewController.Instance.IsOpen);
        ClaimAndAskForHelp(game);
    }

    /// <summary>
    /// Surrenders while the hand is pointing at something. Waiting for the open indicator first
    /// gives the later check its meaning, since it must have closed by then.
    /// </summary>
    private static void GiveUp(LiveGame game, PupilHand pupil)
    {
        game.ArriveIn(Constants.GAME_SCENE);
        pupil.FollowUntil(() => Step is TutorialPlaceTroopNode && HandIndicatorViewController.Instance.IsOpen());
        game.Press(game.See<ToolButton>(button => button.Symbol == "Menu"));
        game.Press(LocKey.SURRENDER);
        game.Press(LocKey.YES);
        game.Press<PlayerLostView>(notice => notice.closeButton);
        game.TakePicture("GivenUp");
        Check(!HandIndicatorViewController.Instance.IsOpen() && !CaptainViewController.Instance.IsVisible(), "the lesson goes on without him");
        game.Press<GameOverView>(results => results.homeButton);
        game.ArriveIn(Constants.MENU_SCENE);
        // A surrender mustn't count as the win, so the task stays open for the match that Finish
        // plays next.
        Check(!IsTaskComplete(Me.userOnboarding, WIN_SECOND_MATCH));
        game.PassPopUpsUntil(GeneralViewController.Instance.IsVisible);
    }

    private void ClaimAndAskForHelp(LiveGame game)
    {
        TasksView tasks = game.See<TasksView>();
        // Read before the claim. Starting with 40, for instance, both the client and the server
        // must hold 45 afterwards.
        int diamonds = Me.economyInfo.hardCurrency.Value;
        game.Press(tasks.GetItemForTask(BASIC_TRAINING)!.ClaimButton);
        game.StepUntil(() => Scenes.FindFirst<LandingSparks>() is not null);
        game.TakePicture("Claimed");
        // The sparks were seen above, so their absence after the item has gone means that they
        // were cleaned up, not that they never flew.
        game.StepUntil(() => tasks.GetItemForTask(BASIC_TRAINING) is null);
        Check(Scenes.FindFirst<LandingSparks>() is null);
        Check(Me.economyInfo.hardCurrency.Value == diamonds + 5 && Server.Read(Accounts.GUIDED).economyInfo.hardCurrency.Value == diamonds + 5);

        tasks.FocusOn(UPGRADE_REINFORCEMENTS);
        game.Press(tasks.GetItemForTask(UPGRADE_REINFORCEMENTS)!.HelpButton);
        game.Read(Localization.Say(LocKey.ONBOARDING_NEED_X_CARDS, 1));
        game.TakePicture("CopiesMissing");
    }
}
