/*
 * Builds filled sample values by reflection, so that JsonOf can write JSON for a type without
 * handmade data. Of picks a value by the kind of type and calls itself for constructor parameters
 * and fields, while Collection does so for elements. The depth grows with each level and ends the
 * filling of types that contain themselves.
 */
using System.Collections;
using System.Reflection;

namespace EmberAndOath.Client.Tests;

/// <summary>Makes a value of any type that travels, with every member filled and one element in every collection.</summary>
internal static class Specimen
{
    public static string JsonOf(Type type) => SharedJson.Write(Of(type));

    public static object? Of(Type type, int depth = 0)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(GameData))   // its texts hold lists and JSON, which can't be made up
            return Recording.Read<GameData>("veteran", "gameData");
        // The third value, or the last if there are fewer, so that the result differs from the
        // default where it can.
        if (type.IsEnum)
            return Enum.GetValues(type).Cast<object>().Take(3).Last();
        // Has to come before the test for IEnumerable, which a string would pass too.
        if (type == typeof(string) || type == typeof(object))
            return "text";
        if (type.IsPrimitive)
            return Convert.ChangeType(3, type);
        if (type.IsAssignableTo(typeof(IEnumerable)))
            return Collection(type, depth);

        // The constructor with the fewest parameters. A struct without a declared one has none
        // here and is made by the Activator.
        ConstructorInfo? constructor = type.GetConstructors().MinBy(candidate => candidate.GetParameters().Length);
        object made = constructor?.Invoke([.. constructor.GetParameters().Select(parameter => Of(parameter.ParameterType, depth + 1))])
            ?? Activator.CreateInstance(type)!;
        // Fields are filled only in types of the client's own assembly and down to depth 5.
        // Observables keep what their constructor was given.
        if (depth < 6 && type.Assembly == typeof(UserInfo).Assembly && !type.Name.StartsWith("Observable", StringComparison.Ordinal))
        {
            foreach (FieldInfo field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
                field.SetValue(made, Of(field.FieldType, depth + 1));
        }
        return made;
    }

    private static object Collection(Type type, int depth)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstanceFromArrayType(type, 1);
            array.SetValue(Of(type.GetElementType()!, depth + 1), 0);
            return array;
        }

        Type[] parts = type.GenericTypeArguments;
        // An interface can't be created, so one type argument leads to a List and two to a
        // Dictionary.
        if (type.IsInterface)
            type = (parts.Length == 1 ? typeof(List<>) : typeof(Dictionary<,>)).MakeGenericType(parts);
        object collection = Activator.CreateInstance(type)!;
        type.GetMethod("Add", parts)?.Invoke(collection, [.. parts.Select(part => Of(part, depth + 1))]);
        return collection;
    }
}
