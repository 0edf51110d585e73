using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>
/// Settings and other small values that are kept on this device between runs, by the keys in <see cref="Variables"/>. A value
/// that was stored with another type counts as missing. Setters change memory only: call <see cref="Save"/> after a group of
/// changes.
/// </summary>
public static class PersistentData
{
    public const string PERSISTENT_DATA = "persistentData.data";

    private static string? path;
    private static StoreFile file = null!;
    private static Dictionary<string, object?>? data;
    private static bool hasSignedOut;

    static PersistentData()
    {
        SharedState.Register(Reset);
        Reset();
    }

    /// <summary>The command line.</summary>
    public static IReadOnlyList<string> Arguments { get; set; } = null!;

    private static Dictionary<string, object?> Values
    {
        get
        {
            InitializeIfNeeded();
            return data!;
        }
    }

    /// <summary>Reads everything from the file again.</summary>
    public static void Initialize()
    {
        path = Path.Join(Folders.Persistent, GetArg("-persistentData") ?? PERSISTENT_DATA);
        file = new StoreFile(path);
        data = file.Read();
    }

    public static void InitializeIfNeeded()
    {
        if (data == null)
            Initialize();
    }

    public static bool HasKey(string key) => Values.ContainsKey(key);

    public static void SetString(string key, string? value) => Values[key] = value;

    public static void SetInt(string key, int value) => Values[key] = value;

    public static void SetLong(string key, long value) => Values[key] = value;

    public static void SetFloat(string key, float value) => Values[key] = value;

    public static void SetBool(string key, bool value) => Values[key] = value;

    /// <summary>Stores an object as JSON, which <see cref="GetString"/> returns as text.</summary>
    public static void SetObject(string key, object? value) =>
        SetString(key, RulesJson.Write(value));

    [return: System.Diagnostics.CodeAnalysis.NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetString(string key, string? defaultValue) => Values.GetValueOrDefault(key) as string ?? defaultValue;

    public static int GetInt(string key, int defaultValue) => Get(key, defaultValue);

    public static long GetLong(string key, long defaultValue) => Get(key, defaultValue);

    public static float GetFloat(string key, float defaultValue) => Get(key, defaultValue);

    public static bool GetBool(string key, bool defaultValue) => Get(key, defaultValue);

    public static T? GetObject<T>(string key, T? defaultValue) => GetString(key, null) is { } json
        ? JsonConvert.DeserializeObject<T>(json, RulesJson.CreateSettings())
        : defaultValue;

    public static void DeleteKey(string key) => Values.Remove(key);

    /// <summary>Deletes all values except for a few settings that don't depend on the player.</summary>
    public static void DeleteAllForSignOut()
    {
        Dictionary<string, object?> kept = new()
        {
            ["FOLLOW_CAM"] = GetInt("FOLLOW_CAM", 0),
            ["TARGET_FRAMERATE"] = GetInt("TARGET_FRAMERATE", 0),
            ["GAME_ASSISTANCE"] = GetInt("GAME_ASSISTANCE", 0),
            ["START_TURN_ANIMATION"] = GetInt("START_TURN_ANIMATION", 1),
            [Variables.EFFECTS_OPTION] = GetInt(Variables.EFFECTS_OPTION, 10),
            [Variables.MUSIC_OPTION] = GetInt(Variables.MUSIC_OPTION, 10),
            [Variables.LANGUAGE] = GetString(Variables.LANGUAGE, nameof(Language.EN)),
            ["NEW_MAP_STYLE"] = GetInt("NEW_MAP_STYLE", 1),
        };
        data = kept;
        hasSignedOut = true;
    }

    /// <summary>Writes all values to the file. If that fails, the player sees an alert; the next call writes them all again.</summary>
    public static void Save()
    {
        try
        {
            // After a sign-out the backup file must not keep the session either.
            file.Write(Values, forgetOld: hasSignedOut);
            hasSignedOut = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The settings can't be saved to \"{path}\": {error.Message}");
            MainThread.Post(ShowStorageError);   // later, as the first save may come before the alert is built
        }
    }

    /// <summary>The value after an argument's name on the command line, or null.</summary>
    public static string? GetArg(string name)
    {
        for (int i = 0; i + 1 < Arguments.Count; i++)
        {
            if (Arguments[i] == name)
                return Arguments[i + 1];
        }
        return null;
    }

    private static void ShowStorageError() => AlertViewController.Instance?.Tell(LocKey.ERROR_STORAGE_UNAVAILABLE);

    private static T Get<T>(string key, T defaultValue) => Values.GetValueOrDefault(key) is T value ? value : defaultValue;

    private static void Reset()
    {
        data = null;
        hasSignedOut = false;
        Arguments = Environment.GetCommandLineArgs();
    }
}
