/*
 * Follows the guided first matches in several window sizes and languages and checks that the
 * guides leave visible what they speak of. FollowUntil plays the steps, and its condition calls
 * LookAround, which hands the things that matter at this step to the GuideWatch. The watch is
 * shared by the three matches of a test and collects what was covered, so that it is judged once
 * at the end.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>The general, the captain, balloons and the hand don't cover what they explain in the tutorial.</summary>
public sealed class GuidePlaceTests
{
    /// <summary>
    /// Half the side of the square that stands for a nation's troops, so 80 by 80 around their
    /// middle.
    /// </summary>
    private const float CHIP = 40;
    private const int SETTLING_FRAMES = 30;

    private readonly GuideWatch watch = new();

    public static TheoryData<int, int, Language, bool> Windows
    {
        get
        {
            var windows = new TheoryData<int, int, Language, bool>();
            // Three sizes, three languages and both interfaces make 18 cases.
            foreach ((int width, int height) in new[] { (1920, 1080), (1440, 1080), (1280, 720) })
            {
                foreach (Language language in new[] { Language.EN, Language.DE, Language.AR })
                {
                    windows.Add(width, height, language, true);
                    windows.Add(width, height, language, false);
                }
            }

            return windows;
        }
    }

    [Theory]
    [MemberData(nameof(Windows))]
    public void The_first_matches_cover_nothing_that_they_speak_of(int width, int height, Language language, bool isHexagonal)
    {
        Play(SamplePupil.BeginTutorial);
        Play(stage => SamplePupil.BeginTraining(stage, 0, TutorialViewController.VARIANT_12));
        Play(stage => SamplePupil.BeginTraining(stage, 1, TutorialViewController.VARIANT_12));
        Assert.True(watch.Covered == "", watch.Covered);

        void Play(Func<TestStage, SamplePupil> begin)
        {
            using var stage = new TestStage(width, height);
            Localization.SelectedLanguage = language;
            SettingsController.NewInGameUI = isHexagonal;
            SamplePupil pupil = begin(stage);
            SettingsController.StartTurnAnimation = true;
            // The watch still holds the situations of the matches before, so the number so far
            // marks where this one begins.
            int before = watch.Situations.Count;
            // The condition has a task besides stopping: it looks around each time it is asked,
            // also at the last step.
            pupil.FollowUntil(_ =>
            {
                LookAround(pupil, stage);
                return pupil.Step is null or EndTutorial;
            });
            // Without a moment in which the hand points, the match would pass without having
            // tested the hand.
            Assert.Contains(watch.Situations.Skip(before), situation => situation.Contains("the hand points"));
            Assert.Empty(stage.Errors);
        }
    }

    private void LookAround(SamplePupil pupil, TestStage stage)
    {
        // Looks once at each situation, since the condition is asked far more often than the
        // situation changes.
        if (Describe(pupil) == watch.Situations.LastOrDefault())
            return;

        stage.Step(SETTLING_FRAMES, 0.1);
        // Described again after settling, because the general or the hand may have come or gone in
        // the meantime.
        watch.Begin(Describe(pupil));
        GameViewController match = pupil.Match;
        if (match.startTurnViewController.IsOpen)
            watch.Check("the button that goes on", match.startTurnViewController.dismissButton);
        if (pupil.OpenWheel is { } wheel)
            watch.Check("the wheel's seal", wheel.confirmButton);
        if (pupil.Step is TutorialSelectCardNode { LeavesPlayerFree: false } card)
            watch.Check("the card", match.CardDeckView.GetCardDeckItemFor(card.cardType)!);
        if (pupil.Step is TutorialEndTurnNode)
            watch.Check("the button that ends the turn", match.endTurnButton);
        if (pupil.Step is OpenObjective)
            watch.Check("the objective's button", match.objectiveButton);

        // The player can use everything else meanwhile. The older deck leaves too little room for the gauges.
        if (!GeneralViewController.Instance.IsVisible())
        {
            // The gauges are added just for the newer interface, while cards are checked in both.
            Component[] gauges = SettingsController.NewInGameUI ? [.. Eyes.All<TroopsToDeployView>(), .. Eyes.All<AttacksToMakeView>()] : [];
            foreach (Component tool in (Component[])[.. Eyes.All<CardDeckItem>().Where(item => item.Card != null), .. gauges])
                watch.Check(tool.GetType().Name, tool);
        }

        foreach (int id in FindTerritories(match))
        {
            watch.Check($"the troops of {id}", FindTroops(match, id), [.. Eyes.All<RoundPlate>(), .. Eyes.All<HeaderPlayerView>()]);
            if (match.ActiveTool is PlaceTroopTutorialTool)
                watch.Check($"the land of {id}", pupil.FindLand(id));
        }
    }

    /// <summary>
    /// This text is also what tells situations apart. A change that leaves it the same, such as a
    /// moved camera, leads to no new look.
    /// </summary>
    private static string Describe(SamplePupil pupil)
    {
        string isSpeaking = GeneralViewController.Instance.IsVisible() ? ", the general speaks" : "";
        string isPointing = HandIndicatorViewController.Instance.IsOpen() ? ", the hand points" : "";
        string isAiming = pupil.Match.ActiveTool is AttackOrTransferTool { NationFrom: not null } ? " at the target" : "";
        string isCounting = pupil.OpenWheel is null ? "" : " at the wheel";
        return $"{pupil.Step?.GetType().Name} {pupil.Step?.stepName}{pupil.Step?.explanationKey}{isSpeaking}{isPointing}{isAiming}{isCounting}";
    }

    /// <summary>
    /// The territories come from the step of the active tool; an attack names both its ends. With
    /// another tool, or one without a step, there is nothing to check.
    /// </summary>
    private static int[] FindTerritories(GameViewController match) => match.ActiveTool switch
    {
        PlaceTroopTutorialTool { Step: { } placement } => [.. placement.nationIds],
        AttackOrTransferTutorialTool { Step: { } attack } => [attack.attackFrom, attack.attackTo],
        AirStrikeTutorialTool { Step: { } strike } => [strike.nationId],
        _ => [],
    };

    private static SKRect FindTroops(GameViewController match, int nationId)
    {
        Vector3 chip = match.mapViewController.GetNationViewController(nationId)!.GetTroopPosition();
        // Dividing by the scale turns pixels into the units of the interface, in which CHIP is
        // measured too.
        Vector3 seen = match.cameraController.camera.WorldToScreen(chip) / ScreenScaler.Scale;
        return new SKRect(seen.X - CHIP, seen.Y - CHIP, seen.X + CHIP, seen.Y + CHIP);
    }
}
