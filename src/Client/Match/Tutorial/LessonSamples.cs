namespace EmberAndOath.Client;

/// <summary>The tutorial match, played as its steps ask up to one of them, and the hints of later matches.</summary>
internal static class LessonSamples
{
    private const int EAST_AUSTRALIA = 9;

    [Sample]
    public static void Welcome(TestStage stage) => FollowUntil(stage, _ => GeneralViewController.Instance.IsVisible());

    [Sample]
    public static void PlaceTroops(TestStage stage) => FollowUntil(stage, match => match.GetTurnActionsForLocalPlayer().Count > 0);

    [Sample]
    public static void Attack(TestStage stage) =>
        FollowUntil(stage, match => match.ActiveTool is AttackOrTransferTool { NationFrom: not null });

    [Sample]
    public static void Wheel(TestStage stage) => FollowUntil(stage, _ => OpenWheel != null);

    [Sample]
    public static void EndTurn(TestStage stage) => FollowUntil(stage, match => StepOf(match) is TutorialEndTurnNode);

    [Sample]
    public static void LongestOrder(TestStage stage) =>
        FollowUntil(stage, match => StepOf(match) is TutorialPlaceTroopNode && match.Game.RoundNumber == 3);

    [Sample]
    public static void NewCard(TestStage stage) => FollowUntil(stage, match => StepOf(match) is TutorialUnlockCard);

    [Sample]
    public static void PickCardInTheOlderLayout(TestStage stage)
    {
        SettingsController.NewInGameUI = false;
        FollowUntil(stage, match => StepOf(match) is TutorialSelectCardNode && HandIndicatorViewController.Instance.IsOpen());
    }

    [Sample]
    public static void ContinentHint(TestStage stage) => Advise(HudSamples.Start(stage)).ButtonClick_ShowHint();

    [Sample]
    public static void StrikeHint(TestStage stage)
    {
        GameViewController match = HandSamples.Deal(stage, [CardType.KILL_THE_GENERAL]);
        var table = new CardTable(match.Game);
        table.Deal(CardTable.ANNA, CardType.KILL_THE_GENERAL);
        foreach (Nation nation in match.Game.Map.GetNationWithId(EAST_AUSTRALIA).Continent.Nations)
            table.Give(nation.NationId, CardTable.BEN, troops: 1);
        match.mapViewController.UpdateAll();
        match.UpdateUserInterface();

        OnboardingHintViewController hints = Advise(match);
        while (hints.hintButton.Count > 0)
        {
            UIBalloonHelpViewController.Instance.Hide();
            stage.StepSeconds(0.5);
            hints.ButtonClick_ShowHint();
        }
    }

    private static TroopAmountSelectorController? OpenWheel =>
        Scenes.FindFirst<TroopAmountSelectorController>() is { IsOpen: true } wheel ? wheel : null;

    private static TutorialNode? StepOf(GameViewController match) => ((GuidedMatch)match.Mode).tutorialViewController.PeekTutorialNode();

    private static OnboardingHintViewController Advise(GameViewController match)
    {
        SettingsController.GameAssistance = true;
        match.onboardingHintViewController.PrepareHints();
        return match.onboardingHintViewController;
    }

    private static void FollowUntil(TestStage stage, Func<GameViewController, bool> isThere)
    {
        RulesHost.Random = new Random(3);
        StartScene.BuildServices(Scenes.Active.Root);
        string json = BuiltInMatch.ReadText("tutorial_12_0");
        GameSettings settings = RulesJson.Read<Game>(json).gameSettings;
        GameViewController match = SampleMatch.Open(stage, new Data
        {
            gameContext = GameContext.TUTORIAL, gameSettings = settings, gameJson = json,
        });
        for (int looks = 0; !isThere(match); looks++)
        {
            if (looks == 1000)
                throw new TimeoutException($"The lesson doesn't get beyond {StepOf(match)}");

            Obey(match);
            stage.Step(seconds: 0.2);
        }
    }

    private static void Obey(GameViewController match)
    {
        if (GeneralViewController.Instance.IsVisible())
            GeneralViewController.Instance.ButtonClick_General();
        else if (OpenWheel is { } wheel)
            wheel.ButtonClick_Confirm();
        else if (match.ActiveTool is PlaceTroopTutorialTool { Step: { } placement })
            Tap(placement.nationIds[0]);
        else if (match.ActiveTool is AttackOrTransferTutorialTool { Step: { } attack } tool)
            Tap(tool.NationFrom is null ? attack.attackFrom : attack.attackTo);
        else if (StepOf(match) is TutorialEndTurnNode { IsStarted: true })
            match.ButtonClick_NextPhase(match.endTurnButton.Rect);

        void Tap(int nationId) => match.ActiveTool!.OnTap(match.Game.Map.GetNationWithId(nationId));
    }
}
