/*
 * Builds a table from action type to class once, by turning each enum name into a class name and
 * looking it up in the assembly and namespace of PlayerAction, so an enum member and its class
 * must be renamed together.
 */
namespace EmberAndOath.Rules;

/// <summary>Knows the class of every kind of action: AIR_RAID_ACTION is an <see cref="AirRaidAction"/>.</summary>
public static class ActionFactory
{
    private static readonly Dictionary<PlayerActionType, Type> actionClasses = InitMap();

    /// <summary>
    /// Null for a type whose class wasn't found, which InitMap only logs.
    /// </summary>
    public static Type? GetActionClass(PlayerActionType type) => actionClasses.GetValueOrDefault(type);

    private static Dictionary<PlayerActionType, Type> InitMap()
    {
        var classes = new Dictionary<PlayerActionType, Type>();
        foreach (PlayerActionType type in Enum.GetValues<PlayerActionType>())
        {
            string name = StringUtils.SlugToCamel(type.ToString(), true);
            if (typeof(PlayerAction).Assembly.GetType($"{typeof(PlayerAction).Namespace}.{name}") is { } actionClass)
                classes[type] = actionClass;
            else
                RulesHost.LogError($"type not found for {type} name={name}");
        }

        return classes;
    }
}
