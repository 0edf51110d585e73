namespace EmberAndOath.Client;

/// <summary>The player's settings for the match and the window. Every change is stored at once.</summary>
public static class SettingsController
{
    public const string SHOW_TERRITORY_NAMES = "SHOW_TERRITORY_NAMES";
    public const string NEW_MAP_STYLE = "NEW_MAP_STYLE";
    public const string SHOW_ROUND_ACTION_LIST = "SHOW_ROUND_ACTION_LIST";
    public const string FOLLOW_CAM = "FOLLOW_CAM";
    public const string SELECTION_AUTOFOCUS = "SELECTION_AUTOFOCUS";
    public const string DARK_UNSELECTABLE_TERRITORIES = "DARK_UNSELECTABLE_TERRITORIES";
    public const string TARGET_FRAMERATE = "TARGET_FRAMERATE";
    public const string GAME_ASSISTANCE = "GAME_ASSISTANCE";
    public const string START_TURN_ANIMATION = "START_TURN_ANIMATION";
    public const string BORDERLESS_WINDOW = "BORDERLESS_WINDOW";
    public const string NEW_IN_GAME_UI = "NEW_IN_GAME_UI";

    private const int DEFAULT_FRAMERATE = 60, CALM_FRAMERATE = 30;

    public static Signal OnShowTerritoryNamesChanged = new();

    static SettingsController() => SharedState.Register(static () => OnShowTerritoryNamesChanged = new());

    /// <summary>Labels on the map.</summary>
    public static bool ShowTerritoryNames
    {
        get => Read(SHOW_TERRITORY_NAMES, true);
        set
        {
            Write(SHOW_TERRITORY_NAMES, value);
            OnShowTerritoryNamesChanged.Invoke();
        }
    }

    /// <summary>The map tilts as it comes nearer, and troops stand on the newer pieces.</summary>
    public static bool NewMapStyle { get => Read(NEW_MAP_STYLE, true); set => Write(NEW_MAP_STYLE, value); }

    /// <summary>Lists the moves of a round while it plays.</summary>
    public static bool ShowRoundActionList { get => Read(SHOW_ROUND_ACTION_LIST, false); set => Write(SHOW_ROUND_ACTION_LIST, value); }

    /// <summary>The camera goes to each move while it plays.</summary>
    public static bool ActionAutofocus { get => Read(FOLLOW_CAM, false); set => Write(FOLLOW_CAM, value); }

    /// <summary>The camera moves while the player plans, for example to the selected territory.</summary>
    public static bool SelectionAutofocus { get => Read(SELECTION_AUTOFOCUS, true); set => Write(SELECTION_AUTOFOCUS, value); }

    /// <summary>Territories that can't be chosen are darkened.</summary>
    public static bool DarkUnselectableTerritories
    {
        get => Read(DARK_UNSELECTABLE_TERRITORIES, false);
        set => Write(DARK_UNSELECTABLE_TERRITORIES, value);
    }

    /// <summary>Hints in a match. Players above the first league don't get any.</summary>
    public static bool GameAssistance { get => Read(GAME_ASSISTANCE, false); set => Write(GAME_ASSISTANCE, value); }

    public static bool StartTurnAnimation { get => Read(START_TURN_ANIMATION, true); set => Write(START_TURN_ANIMATION, value); }

    public static bool BorderlessWindow { get => Read(BORDERLESS_WINDOW, false); set => Write(BORDERLESS_WINDOW, value); }

    /// <summary>The hexagonal layout of the match. Off, the deck stands at the side, as older accounts know it.</summary>
    public static bool NewInGameUI { get => Read(NEW_IN_GAME_UI, true); set => Write(NEW_IN_GAME_UI, value); }

    /// <summary>Frames a second: 60, or 30 to spare the battery.</summary>
    public static int TargetFramerate
    {
        get => PersistentData.GetInt(TARGET_FRAMERATE, DEFAULT_FRAMERATE);
        set
        {
            SetTargetFramerate(value);
            Write(TARGET_FRAMERATE, value);
        }
    }

    /// <summary>Applies a frame rate without storing it.</summary>
    public static void SetTargetFramerate(int value)
    {
        Screen.TargetFrameRate = value > 0 ? value : DEFAULT_FRAMERATE;
        Log.Info($"Set target framerate to {Screen.TargetFrameRate}, vsync {(value == CALM_FRAMERATE ? 2 : 1)}");
    }

    public static void InitializeTargetFramerate() => SetTargetFramerate(TargetFramerate);

    /// <summary>Sets the account's default, unless there is a stored value already.</summary>
    public static void InitializeGameAssistance(bool hasGameAssistance) => WriteFirst(GAME_ASSISTANCE, hasGameAssistance);

    /// <inheritdoc cref="InitializeGameAssistance"/>
    public static void InitializeNewInGameUI(bool hasNewInGameUI) => WriteFirst(NEW_IN_GAME_UI, hasNewInGameUI);

    // 1 is on, and every other number is off.
    private static bool Read(string key, bool defaultValue) => PersistentData.GetInt(key, defaultValue ? 1 : 0) == 1;

    private static void Write(string key, bool isOn) => Write(key, isOn ? 1 : 0);

    private static void Write(string key, int value)
    {
        PersistentData.SetInt(key, value);
        PersistentData.Save();
    }

    private static void WriteFirst(string key, bool isOn)
    {
        if (!PersistentData.HasKey(key))
            Write(key, isOn);
    }
}
