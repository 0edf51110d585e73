namespace EmberAndOath.Client;

/// <summary>The panels around a running match of six, each at its usual and at its fullest.</summary>
internal static class HudSamples
{
    private static readonly ColorType[] COLORS = [ColorType.BLUE, ColorType.RED, ColorType.YELLOW, ColorType.GREEN, ColorType.MAGENTA, ColorType.CYAN];
    private static readonly Country[] COUNTRIES = [Country.DE, Country.PL, Country.TR, Country.BR, Country.KR, Country.GB];
    private static readonly string[] NAMES = ["Aldric", "Mirova", "Hasan", "Okoro", "Yuna", "Sable"], LONG_NAMES = ["Maximilianeeeee", "<b>WWWWWWWWWWWW", "محمد المنصور", "Владиславович", "김수한무거북이와두루미", "Sable"];

    [Sample]
    public static void Planning(TestStage stage) => Start(stage);

    [Sample]
    public static void TwoPlayers(TestStage stage) => Start(stage, players: 2);

    [Sample]
    public static void OrderTurns(TestStage stage)
    {
        GameViewController match = Start(stage);
        List<Player> order = match.Game.GetPlayersInRoundOrder();
        match.StartRoutine(match.headerPlayerListViewController!._UpdateOrderAnimation([.. order[3..], .. order[..3]]));
    }

    [Sample]
    public static void PlannedActions(TestStage stage)
    {
        GameViewController match = Start(stage);
        Plan(match, 5);
        OpenPlan(stage, match);
    }

    [Sample]
    public static void ManyPlannedActions(TestStage stage)
    {
        GameViewController match = Start(stage, names: LONG_NAMES);
        Plan(match, 16);
        OpenPlan(stage, match);
    }

    [Sample]
    public static void Mission(TestStage stage) => Start(stage).ButtonClick_Objective();

    [Sample]
    public static void MatchStart(TestStage stage)
    {
        GameViewController match = Start(stage);
        match.startMatchAnimation!.Player = match.Game.GetLocalPlayer();
        match.startMatchAnimation.Show();
    }

    [Sample]
    public static void RoundStart(TestStage stage) => StartRound(stage, Start(stage), conquered: 2);

    [Sample]
    public static void RichRoundStart(TestStage stage)
    {
        GameViewController match = Start(stage, names: LONG_NAMES);
        Player player = match.Game.GetLocalPlayer()!;
        match.Game.Map.Nations.ForEach(nation => nation.Owner = player);
        player.warProductionFactories.Add(new WarProductionFactory { level = 1 });
        player.Handicap = 2;
        StartRound(stage, match, conquered: 4);
    }

    [Sample]
    public static void RoundPlays(TestStage stage)
    {
        GameViewController match = Start(stage);
        PlayRound(match, 6);
    }

    [Sample]
    public static void RoundBegins(TestStage stage)
    {
        GameViewController match = Start(stage);
        match.startRoundBanner!.Play(match.GetRoundTitle());
    }

    [Sample]
    public static void TurnEvent(TestStage stage)
    {
        GameViewController match = Start(stage);
        match.gameToastViewController!.Show(LocKey.WARN_FORCED_ALLIANCE, 3);
        match.turnEventViewController!.Open(Text(LocKey.NO_ATTACKS_WARNING_TOOLTIP), CardType.FLAK_TOWER, match.Game.Players[1]);
    }

    [Sample]
    public static void PlainTurnEvent(TestStage stage) =>
        Start(stage, names: LONG_NAMES).turnEventViewController!.Open(Text(LocKey.NO_ATTACKS_WARNING_TOOLTIP), CardType.NONE, null);

    [Sample]
    public static void Victory(TestStage stage) => Celebrate(stage, Start(stage));

    [Sample]
    public static void VictoryOfLongNames(TestStage stage) => Celebrate(stage, Start(stage, names: LONG_NAMES));

    [Sample]
    public static void Fallen(TestStage stage)
    {
        GameViewController match = Start(stage, names: LONG_NAMES);
        match.Game.Players[1].LostReason = LostReason.LOST_REASON_COMMAND_CENTER;
        match.Game.Players[1].CommandCenterNationId = 3;
        match.playerLostViewController!.Show(match.Game.Players[1], match, null);
    }

    internal static GameViewController Start(TestStage stage, int players = 6, string[]? names = null, MapType map = MapType.CLASSIC_WORLD, Action<GameSettings>? change = null)
    {
        RulesHost.Random = new Random(3);   // the same match in every picture
        Scenes.Active.Root.AddChild(new SceneObject("Services", new EventsManager(), new SoundController()));
        UIManager.Build(Scenes.Active.Root);
        BuiltInMaps.Define();
        SettingsController.StartTurnAnimation = SettingsController.DarkUnselectableTerritories = false;
        GameSettings settings = Settings(players, names ?? NAMES, map);
        change?.Invoke(settings);
        Data.SetData(new Data { gameSettings = settings, gameContext = GameContext.LOCAL });

        InGameScene.Build(Scenes.Active);
        GameViewController match = Scenes.FindFirst<GameViewController>()!;
        while (!match.MatchStartAnimationDone || match.RoundStartAnimating)
            stage.Step(seconds: 0.1);
        match.Game.GetLocalPlayer()!.Energy = 45;
        match.Game.AttackRoundNumber = 4;
        EventsManager.Instance.OnRoundStarted.Invoke(match.Game);
        match.UpdateUserInterface();
        return match;
    }

    private static void Plan(GameViewController match, int count)
    {
        Player player = match.Game.GetLocalPlayer()!;
        List<Nation> own = match.Game.Map.GetNations(player.NationsOwnedIds);
        for (int i = 0; i < count; i++)
        {
            Nation from = own[i % own.Count], to = from.ConnectingNations[i % from.ConnectingNations.Count];
            match.PlayAction(i % 3 == 2
                ? new AttackOrTransferAction(match.Game, player.UserId, from.NationId, to.NationId, i + 1)
                : new PlaceTroopAction(player.UserId, from.NationId, i + 1));
        }
    }

    private static void OpenPlan(TestStage stage, GameViewController match)
    {
        var list = (TurnActionListViewController)match.turnActionListViewController!;
        list.Show();
        stage.StepSeconds(0.5);
        list.HighlightAction(match.GetTurnActionsForLocalPlayer()[^1]);
    }

    private static void StartRound(TestStage stage, GameViewController match, int conquered)
    {
        match.Game.GetLocalPlayer()!.PreviousConqueredNationsInTurn = conquered;
        match.startTurnViewController!.Player = match.Game.GetLocalPlayer();
        match.startTurnViewController.Show();
    }

    private static void PlayRound(GameViewController match, int count)
    {
        Game game = match.Game;
        List<ActionViewController> views = [];
        for (int i = 0; i < count; i++)
        {
            Player player = game.Players[i % game.Players.Count];
            Nation from = game.Map.GetNationWithId(player.NationsOwnedIds[0]);
            ActionViewController view = ActionViewFactory.CreateAction(i < count / 2
                ? new PlaceTroopAction(player.UserId, from.NationId, i + 2)
                : new AttackOrTransferAction(game, player.UserId, from.NationId, from.ConnectingNations[0].NationId, i));
            views.Add(view);
        }

        match.roundSimulationView!.Show(4, 15, views.GroupByPhase(view => view.Action.Type));
        foreach (ActionViewController view in views)
        {
            EventsManager.Instance.OnActionBeganExecution.Invoke(game, view.Action);
            match.headerPlayerListViewController!.SetHighlightedPlayer(view.Action.UserId);
            if (view != views[^1])
                EventsManager.Instance.OnActionExecuted.Invoke(game, view.Action, []);
        }
    }

    private static void Celebrate(TestStage stage, GameViewController match)
    {
        match.endAnimationViewController!.Show(match.Game, match, () => { });
        stage.StepSeconds(2);
    }

    private static string Text(LocKey key) => Localization.Prepare(Localization.LocalizeKey(key));

    private static GameSettings Settings(int players, string[] names, MapType map) => new()
    {
        mapType = map, initialTroopCountPerNation = 3, initialReinforcementCount = 8, troopsPerNation = 0.5f, minReinforcementCount = 3, maxAttackRounds = 15,
        slotInfos =
        [
            .. COLORS.Take(players).Select((color, i) => new SlotInfo
            {
                slotState = i == 0 ? SlotState.HUMAN : SlotState.CPU, userId = i + 1, alias = names[i], teamId = i, colorType = color,
                avatarType = AvatarType.AVATAR_0 + i, country = COUNTRIES[i], skinType = SkinType.DEFAULT, cards = [], cardLevels = [],
            }),
        ],
    };
}
