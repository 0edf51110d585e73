namespace EmberAndOath.Client;

/// <summary>
/// A service of which there is one, reached from anywhere as <see cref="Instance"/>. It lives as long as its scene: what
/// must outlive the others stands in the start scene.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    private static T? instance;

    /// <summary>
    /// The service, found in the loaded scenes even before it woke. It is null when there is none; whoever may run then
    /// asks <see cref="HasInstance"/>.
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

    /// <summary>Whether the service is there. Never searches.</summary>
    public static bool HasInstance => instance != null;

    /// <summary>The first one stays. Any later one takes its whole object with it.</summary>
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
