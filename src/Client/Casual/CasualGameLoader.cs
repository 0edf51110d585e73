namespace EmberAndOath.Client;

/// <summary>The way into the casual game.</summary>
public static class CasualGameLoader
{
    // For the second, third and fourth seat, when the human wears that bot's colour.
    private static readonly ColorType[] SPARE_COLORS = [ColorType.MAGENTA, ColorType.ORANGE, ColorType.PURPLE];

    /// <summary>Starts a scenario, or all against all from <see cref="CasualGameSettings.SCENARIO_COUNT"/> on.</summary>
    public static void Load(int scenario, long userId, ColorType color)
    {
        CasualGameSettings settings = CasualGameSettings.CreateScenarioGameSettings(CasualGameAssetHelper.SHIPPED, scenario);
        SeatHuman(settings, userId, color);
        Data.SetData(new Data { gameContext = GameContext.LOCAL, casualGameSettings = settings });
        ChangeScene(settings.mapType);
    }

    /// <summary>Plays what was handed over last.</summary>
    public static void ChangeScene(MapType map)
    {
        List<SpriteAtlasRef> atlases = ResourcesController.GetSpriteAtlasesRequiredForInGame();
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

        (human.userId, human.colorType) = (userId, color);
    }
}
