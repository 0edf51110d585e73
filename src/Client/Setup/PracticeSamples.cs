/*
 * Brings the screens before an offline match into the states that the samples show. A sample first
 * stores what it needs in PersistentData or StoredMatchRules, then Open loads the menu scene and
 * returns its controller, on which the sample goes on. Some samples continue others: Maps starts
 * from Rules, and TeamLobby from AllRules. Views are looked up only after the stage has run for a
 * second, so the order of the steps matters.
 */
namespace EmberAndOath.Client;

/// <summary>The screens before a match against computer players.</summary>
internal static class PracticeSamples
{
    /// <summary>
    /// Serves as the player's name in one sample and as the match's name in another, so a change
    /// alters both.
    /// </summary>
    private const string LONG_NAME = "Maximiliane von Hohenfels";

    [Sample]
    public static void Home(TestStage stage) => Open(stage);

    [Sample]
    public static void HomeOfAPirate(TestStage stage)
    {
        PersistentData.SetString(Variables.PRACTICE_NAME, LONG_NAME);
        PersistentData.SetInt(Variables.PRACTICE_COLOR, (int)ColorType.PIRATES);
        PersistentData.SetInt(Variables.PRACTICE_SKIN, (int)SkinType.PIRATES);
        PersistentData.SetInt(Variables.PRACTICE_AVATAR, (int)AvatarType.PIRATE);
        PersistentData.SetInt(Variables.PRACTICE_FLAG, (int)Country.DE);
        Open(stage);
    }

    [Sample]
    public static void SavedMatch(TestStage stage)
    {
        // Stored before Open, so that the entry exists by the time Play is called.
        PersistentData.SetString(Variables.OFFLINE_SAVEGAME_KEY, "{}");
        Open(stage).Play();
    }

    [Sample]
    public static void NoServer(TestStage stage) => Open(stage).GoOnline();

    [Sample]
    public static void Rules(TestStage stage) => OpenRules(stage, new GameSettings
    {
        gameName = "Sunday war council", mapType = MapType.CLASSIC_WORLD, minReinforcementCount = 4,
    });

    [Sample]
    public static void AllRules(TestStage stage) => OpenRules(stage, new GameSettings
    {
        gameName = LONG_NAME, mapType = MapType.BATTLE_OF_THE_BULGE, minReinforcementCount = 9, initialEnergy = 100,
        difficulty = 0, maxAttackRounds = 10, teamGame = true, objectives = true, withCommandCenter = true, selectNations = true,
        fogType = FogType.BASIC, handicap = true, luckModifier = 0.5f,
    });

    [Sample]
    public static void Maps(TestStage stage)
    {
        // Rules leaves the screen for creating a match open. The signal of its map view is then
        // raised directly, without a press on a button.
        Rules(stage);
        stage.StepSeconds(1);
        Scenes.FindFirst<MapView>()!.OnShowAll.Invoke();
    }

    [Sample]
    public static void Lobby(TestStage stage)
    {
        Open(stage).OpenCreateMatch();
        GoOnToSeats(stage);
    }

    [Sample]
    public static void TeamLobby(TestStage stage)
    {
        // Has to be written before AllRules, because that call already opens the screen for
        // creating the match.
        PersistentData.SetInt(Variables.GAME_OPTIONS_SLOT_STATE + 4, (int)SlotState.CPU);
        AllRules(stage);
        GoOnToSeats(stage);
    }

    private static void GoOnToSeats(TestStage stage)
    {
        // Gives the screen time to appear. FindFirst may return null, and the call on its result
        // would then throw.
        stage.StepSeconds(1);
        Scenes.FindFirst<CreateMatchView>()!.ButtonClick_Create();
    }

    private static void OpenRules(TestStage stage, GameSettings rules)
    {
        // The rules reach the screen only through this store, as OpenCreateMatch takes no
        // arguments. Writing them after it would be too late for its opening.
        StoredMatchRules.Write(rules);
        Open(stage).OpenCreateMatch();
    }

    internal static OfflineHomeViewController Open(TestStage stage)
    {
        // The order counts: services first, then the definitions of the scenes, then loading one
        // by its name, and a second of stage time before its controller is looked up.
        StartScene.BuildServices(Scenes.Active.Root);
        stage.Add(new Backdrop());
        GameScenes.DefineAll();
        Scenes.Load(Constants.MENU_OFFLINE_SCENE);
        stage.StepSeconds(1);
        return Scenes.FindFirst<OfflineHomeViewController>()!;
    }
}
