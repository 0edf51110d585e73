namespace EmberAndOath.Client;

/// <summary>
/// A component that exists once and is reached from anywhere as <see cref="Instance"/>. It lives as long as its scene, so
/// services for the whole run belong to the start scene.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    private static T? instance;

    /// <summary>
    /// The instance, searched for in the loaded scenes if it isn't awake yet. Null if there is none, despite its type: code that
    /// may run without it checks <see cref="HasInstance"/> first.
    /// </summary>
    public static T Instance
    {
        get
        {
            if (instance == null)
                instance = Scenes.FindFirst<T>();
            return instance!;
        }
    }

    /// <summary>Whether the instance is known. Doesn't search for it.</summary>
    public static bool HasInstance => instance != null;

    /// <summary>Keeps the first instance. A second one is destroyed together with its object.</summary>
    protected override void Awake()
    {
        if (instance == null)
            instance = (T)this;
        else if (instance != this)
            SceneObject.Destroy();
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}
