/*
 * Gathers what each kind of match needs into a Data record and hands it to LoadInGame, the one way
 * into the match scene. The kinds differ in their GameContext and in the fields they fill: a new
 * local match has only settings, while the others also bring the game as JSON. Built-in matches
 * are read from the resources, and a training match comes from FixedGame.
 */
namespace EmberAndOath.Client;

/// <summary>Starts matches of all kinds: it stores the match's <see cref="Data"/> and then loads its scene.</summary>
public static class MatchLoader
{
    private const int FIRST_VARIANT_OF_NEW_TUTORIAL = 11;

    /// <param name="queueStartTime">When the player began to wait, by the server's clock; 0 when nobody waited.</param>
    public static void LoadOnlineMatch(
        long matchId, GameSettings gameSettings, string gameJson, string? turnActionsJson, int turnTime, long queueStartTime, MapType? queueMap) =>
        LoadInGame(new Data
        {
            gameContext = GameContext.ONLINE,
            matchId = matchId,
            gameSettings = gameSettings,
            gameJson = gameJson,
            turnActionsJson = turnActionsJson,
            turnTime = turnTime,
            linkNumber = ConnectionManager.Instance.LinkNumber,
            timeInQueue = queueStartTime > 0 ? ServerClock.Now - queueStartTime : null,
            queueMap = queueMap,
            isFinal = IsFinal(gameSettings.gameEventType),
        });

    /// <summary>A new match against computer players.</summary>
    public static void LoadOfflineMatch(GameSettings gameSettings) =>
        LoadInGame(new Data { gameContext = GameContext.LOCAL, gameSettings = gameSettings });

    /// <summary>
    /// Has the same context as a new local match; only the JSON tells them apart.
    /// </summary>
    public static void LoadSaveGame(GameSettings gameSettings, string gameJson) =>
        LoadInGame(new Data { gameContext = GameContext.LOCAL, gameSettings = gameSettings, gameJson = gameJson });

    /// <summary>
    /// The variant chooses between two sets of files: step 2 is "tutorial_8_2" for variant 10 and
    /// "tutorial_12_2" for variant 11. A missing file throws before the current Data is replaced.
    /// </summary>
    public static void LoadTutorial(int tutorialStep, int variant) =>
        LoadBuiltIn($"tutorial_{(variant < FIRST_VARIANT_OF_NEW_TUTORIAL ? 8 : 12)}_{tutorialStep}", GameContext.TUTORIAL, "Tutorial");

    public static void LoadChallenge() => LoadBuiltIn("challenge_0", GameContext.CHALLENGE);

    /// <summary>The signed-in player's next training match.</summary>
    public static void LoadFixedGame()
    {
        // FixedGame resumes or begins the match and puts the account's current name and looks into
        // its first seat. The game is written to JSON only after that, so the settings and the
        // text agree.
        Game game = FixedGame.For(InformationController.Instance.UserInfo);
        LoadInGame(new Data { gameContext = GameContext.FIXED, gameSettings = game.gameSettings, gameJson = game.Write() });
    }

    /// <param name="profile">Where the menu returns to; null if the replay wasn't chosen in a profile.</param>
    public static void LoadReplay(
        long matchId, GameSettings gameSettings, string gameJson, List<string> matchActions, UserInfo? profile = null) =>
        LoadInGame(new Data
        {
            gameContext = GameContext.REPLAY,
            matchId = matchId,
            gameSettings = gameSettings,
            gameJson = gameJson,
            matchActions = matchActions,
            profile = profile,
        });

    /// <summary>Another player's match, to be watched while it is played.</summary>
    public static void LoadLive(long matchId, GameSettings gameSettings, string gameJson, int turnTime, string? turnActionsJson = null) =>
        LoadInGame(new Data
        {
            gameContext = GameContext.LIVE,
            matchId = matchId,
            gameSettings = gameSettings,
            gameJson = gameJson,
            turnActionsJson = turnActionsJson,
            turnTime = turnTime,
            linkNumber = ConnectionManager.Instance.LinkNumber,
        });

    /// <summary>
    /// False as well while no game data is loaded, or if it doesn't list this event.
    /// </summary>
    private static bool IsFinal(GameEventType type) =>
        InformationController.Instance.GameData is { } gameData && gameData.gameEventsMap.GetValueOrDefault(type) is { IsInFinal: true };

    /// <summary>
    /// Reads the game here only for its settings; the scene gets the unchanged text. A given
    /// gameName replaces the name in the settings but not in that text, and without one the file's
    /// own name stays.
    /// </summary>
    private static void LoadBuiltIn(string name, GameContext context, string? gameName = null)
    {
        string json = BuiltInMatch.ReadText(name);
        GameSettings gameSettings = RulesJson.Read<Game>(json).gameSettings;
        gameSettings.gameName = gameName ?? gameSettings.gameName;
        LoadInGame(new Data { gameContext = context, gameSettings = gameSettings, gameJson = json });
    }

    /// <summary>
    /// The record must have its settings, since the atlases to load are chosen by them.
    /// </summary>
    private static void LoadInGame(Data record)
    {
        LastMatch.Forget();   // or it would be shown after this match, if this one brings no result
        GameSettings gameSettings = record.gameSettings!;
        List<SpriteAtlasRef> atlases = ResourcesController.GetSpriteAtlasesRequiredForInGame();
        foreach (SlotInfo slot in gameSettings.slotInfos)
        {
            // Skins without an atlas of their own add nothing.
            if (slot.skinType.GetSpriteAtlas() is { } skin)
                atlases.Add(new SpriteAtlasRef(ResourcesController.SKIN_ASSETS, skin));
        }
        if (gameSettings.mapType == MapType.RETRO)
            atlases.Add(new SpriteAtlasRef(ResourcesController.MAP_ASSETS, ResourcesController.MAP_RETRO_SPRITES));

        // Stored before the scene changes, so that the new scene finds this match and not the last
        // one. FixedGame also reads the stored record, to tell whether the player has just come
        // from the training match that is due.
        Data.SetData(record);
        ChangeSceneController.Instance.ChangeScene(Constants.GAME_SCENE, atlases, null);
    }
}
