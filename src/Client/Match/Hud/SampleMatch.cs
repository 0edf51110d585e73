namespace EmberAndOath.Client;

/// <summary>A real match on the screen for samples to show, the same each time.</summary>
internal static class SampleMatch
{
    public static readonly string[] NAMES = ["Aldric", "Mirova", "Hasan", "Okoro", "Yuna", "Sable"],
        LONG_NAMES = ["Maximilianeeeee", "<b>WWWWWWWWWWWW", "محمد المنصور", "Владиславович", "김수한무거북이와두루미", "Sable"];

    private static readonly ColorType[] COLORS =
    [
        ColorType.BLUE, ColorType.RED, ColorType.YELLOW, ColorType.GREEN, ColorType.MAGENTA, ColorType.CYAN,
    ];
    private static readonly Country[] COUNTRIES = [Country.DE, Country.PL, Country.TR, Country.BR, Country.KR, Country.GB];

    /// <summary>Opens the screen of a match in which computers have already played some rounds, and stops at the start of the next one.</summary>
    public static GameViewController Enter(TestStage stage, GameSettings settings, int rounds, GameContext context = GameContext.LOCAL)
    {
        RulesHost.Random = new Random(3);
        StartScene.BuildServices(Scenes.Active.Root);
        if (context == GameContext.ONLINE)
            settings.slotInfos[0].userId = stage.SignIn().accountInfo.userId;
        else if (context == GameContext.LIVE)
            stage.SignIn();
        return Open(stage, new Data
        {
            gameSettings = settings, gameContext = context, turnTime = -1, gameJson = rounds > 0 ? Play(settings, rounds) : null,
        });
    }

    /// <summary>Opens the screen of any match. The services must be there.</summary>
    public static GameViewController Open(TestStage stage, Data record)
    {
        BuiltInMaps.Define();
        SettingsController.StartTurnAnimation = false;
        SettingsController.DarkUnselectableTerritories = false;
        Data.SetData(record);
        InGameScene.Build(Scenes.Active);
        GameViewController match = Scenes.FindFirst<GameViewController>()!;
        Hurry(stage, until: () => match.Opening.IsRunning);
        return match;
    }

    /// <summary>Lets time pass until the player can plan.</summary>
    public static GameViewController WaitForPlanning(this GameViewController match, TestStage stage)
    {
        Hurry(stage, until: () => !match.Opening.IsRunning);
        return match;
    }

    // Gives up after 1000 steps, or a match that failed to start would keep the sample waiting for ever.
    private static void Hurry(TestStage stage, Func<bool> until)
    {
        for (int steps = 0; !until(); steps++)
        {
            if (steps == 1000)
                throw new TimeoutException($"The match doesn't get on: {stage.Errors.FirstOrDefault()}");
            stage.Step(seconds: 0.1);
        }
    }

    public static GameSettings Settings(int players = 6, string[]? names = null, MapType map = MapType.CLASSIC_WORLD) => new()
    {
        mapType = map, difficulty = (int)AIDifficulty.HARD, initialTroopCountPerNation = 3, initialReinforcementCount = 8,
        troopsPerNation = 0.5f, minReinforcementCount = 3, maxAttackRounds = 15,
        slotInfos =
        [
            .. COLORS.Take(players).Select((color, i) => new SlotInfo
            {
                slotState = i == 0 ? SlotState.HUMAN : SlotState.CPU, userId = i + 1, alias = (names ?? NAMES)[i], teamId = i,
                colorType = color,
                avatarType = AvatarType.AVATAR_0 + i, country = COUNTRIES[i], skinType = SkinType.DEFAULT, cards = [], cardLevels = [],
            }),
        ],
    };

    private static string Play(GameSettings settings, int rounds)
    {
        Game game = Game.Create(BuiltInMaps.Read(settings.mapType), settings, GameContext.LOCAL);
        game.StartGame();
        while (game.AttackRoundNumber <= rounds)
        {
            var planned = game.GetPlayersAlive()
                .ToDictionary(player => player.UserId, player => TurnTable.Plan(game, player, AIDifficulty.HARD));
            RoundPlay.Play(game, RoundMerge.Merge(game, planned));
        }

        return game.Write();
    }
}
