namespace EmberAndOath.Client;

/// <summary>Activates or deactivates an object once, when this component wakes.</summary>
public abstract class EnableWhenCreated : Component
{
    /// <summary>Null for the component's own object.</summary>
    public SceneObject? targetGo;

    protected abstract bool IsEnabled { get; }

    protected override void Awake() => (targetGo ?? SceneObject).Active = IsEnabled;
}
