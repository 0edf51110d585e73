using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace EmberAndOath.Client;

/// <summary>
/// Reads an empty record of a type, and of each type that it may hold. The library needs 0.2 s to get to know those of a
/// player's account: time that another thread has before the first one comes.
/// </summary>
internal static class RecordRehearsal
{
    public static void Run(Type record, JsonSerializerSettings settings)
    {
        HashSet<Type> known = [record];
        for (var due = new Queue<Type>(known); due.TryDequeue(out Type? type);)
        {
            JsonContract contract = settings.ContractResolver!.ResolveContract(type);
            if (contract is JsonObjectContract { DefaultCreator: { } create })
                WriteAndRead(create(), type, settings);
            foreach (Type part in PartsOf(contract).Where(known.Add))
                due.Enqueue(part);
        }
    }

    private static void WriteAndRead(object empty, Type type, JsonSerializerSettings settings)
    {
        try
        {
            JsonConvert.DeserializeObject(JsonConvert.SerializeObject(empty, settings), type, settings);
        }
        catch (TargetInvocationException)
        {
            // The configuration may not be empty. It says so once all of it was read.
        }
    }

    private static IEnumerable<Type> PartsOf(JsonContract contract) => contract switch
    {
        JsonObjectContract record => record.Properties.Where(property => !property.Ignored).Select(property => property.PropertyType!),
        JsonArrayContract { CollectionItemType: { } item } => [item],
        JsonDictionaryContract { DictionaryValueType: { } value } => [value],
        _ => [],
    };
}
