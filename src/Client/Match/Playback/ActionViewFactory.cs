namespace EmberAndOath.Client;

/// <summary>Finds who plays an action: an AirRaidAction is played by an AirRaidActionViewController.</summary>
public static class ActionViewFactory
{
    private static readonly Dictionary<Type, Type?> PLAYERS = [];

    public static ActionViewController CreateAction(PlayerAction action)
    {
        Type type = action.GetType();
        if (!PLAYERS.TryGetValue(type, out Type? player))
            PLAYERS[type] = player = Type.GetType($"{typeof(ActionViewController).Namespace}.{type.Name}ViewController");

        if (player is null)
            Log.Error($"type not found for {action.Type} name={type.Name}ViewController");
        var view = player is null ? new SilentActionViewController() : (ActionViewController)Activator.CreateInstance(player)!;
        view.Action = action;
        return view;
    }
}
