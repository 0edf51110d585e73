/*
 * Plays a guided match without a person. BeginTutorial or BeginTraining seeds the random numbers,
 * builds the services, opens the match and returns the pupil. FollowUntil then repeats one cycle:
 * test the caller's condition, let Obey do at most one thing, and move the stage on by 0.2
 * seconds. Obey reads the current step and the open views afresh each time, so the pupil keeps no
 * progress of his own.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Plays a guided match by doing what each step asks for. For samples and tests.</summary>
internal sealed class SamplePupil(TestStage stage, GameViewController match)
{
    /// <summary>
    /// At 0.2 seconds a look, this allows 200 seconds of stage time.
    /// </summary>
    private const int MOST_LOOKS = 1000;

    public GameViewController Match => match;

    public TutorialNode? Step => Tutorial.PeekTutorialNode();

    public TroopAmountSelectorController? OpenWheel => Eyes.All<TroopAmountSelectorController>().FirstOrDefault(wheel => wheel.IsOpen);

    /// <summary>
    /// The cast fails in a match whose mode isn't a GuidedMatch, so Step and FindLand work only in
    /// guided ones.
    /// </summary>
    private TutorialViewController Tutorial => ((GuidedMatch)match.Mode).tutorialViewController;

    private static GeneralViewController General => GeneralViewController.Instance;

    /// <summary>Starts the tutorial match. It also builds the services, so these must not exist yet.</summary>
    public static SamplePupil BeginTutorial(TestStage stage)
    {
        // A fixed seed makes the rules draw the same numbers in every run.
        RulesHost.Random = new Random(3);
        StartScene.BuildServices(Scenes.Active.Root);
        string json = BuiltInMatch.ReadText("tutorial_12_0");
        return new SamplePupil(stage, SampleMatch.Open(stage, new Data
        {
            gameContext = GameContext.TUTORIAL, gameSettings = RulesJson.Read<Game>(json).gameSettings, gameJson = json,
        }));
    }

    /// <summary>
    /// FindOnScreen returns a function, which is called at once, so the result holds only for the
    /// present position of the map.
    /// </summary>
    public SKRect FindLand(int nationId) => Tutorial.FindOnScreen(nationId)();

    /// <summary>Starts a training match with its steps. It builds the services, too.</summary>
    public static SamplePupil BeginTraining(TestStage stage, int number, int variant)
    {
        RulesHost.Random = new Random(3);
        StartScene.BuildServices(Scenes.Active.Root);
        string json = BuiltInMatch.ReadText($"fixedGame_{variant}_{number}");
        GameViewController screen = SampleMatch.Open(stage, new Data
        {
            gameContext = GameContext.FIXED, gameSettings = RulesJson.Read<Game>(json).gameSettings, gameJson = json,
        });
        Player player = screen.Game.GetLocalPlayer()!;
        // Hands the player the card and sets his energy to exactly its cost, so that he can pay
        // for it once.
        player.Cards.Add(new Card(99, CardType.REINFORCEMENTS, 1));
        player.Energy = CardType.REINFORCEMENTS.GetEnergyCost();
        var pupil = new SamplePupil(stage, screen);
        pupil.Tutorial.Run(number == 0
            ? new TrainingSteps(screen.mapViewController).CreateFirst(variant)
            : TrainingSteps.CreateTutorialStepsForFixedMatch_2(variant));
        return pupil;
    }

    public void FollowUntil(Func<SamplePupil, bool> isThere)
    {
        // A condition that already holds returns without any action. Otherwise the exception comes
        // after 1000 rounds of acting and stepping, and names the step that is stuck.
        for (int looks = 0; !isThere(this); looks++)
        {
            if (looks == MOST_LOOKS)
                throw new TimeoutException($"The lesson doesn't get beyond {Step}");

            Obey();
            stage.Step(seconds: 0.2);
        }
    }

    private void Obey()
    {
        // The order matters: whatever lies over the map is dealt with first, then the map, then
        // cards and buttons. If no branch fits, the pupil just waits for the next look.
        if (General.IsVisible())
            General.ButtonClick_General();
        else if (match.startTurnViewController.IsOpen)
            match.startTurnViewController.Dismiss();
        else if (OpenWheel is { } wheel)
            wheel.ButtonClick_Confirm();
        else if (FindAskedFor() is { } nationId)
            match.ActiveTool!.OnTap(match.Game.Map.GetNationWithId(nationId));
        else if (Step is TutorialSelectCardNode { LeavesPlayerFree: false } card && HandIndicatorViewController.Instance.IsOpen())
            match.CardDeckView.GetCardDeckItemFor(card.cardType)!.UseCardButton.Submit();
        else if (Step is OpenObjective && !match.ObjectiveInfoMode)
            match.ButtonClick_Objective();
        else if (Step is CloseObjective || (Step is WaitMatchStart && match.ObjectiveInfoMode))
            match.ViewNormalMode();
        else if (Step is TutorialEndTurnNode { IsStarted: true } or TutorialSelectCardNode { LeavesPlayerFree: true })
            match.ButtonClick_NextPhase(match.endTurnButton.Rect);
    }

    /// <summary>
    /// Gives the territory to tap, or null if the active tool asks for none. A placement without
    /// listed territories falls back to the player's first one, which is read in any case, so he
    /// must own at least one. An attack takes two looks: the first taps attackFrom, and once
    /// NationFrom is set, the next taps attackTo.
    /// </summary>
    private int? FindAskedFor() => match.ActiveTool switch
    {
        PlaceTroopTutorialTool { Step: { } placement } => placement.nationIds.Append(match.Game.GetLocalPlayer()!.NationsOwnedIds[0]).First(),
        AttackOrTransferTutorialTool { Step: { } attack } tool => tool.NationFrom is null ? attack.attackFrom : attack.attackTo,
        AirStrikeTutorialTool { Step: { } strike } => strike.nationId,
        ReinforceTutorialTool { Step: not null } => match.Game.GetLocalPlayer()!.NationsOwnedIds[0],
        _ => null,
    };
}
