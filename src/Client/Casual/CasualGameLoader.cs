namespace EmberAndOath.Client;

/// <summary>Starts the casual game.</summary>
public static class CasualGameLoader
{
    // Replace the colour of the bot on the second, third or fourth seat if the player has the same.
    private static readonly ColorType[] SPARE_COLORS = [ColorType.MAGENTA, ColorType.ORANGE, ColorType.PURPLE];

    /// <summary>
    /// Starts the player's next scenario, or after the last one a game of four players on the whole map. The caller has to check that the
    /// game is available.
    /// </summary>
    /// <param name="drawsScenarioAfterLastReward">Starts a random scenario if the player has claimed all rewards.</param>
    public static void Load(UserInfo user, bool drawsScenarioAfterLastReward = false)
    {
        int scenario = drawsScenarioAfterLastReward && user.userCasualGame.RewardsClaimed()
            ? RulesHost.Random.Next(CasualGameSettings.SCENARIO_COUNT)
            : user.userCasualGame.matchesComplete;
        CasualGameSettings settings = CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, scenario);
        SeatHuman(settings, user.accountInfo.userId, user.accountInfo.colorType.Value);
        Data.SetData(new Data { gameContext = GameContext.LOCAL, casualGameSettings = settings });
        ChangeScene(settings.mapType);
    }

    /// <summary>Loads the scene of the casual game, which plays with the settings in <see cref="Data"/>.</summary>
    public static void ChangeScene(MapType map)
    {
        List<SpriteAtlasRef> atlases = ResourcesController.GetSpriteAtlasesRequiredForInGame();
        atlases.Add(new SpriteAtlasRef(ResourcesController.CHEST_ASSETS, ResourcesController.CHEST_SPRITES));   // for the rewards at the end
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
                bot.userId = human.userId;   // two players with the same id would be one in the power bar
        }

        human.userId = userId;
        human.colorType = color;
    }
}
