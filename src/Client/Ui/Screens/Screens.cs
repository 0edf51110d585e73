namespace EmberAndOath.Client;

/// <summary>Finds the controllers of screens. A scene has one of each type, which is made when it is first needed.</summary>
public static class Screens
{
    private const string HOLDER = "Controllers";

    private static readonly Dictionary<Type, Component> known = [];

    static Screens() => SharedState.Register(known.Clear);

    public static T Get<T>() where T : Component, new() => Find<T>() ?? Add(new T());

    /// <summary>The controller if it exists already, otherwise null.</summary>
    public static T? Find<T>() where T : Component
    {
        if (known.GetValueOrDefault(typeof(T)) is T { IsDestroyed: false } controller)
            return controller;

        T? found = Scenes.FindFirst<T>();
        if (found != null)
            known[typeof(T)] = found;
        return found;
    }

    /// <summary>Adds a controller that needs data when it is made, or that must listen to events before it is opened.</summary>
    public static T Add<T>(T controller) where T : Component
    {
        known[typeof(T)] = controller;
        SceneObject holder = Scenes.Active.Root.FindChild(HOLDER) ?? Scenes.Add(new SceneObject(HOLDER));
        holder.AddChild(new SceneObject(typeof(T).Name, controller));
        return controller;
    }
}
