using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace EmberAndOath.Client;

/// <summary>
/// Changes how the JSON library treats our records: a list is replaced instead of appended to; computed properties are neither
/// written nor read; and null is never stored in a member that isn't declared nullable, so that screens can trust the declarations.
/// </summary>
internal sealed class RecordContracts : DefaultContractResolver
{
    /// <summary>Whether keys that the text doesn't have are removed from a dictionary.</summary>
    public bool ReplacesDictionaries { get; init; }

    protected override JsonArrayContract CreateArrayContract(Type objectType)
    {
        JsonArrayContract contract = base.CreateArrayContract(objectType);
        if (objectType.IsArray || objectType.GetMethod(nameof(IList.Clear), []) is not { } clear)
            return contract;
        contract.OnDeserializingCallbacks.Add(objectType.IsAssignableTo(typeof(IList))
            ? static (list, _) => ((IList)list).Clear()   // avoids reflection, which is slow at the first call for each type
            : (collection, _) => clear.Invoke(collection, null));
        if (IsNeverNull(contract.CollectionItemType))
            contract.OnDeserializedCallbacks.Insert(0, static (list, _) => DropNulls(list as IList));
        return contract;
    }

    protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
    {
        JsonDictionaryContract contract = base.CreateDictionaryContract(objectType);
        if (ReplacesDictionaries)
            contract.OnDeserializingCallbacks.Add(static (dictionary, _) => ((IDictionary)dictionary).Clear());
        if (IsNeverNull(contract.DictionaryValueType))
            contract.OnDeserializedCallbacks.Insert(0, static (table, _) => DropNulls(table as IDictionary));
        return contract;
    }

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        JsonProperty property = base.CreateProperty(member, memberSerialization);
        if (!IsOurs(member.DeclaringType!))
            return property;
        if (member is PropertyInfo { CanWrite: false } && !property.HasMemberAttribute)
            property.Ignored = true;
        else if (member is FieldInfo { FieldType.IsValueType: false } field && !MayBeNull(field))
            property.ValueProvider = new NeverNull(field);
        return property;
    }

    private static bool IsOurs(Type type) =>
        type.Assembly == typeof(RecordContracts).Assembly && !type.IsDefined(typeof(CompilerGeneratedAttribute));

    private static bool IsNeverNull(Type? element) => element is { IsClass: true } && (IsOurs(element) || element.IsGenericType);

    private static bool MayBeNull(FieldInfo field) => new NullabilityInfoContext().Create(field).WriteState != NullabilityState.NotNull;

    private static void DropNulls(IList? list)
    {
        for (int index = (list?.Count ?? 0) - 1; index >= 0; index--)
            if (list![index] is null)
                list.RemoveAt(index);
    }

    private static void DropNulls(IDictionary? table)
    {
        foreach (object key in table?.Keys.Cast<object>().Where(key => table[key] is null).ToList() ?? [])
            table!.Remove(key);
    }

    /// <summary>Reads null as an empty text or collection. A record is left as it is, since screens may be bound to it.</summary>
    private sealed class NeverNull(FieldInfo field) : IValueProvider
    {
        public object? GetValue(object target) => field.GetValue(target);

        public void SetValue(object target, object? value)
        {
            if (value is not null)
                field.SetValue(target, value);
            else if (field.FieldType == typeof(string))
                field.SetValue(target, "");
            else if (field.FieldType.IsArray)
                field.SetValue(target, Array.CreateInstanceFromArrayType(field.FieldType, 0));
            else if (GetValue(target) is IEnumerable collection)
                collection.GetType().GetMethod(nameof(IList.Clear), [])?.Invoke(collection, null);
        }
    }
}
