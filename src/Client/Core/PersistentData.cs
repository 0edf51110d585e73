using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>
/// Settings and other small values that are kept on this device between runs, by the keys in <see cref="Variables"/>. Each account has
/// its own, except for those of the device. A value that was stored with another type counts as missing. Setters change memory only:
/// call <see cref="Save"/> after a group of changes.
/// </summary>
public static class PersistentData
{
    public const string PERSISTENT_DATA = "persistentData.data";

    private static string? path;
    private static StoreFile file = null!;
    private static FileClaim? claim;
    private static Dictionary<string, object?>? data;
    private static bool hasSignedOut;

    static PersistentData()
    {
        SharedState.Register(Reset);
        Reset();
    }

    /// <summary>The command line.</summary>
    public static IReadOnlyList<string> Arguments { get; set; } = null!;

    /// <summary>Whether the game is already running with the same file. This copy can't save anything then, and has to end.</summary>
    public static bool IsUsedByAnotherCopy
    {
        get
        {
            InitializeIfNeeded();
            return field;
        }
        private set;
    }

    /// <summary>Whether the values of an account that isn't signed in are still here. Signing out deletes them.</summary>
    public static bool HasAccountAside => Values.Keys.Any(static key => key.StartsWith(Variables.SET_ASIDE, StringComparison.Ordinal));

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
        claim?.Dispose();
        claim = new FileClaim(path);
        IsUsedByAnotherCopy = !claim.TryTake();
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

    /// <summary>
    /// Brings back what the account had left on this device. What was stored while nobody was signed in is now the account's, too.
    /// </summary>
    public static void SignIn(long userId)
    {
        if (GetLong(Variables.OWNER, 0) == userId)
            return;

        SetAccountAside();
        if (Values.Remove(Variables.SET_ASIDE + userId, out object? left) && left is Dictionary<string, object?> own)
        {
            foreach ((string key, object? value) in own)
                Values.TryAdd(key, value);
        }
        SetLong(Variables.OWNER, userId);
        Save();
    }

    /// <summary>Keeps the account's values until it signs in again. What is stored from now on is the next account's.</summary>
    public static void SetAccountAside()
    {
        long owner = GetLong(Variables.OWNER, 0);
        if (owner == 0)
            return;

        DeleteKey(Variables.OWNER);
        if (TakeOut() is { Count: > 0 } own)
            Values[Variables.SET_ASIDE + owner] = own;
    }

    /// <summary>Deletes the account's values and its session. What its screens still store before they have gone stays the account's.</summary>
    public static void DeleteAllForSignOut()
    {
        TakeOut();
        DeleteKey(Variables.SESSION);
        hasSignedOut = true;
    }

    /// <summary>Writes all values to the file. If that fails, the player sees an alert; the next call writes them all again.</summary>
    public static void Save()
    {
        if (IsUsedByAnotherCopy)
            return;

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

    /// <summary>Removes the account's values, and returns them.</summary>
    private static Dictionary<string, object?> TakeOut()
    {
        Dictionary<string, object?> own = Values.Where(value => !Variables.IsOfTheDevice(value.Key)).ToDictionary();
        foreach (string key in own.Keys)
            DeleteKey(key);
        return own;
    }

    private static void ShowStorageError() => AlertViewController.Instance?.Tell(LocKey.ERROR_STORAGE_UNAVAILABLE);

    private static T Get<T>(string key, T defaultValue) => Values.GetValueOrDefault(key) is T value ? value : defaultValue;

    private static void Reset()
    {
        claim?.Dispose();
        claim = null;
        IsUsedByAnotherCopy = false;
        data = null;
        hasSignedOut = false;
        Arguments = Environment.GetCommandLineArgs();
    }
}
