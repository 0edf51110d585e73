namespace EmberAndOath.Client;

/// <summary>How one screen finds another: each scene has one controller of a kind, which is made when it is first asked for.</summary>
public static class Screens
{
    private const string HOLDER = "Controllers";

    private static readonly Dictionary<Type, Component> known = [];

    static Screens() => SharedState.Register(known.Clear);

    public static T Get<T>() where T : Component, new() => Find<T>() ?? Add(new T());

    /// <summary>The one that exists already, if any.</summary>
    public static T? Find<T>() where T : Component
    {
        if (known.GetValueOrDefault(typeof(T)) is T { IsDestroyed: false } controller)
            return controller;

        T? found = Scenes.FindFirst<T>();
        if (found != null)
            known[typeof(T)] = found;
        return found;
    }

    /// <summary>For a controller that must be handed something, or must listen before anybody opens it. It wakes at once.</summary>
    public static T Add<T>(T controller) where T : Component
    {
        known[typeof(T)] = controller;
        SceneObject holder = Scenes.Active.Root.FindChild(HOLDER) ?? Scenes.Add(new SceneObject(HOLDER));
        holder.AddChild(new SceneObject(typeof(T).Name, controller));
        return controller;
    }
}
