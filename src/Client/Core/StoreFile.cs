using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client;

/// <summary>
/// Typed values in a file of plain JSON that only its owner may read. Whatever happens while it is written, the old or the
/// new values can be read afterwards: the new file is complete before it takes the old one's place, and the old one is
/// kept beside it for the day when the newest is damaged.
/// </summary>
internal sealed class StoreFile(string path)
{
    private readonly string copy = path + ".old", unfinished = path + ".new";
    private bool isNewestSound;

    /// <summary>What was written last; what was written before that, if the newest is missing or damaged; else nothing.</summary>
    public Dictionary<string, object?> Read()
    {
        Dictionary<string, object?>? values = Read(path);
        isNewestSound = values != null;
        return values ?? Read(copy) ?? [];
    }

    /// <param name="forgetOld">The older values go from the copy as well.</param>
    public void Write(IReadOnlyDictionary<string, object?> values, bool forgetOld = false)
    {
        WriteUnfinished(values);
        if (forgetOld)
        {
            File.Move(unfinished, copy, overwrite: true);
            WriteUnfinished(values);
        }
        else if (isNewestSound && File.Exists(path))
        {
            File.Move(path, copy, overwrite: true);
        }
        File.Move(unfinished, path, overwrite: true);
        isNewestSound = true;
    }

    private void WriteUnfinished(IReadOnlyDictionary<string, object?> values)
    {
        File.Delete(unfinished);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(unfinished, options);
        file.Write(Encoding.UTF8.GetBytes(ToJson(values)));
        file.Flush(flushToDisk: true);
    }

    private static Dictionary<string, object?>? Read(string path)
    {
        try
        {
            return File.Exists(path) ? FromJson(File.ReadAllText(path)) : null;
        }
        catch (Exception error)
        {
            Log.Warning($"The settings in \"{path}\" can't be read: {error.GetType().Name}");   // the message may quote them
            return null;
        }
    }

    // A table for each type, because a number in JSON doesn't say which kind it is.

    private static string ToJson(IReadOnlyDictionary<string, object?> values)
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
                _ => throw new ArgumentException($"\"{key}\" is a {value.GetType().Name}, which can't be stored"),
            };
            (tables[table] ??= new JObject())[key] = new JValue(value);
        }
        return tables.ToString();
    }

    private static Dictionary<string, object?> FromJson(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        var values = new Dictionary<string, object?>();
        foreach ((string table, JToken? entries) in JObject.Load(reader))
        {
            if (ReaderOf(table) is not { } read)
                continue;   // of a later version; the other values are as good as ever

            foreach ((string key, JToken? value) in (JObject)entries!)
                values[key] = read(value);
        }
        return values;
    }

    private static Func<JToken?, object?>? ReaderOf(string table) => table switch
    {
        "texts" => static value => (string?)value,
        "integers" => static value => (int)value!,
        "longs" => static value => (long)value!,
        "floats" => static value => (float)value!,
        "booleans" => static value => (bool)value!,
        _ => null,
    };
}
