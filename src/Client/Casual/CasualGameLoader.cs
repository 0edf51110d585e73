namespace EmberAndOath.Client;

/// <summary>The way into the casual game.</summary>
public static class CasualGameLoader
{
    // For the second, third and fourth seat, when the human wears that bot's colour.
    private static readonly ColorType[] SPARE_COLORS = [ColorType.MAGENTA, ColorType.ORANGE, ColorType.PURPLE];

    /// <summary>
    /// Starts the player's next scenario, and all against all after the last. Whether the game is available is for the
    /// caller to ask, who knows where to say that it isn't.
    /// </summary>
    /// <param name="drawsScenarioAtRoadsEnd">Once every reward is claimed, any of the scenarios is played again.</param>
    public static void Load(UserInfo user, bool drawsScenarioAtRoadsEnd = false)
    {
        int scenario = drawsScenarioAtRoadsEnd && user.userCasualGame.RewardsClaimed()
            ? RulesHost.Random.Next(CasualGameSettings.SCENARIO_COUNT)
            : user.userCasualGame.matchesComplete;
        CasualGameSettings settings = CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, scenario);
        SeatHuman(settings, user.accountInfo.userId, user.accountInfo.colorType.Value);
        Data.SetData(new Data { gameContext = GameContext.LOCAL, casualGameSettings = settings });
        ChangeScene(settings.mapType);
    }

    /// <summary>Plays what was handed over last.</summary>
    public static void ChangeScene(MapType map)
    {
        List<SpriteAtlasRef> atlases = ResourcesController.GetSpriteAtlasesRequiredForInGame();
        atlases.Add(new SpriteAtlasRef(ResourcesController.CHEST_ASSETS, ResourcesController.CHEST_SPRITES));   // for the road of rewards
        if (map == MapType.RETRO)
            atlases.Add(new SpriteAtlasRef(ResourcesController.MAP_ASSETS, ResourcesController.MAP_RETRO_SPRITES));
        ChangeSceneController.Instance.ChangeScene(Constants.CASUAL_GAME_SCENE, atlases, null);
    }

    private static void SeatHuman(CasualGameSettings settings, long userId, ColorType color)
    {
        CasualPlayerSlot human = settings.slots[0];
        foreach ((CasualPlayerSlot bot, ColorType spare) in settings.slots.Skip(1).Zip(SPARE_COLORS))
        {
            if (bot.colorType == color)
                bot.colorType = spare;
            if (bot.userId == userId)
                bot.userId = human.userId;   // or the two would share one part of the power bar
        }

        human.userId = userId;
        human.colorType = color;
    }
}
