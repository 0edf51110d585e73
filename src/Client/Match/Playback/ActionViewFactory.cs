/*
 * Looks up a controller class by the name of the action's type, remembers the result per type, and
 * creates a new controller on each call.
 */
namespace EmberAndOath.Client;

/// <summary>Creates the controller that plays an action. It is found by its name: AirRaidActionViewController for an AirRaidAction.</summary>
public static class ActionViewFactory
{
    private static readonly Dictionary<Type, Type?> CONTROLLERS = [];

    public static ActionViewController CreateAction(PlayerAction action)
    {
        Type type = action.GetType();
        if (!CONTROLLERS.TryGetValue(type, out Type? controller))
        {
            controller = Type.GetType($"{typeof(ActionViewController).Namespace}.{type.Name}ViewController");
            // A failed lookup is kept as null too, so the search isn't repeated, but the error
            // below is logged each time.
            CONTROLLERS[type] = controller;
        }

        if (controller is null)
            Log.Error($"type not found for {action.Type} name={type.Name}ViewController");
        var view = controller is null ? new SilentActionViewController() : (ActionViewController)Activator.CreateInstance(controller)!;
        view.Action = action;
        return view;
    }
}
