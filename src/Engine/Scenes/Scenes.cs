namespace EmberAndOath.Engine;

/// <summary>
/// The loaded scenes. The first one stays for ever; others are loaded over it. A scene is a function that builds its
/// objects: they wake when it returns, then <see cref="Loaded"/> is raised.
/// </summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action<Scene>> BUILDERS = [];
    private static readonly List<Scene> LOADED = [];
    private static readonly List<SceneItem> TO_DESTROY = [];
    private static long lastOrder;

    /// <summary>Raised with the scene's name once its objects are awake, before they start.</summary>
    public static Signal<string> Loaded { get; set; } = new();

    public static Signal<string> Unloaded { get; set; } = new();

    public static IReadOnlyList<Scene> All => LOADED;

    /// <summary>The scene that new objects go into: the one loaded last.</summary>
    public static Scene Active => LOADED[^1];

    public static void Define(string name, Action<Scene> build) => BUILDERS[name] = build;

    public static Scene? Find(string name) => LOADED.Find(scene => scene.Name == name);

    /// <summary>Builds a scene and brings it to life, over those already there.</summary>
    public static Scene Load(string name)
    {
        if (!BUILDERS.TryGetValue(name, out Action<Scene>? build))
            throw new ArgumentException($"There is no scene \"{name}\"");

        return Load(name, build);
    }

    public static Scene Load(string name, Action<Scene> build)
    {
        var scene = new Scene(name);
        build(scene);
        scene.IsLoaded = true;
        LOADED.Add(scene);
        scene.Root.UpdateLife();
        Loaded.Invoke(name);
        return scene;
    }

    /// <summary>Ends a scene and all its objects at once.</summary>
    public static void Unload(Scene scene)
    {
        if (LOADED.Count > 0 && LOADED[0] == scene)
            throw new InvalidOperationException($"\"{scene.Name}\" is the start scene, which stays");
        if (!LOADED.Remove(scene))
            return;

        scene.Root.DestroyNow();
        scene.IsLoaded = false;
        Unloaded.Invoke(scene.Name);
    }

    /// <summary>Adds an object to the active scene.</summary>
    public static SceneObject Add(SceneObject sceneObject) => Active.Root.AddChild(sceneObject);

    /// <summary>The first active component of a type in all scenes, found even before it woke.</summary>
    public static T? FindFirst<T>() where T : class
    {
        foreach (Scene scene in LOADED)
        {
            if (scene.Root.GetBelow<T>() is { } found)
                return found;
        }

        return null;
    }

    public static SceneObject? FindTag(string tag)
    {
        foreach (Scene scene in LOADED)
        {
            if (scene.Root.FindTag(tag) is { } found)
                return found;
        }

        return null;
    }

    internal static long NextOrder() => ++lastOrder;

    internal static void Register(Component component) => UpdateLists.Add(component);

    internal static void Unregister(Component component) => UpdateLists.Remove(component);

    internal static void DestroyLater(SceneItem item) => TO_DESTROY.Add(item);

    internal static void DestroyDue()
    {
        // What ends may end others.
        for (int i = 0; i < TO_DESTROY.Count; i++)
        {
            if (TO_DESTROY[i] is SceneObject sceneObject)
            {
                sceneObject.DestroyNow();
            }
            else if (TO_DESTROY[i] is Component { IsDestroyed: false } component)
            {
                component.EndLife();
                component.SceneObject?.Forget(component);
            }
        }

        TO_DESTROY.Clear();
    }

    internal static void Reset()
    {
        DestroyDue();
        for (int i = LOADED.Count - 1; i >= 0; i--)
        {
            LOADED[i].Root.DestroyNow();
            LOADED[i].IsLoaded = false;
        }

        LOADED.Clear();
        TO_DESTROY.Clear();
        Loaded = new();
        Unloaded = new();
        UpdateLists.Reset();
        RoutineRunner.Reset();
    }
}
