using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace EmberAndOath.Client;

/// <summary>
/// Writes and reads an empty record of a type, and of each type that it may contain. The JSON library inspects every type once,
/// which takes 0.2 s for a player's account. A background thread can do this before the first account arrives.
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
            // An empty GameData is an error, but it is raised only after all of its members were read.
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
