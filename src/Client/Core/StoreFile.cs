using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>
/// Typed values in a JSON file that only its owner may read. An interrupted write loses nothing: the new file is completed
/// under another name before it replaces the old one, which stays beside it as a backup.
/// </summary>
internal sealed class StoreFile(string path)
{
    private readonly string backup = path + ".old", unfinished = path + ".new";
    private bool isReadable;

    /// <summary>The values of the file, or of the backup if the file is missing or damaged, or none.</summary>
    public Dictionary<string, object?> Read()
    {
        Dictionary<string, object?>? values = Read(path);
        isReadable = values != null;
        return values ?? Read(backup) ?? [];
    }

    /// <param name="forgetOld">Replaces the backup by the new values too, so that the old ones are gone.</param>
    public void Write(IReadOnlyDictionary<string, object?> values, bool forgetOld = false)
    {
        WriteUnfinished(values);
        if (forgetOld)
        {
            WholeFile.Replace(unfinished, backup);
            WriteUnfinished(values);
        }
        else if (isReadable && File.Exists(path))
        {
            WholeFile.Replace(path, backup);
        }
        WholeFile.Replace(unfinished, path);
        isReadable = true;
    }

    private void WriteUnfinished(IReadOnlyDictionary<string, object?> values)
    {
        File.Delete(unfinished);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(unfinished, options);
        file.Write(Encoding.UTF8.GetBytes(ToTables(values).ToString()));
        file.Flush(flushToDisk: true);
    }

    private static Dictionary<string, object?>? Read(string path)
    {
        try
        {
            return File.Exists(path) ? FromTables(Parse(File.ReadAllText(path))) : null;
        }
        catch (Exception error)
        {
            Log.Warning($"The settings in \"{path}\" can't be read: {error.GetType().Name}");   // not its message, which may quote the values
            return null;
        }
    }

    private static JObject Parse(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        return JObject.Load(reader);
    }

    // There is a table for each type, as JSON doesn't tell an int from a long or a float. Groups have tables of their own.

    private static JObject ToTables(IReadOnlyDictionary<string, object?> values)
    {
        var tables = new JObject();
        foreach ((string key, object? value) in values)
        {
            string table = value switch
            {
                null or string => "texts",
                int => "integers",
                long => "longs",
                float => "floats",
                bool => "booleans",
                Dictionary<string, object?> => "groups",
                _ => throw new ArgumentException($"\"{key}\" is a {value.GetType().Name}, which can't be stored"),
            };
            (tables[table] ??= new JObject())[key] = value is Dictionary<string, object?> group ? ToTables(group) : new JValue(value);
        }
        return tables;
    }

    private static Dictionary<string, object?> FromTables(JObject tables)
    {
        var values = new Dictionary<string, object?>();
        foreach ((string table, JToken? entries) in tables)
        {
            if (ReaderOf(table) is not { } read || entries is not JObject)
                continue;   // a type that only a later version knows

            foreach ((string key, JToken? value) in (JObject)entries)
            {
                try
                {
                    values[key] = read(value!);
                }
                catch (Exception error)
                {
                    Log.Warning($"The setting \"{key}\" can't be read: {error.GetType().Name}");
                }
            }
        }
        return values;
    }

    private static Func<JToken, object?>? ReaderOf(string table) => table switch
    {
        "texts" => static value => (string?)value,
        "integers" => static value => (int)value,
        "longs" => static value => (long)value,
        "floats" => static value => (float)value,
        "booleans" => static value => (bool)value,
        "groups" => static value => FromTables((JObject)value),
        _ => null,
    };
}
