/*
 * Brings a match to a chosen moment and leaves it on the stage. Many samples hand a condition to
 * FollowUntil, which begins the tutorial match and lets a SamplePupil play until the condition
 * holds. It is tested before the pupil acts, so he leaves open the dialog or wheel that fulfils
 * it. The training samples begin a different match, and the two hint samples play no steps but go
 * through Advise.
 */
namespace EmberAndOath.Client;

/// <summary>The tutorial match at some of its steps, and the hints of later matches.</summary>
internal static class LessonSamples
{
    private const int EAST_AUSTRALIA = 9;

    [Sample]
    public static void Welcome(TestStage stage) => FollowUntil(stage, _ => GeneralViewController.Instance.IsVisible());

    [Sample]
    public static void Objective(TestStage stage)
    {
        FollowUntil(stage, pupil => pupil.Match.ObjectiveInfoMode);
        stage.StepSeconds(1);
    }

    [Sample]
    public static void NewRound(TestStage stage)
    {
        SamplePupil pupil = SamplePupil.BeginTutorial(stage);
        SettingsController.StartTurnAnimation = true;
        // At his next look the pupil would dismiss this view, so the condition has to stop him as
        // soon as it opens.
        pupil.FollowUntil(_ => pupil.Match.startTurnViewController.IsOpen);
        stage.StepSeconds(2);
    }

    [Sample]
    public static void Continents(TestStage stage)
    {
        // The type of the step alone would already match in an earlier round, so the round number
        // picks the step. LongestOrder does the same with round 3.
        FollowUntil(stage, pupil => pupil.Step is TutorialPlaceTroopNode && pupil.Match.Game.RoundNumber == 2);
        stage.StepSeconds(2);
    }

    [Sample]
    public static void PlaceTroops(TestStage stage) => FollowUntil(stage, pupil => pupil.Match.GetTurnActionsForLocalPlayer().Count > 0);

    [Sample]
    public static void Attack(TestStage stage) =>
        FollowUntil(stage, pupil => pupil.Match.ActiveTool is AttackOrTransferTool { NationFrom: not null });

    [Sample]
    public static void Wheel(TestStage stage) => FollowUntil(stage, pupil => pupil.OpenWheel != null);

    [Sample]
    public static void EndTurn(TestStage stage) => FollowUntil(stage, pupil => pupil.Step is TutorialEndTurnNode);

    [Sample]
    public static void LongestOrder(TestStage stage) =>
        FollowUntil(stage, pupil => pupil.Step is TutorialPlaceTroopNode && pupil.Match.Game.RoundNumber == 3);

    [Sample]
    public static void NewCard(TestStage stage) => FollowUntil(stage, pupil => pupil.Step is TutorialUnlockCard);

    [Sample]
    public static void PickCardInTheOlderLayout(TestStage stage)
    {
        // Set before FollowUntil opens the match, so that the match starts with this setting in
        // place.
        SettingsController.NewInGameUI = false;
        FollowUntil(stage, pupil => pupil.Step is TutorialSelectCardNode && HandIndicatorViewController.Instance.IsOpen());
    }

    [Sample]
    public static void TrainingTroops(TestStage stage)
    {
        SamplePupil pupil = SamplePupil.BeginTraining(stage, number: 0, TutorialViewController.VARIANT_12);
        pupil.FollowUntil(_ => pupil.Step is TutorialPlaceTroopNode);
        stage.StepSeconds(3);
    }

    [Sample]
    public static void MoreTrainingTroops(TestStage stage)
    {
        SamplePupil pupil = SamplePupil.BeginTraining(stage, number: 0, TutorialViewController.VARIANT_12);
        // Goes on to the placing step with 6 troops, whereas TrainingTroops stops at the first
        // placing step, whatever its number.
        pupil.FollowUntil(_ => pupil.Step is TutorialPlaceTroopNode { troops: 6 });
        stage.StepSeconds(3);
    }

    [Sample]
    public static void ContinentHint(TestStage stage) => Advise(HudSamples.Start(stage)).ButtonClick_ShowHint();

    [Sample]
    public static void StrikeHint(TestStage stage)
    {
        GameViewController match = HandSamples.Deal(stage, [CardType.KILL_THE_GENERAL]);
        var table = new CardTable(match.Game);
        table.Deal(CardTable.ANNA, CardType.KILL_THE_GENERAL);
        // Ben gets the whole continent that territory 9 belongs to, with one troop on each
        // territory.
        foreach (Nation nation in match.Game.Map.GetNationWithId(EAST_AUSTRALIA).Continent.Nations)
            table.Give(nation.NationId, CardTable.BEN, troops: 1);
        match.mapViewController.UpdateAll();
        match.UpdateUserInterface();

        OnboardingHintViewController hints = Advise(match);
        // Clicks through the hints until no button is left, hiding the previous balloon before
        // each click. The last balloon isn't hidden, so it is the one that the sample shows.
        while (hints.hintButton.Count > 0)
        {
            UIBalloonHelpViewController.Instance.Hide();
            stage.StepSeconds(0.5);
            hints.ButtonClick_ShowHint();
        }
    }

    private static OnboardingHintViewController Advise(GameViewController match)
    {
        SettingsController.GameAssistance = true;
        match.onboardingHintViewController.PrepareHints();
        return match.onboardingHintViewController;
    }

    private static void FollowUntil(TestStage stage, Func<SamplePupil, bool> isThere) => SamplePupil.BeginTutorial(stage).FollowUntil(isThere);
}
