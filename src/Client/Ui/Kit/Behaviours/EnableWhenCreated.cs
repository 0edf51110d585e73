namespace EmberAndOath.Client;

/// <summary>Shows an object only here and there. Decided once, when this wakes.</summary>
public abstract class EnableWhenCreated : Component
{
    /// <summary>None: its own object.</summary>
    public SceneObject? targetGo;

    protected abstract bool IsEnabled { get; }

    protected override void Awake() => (targetGo ?? SceneObject).Active = IsEnabled;
}
