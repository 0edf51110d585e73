using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ErrorEventArgs = Newtonsoft.Json.Serialization.ErrorEventArgs;

namespace EmberAndOath.Client;

/// <summary>
/// Reads and writes the JSON that is exchanged with the server. All errors in a text are reported as a <see cref="JsonException"/>.
/// May be used on any thread.
/// </summary>
public static class SharedJson
{
    private static readonly RecordContracts contracts = new();
    private static readonly JsonSerializerSettings settings = CreateSettings();
    private static readonly JsonSerializerSettings wholeRecords = CreateSettings(new RecordContracts { ReplacesDictionaries = true });

    /// <summary>New settings with new converters: those of the rules, and the rectangle.</summary>
    public static JsonSerializerSettings CreateSettings() => CreateSettings(contracts);

    private static JsonSerializerSettings CreateSettings(RecordContracts contracts)
    {
        JsonSerializerSettings created = RulesJson.CreateSettings();
        created.Converters.Insert(0, new RectConverter());
        created.ContractResolver = contracts;
        created.DateParseHandling = DateParseHandling.None;
        created.MetadataPropertyHandling = MetadataPropertyHandling.Ignore;
        created.Error = LeaveOutUnknownEntry;
        return created;
    }

    /// <summary>Prepares for the records of a type, so that the first one is read as quickly as later ones.</summary>
    public static void Rehearse(Type record)
    {
        RecordRehearsal.Run(record, settings);
        RecordRehearsal.Run(record, wholeRecords);
    }

    public static string Write(object? value)
    {
        using var text = new StringWriter();
        JsonSerializer.Create(settings).Serialize(text, value);
        return text.ToString();
    }

    public static T Read<T>(string? json) => Read<T>(ReaderOf(json));

    public static T Read<T>(JToken? json) => Read<T>((json ?? JValue.CreateNull()).CreateReader());

    /// <summary>False, with a line in the log, when the text can't be read.</summary>
    public static bool TryRead<T>(string? json, [NotNullWhen(true)] out T? value)
    {
        try
        {
            value = Read<T>(json)!;
            return true;
        }
        catch (JsonException error)
        {
            // The error's message isn't logged, since it quotes the text, which may be the player's record.
            string? path = (error as JsonReaderException)?.Path ?? (error as JsonSerializationException)?.Path;
            Log.Warning($"{typeof(T).Name} can't be read" + (string.IsNullOrEmpty(path) ? "." : $" at \"{path}\"."));
            value = default;
            return false;
        }
    }

    /// <summary>
    /// Fills an object in place. Nested records, observables and collections keep their identity; a list or set gets exactly
    /// the text's elements, a dictionary keeps the keys that the text doesn't have. After an error, the values that were read before
    /// it stay changed.
    /// </summary>
    public static void Populate(string json, object target) => Populate(json, target, settings);

    /// <summary>
    /// Replaces the contents of a record, but not the record itself. Unlike <see cref="Populate(string, object)"/>, it also removes
    /// dictionary keys that the text doesn't have. If the text can't be read, it returns false and the record doesn't change.
    /// </summary>
    public static bool TryRefill<T>(T record, string? json) where T : class => TryRefill(() => record, json, refilled: null);

    /// <summary>Calls <paramref name="find"/>, which may add an empty record to a table, only if the text can be read.</summary>
    internal static bool TryRefill<T>(Func<T?> find, string? json, Action<T>? refilled) where T : class
    {
        if (!TryRead<T>(json, out _))
            return false;
        if (find() is { } record)
        {
            DeferredEvents.During(() =>
            {
                (record as IClearable)?.Clear();
                Populate(json!, record, wholeRecords);
            });
            refilled?.Invoke(record);
        }
        return true;
    }

    private static void Populate(string json, object target, JsonSerializerSettings settings) => Reading(ReaderOf(json), (serializer, reader) =>
    {
        serializer.Populate(reader, target);
        return target;
    }, settings);

    // A card or an event that only a newer version knows must not make the player's whole record unreadable. If the error's Member
    // is a string, the key couldn't be read: otherwise, it would be an enum value.
    private static void LeaveOutUnknownEntry(object? sender, ErrorEventArgs error)
    {
        if (error.CurrentObject is not IDictionary table || error.ErrorContext.Member is not string key
            || table.GetType().GetGenericArguments() is not [{ IsEnum: true } catalog, _] || !Enum.IsDefined(catalog, nameof(CardType.UNSUPPORTED)))
            return;

        Log.Warning($"{catalog.Name} has no \"{key}\", so its entry is left out.");
        error.ErrorContext.Handled = true;
    }

    private static JsonTextReader ReaderOf(string? json) => new(new StringReader(json ?? ""));

    private static T Read<T>(JsonReader source) => Reading(source, static (serializer, reader) =>
    {
        serializer.CheckAdditionalContent = true;
        return serializer.Deserialize<T>(reader) ?? throw new JsonSerializationException($"No {typeof(T).Name} in the text");
    }, settings);

    private static T Reading<T>(JsonReader reader, Func<JsonSerializer, JsonReader, T> read, JsonSerializerSettings settings)
    {
        try
        {
            return read(JsonSerializer.Create(settings), reader);
        }
        catch (Exception error) when (error is not JsonException)
        {
            // Converters and OnDeserialized methods throw other exceptions, for example for a number that is too large.
            Exception cause = error is TargetInvocationException { InnerException: { } inner } ? inner : error;
            throw new JsonSerializationException(cause.Message, reader.Path, 0, 0, cause);
        }
    }
}
