using System.Text;
using Newtonsoft.Json;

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
        file.Write(Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(new Content(values), FORMAT)));
        file.Flush(flushToDisk: true);
    }

    private static Dictionary<string, object?>? Read(string path)
    {
        try
        {
            return File.Exists(path) ? JsonConvert.DeserializeObject<Content>(File.ReadAllText(path), FORMAT)?.ToValues() : null;
        }
        catch (Exception error)
        {
            Log.Warning($"The settings in \"{path}\" can't be read: {error.GetType().Name}");   // the message may quote them
            return null;
        }
    }

    // Settings of its own: the file must stay readable whatever the program's JSON becomes.
    private static readonly JsonSerializerSettings FORMAT = new() { Formatting = Formatting.Indented };

    /// <summary>A table for each type, because a number in JSON doesn't say which kind it is.</summary>
    private sealed class Content
    {
        public Dictionary<string, string?> texts = [];
        public Dictionary<string, int> integers = [];
        public Dictionary<string, long> longs = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, bool> booleans = [];

        [JsonConstructor]
        private Content() { }

        public Content(IReadOnlyDictionary<string, object?> values)
        {
            foreach ((string key, object? value) in values)
            {
                switch (value)
                {
                    case null or string: texts[key] = (string?)value; break;
                    case int number: integers[key] = number; break;
                    case long number: longs[key] = number; break;
                    case float number: floats[key] = number; break;
                    case bool isOn: booleans[key] = isOn; break;
                    default: throw new ArgumentException($"\"{key}\" is a {value.GetType().Name}, which can't be stored");
                }
            }
        }

        public Dictionary<string, object?> ToValues()
        {
            var values = new Dictionary<string, object?>();
            Add(texts);
            Add(integers);
            Add(longs);
            Add(floats);
            Add(booleans);
            return values;

            void Add<T>(Dictionary<string, T> table)
            {
                foreach ((string key, T value) in table)
                    values[key] = value;
            }
        }
    }
}
