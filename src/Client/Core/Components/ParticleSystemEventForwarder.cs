namespace EmberAndOath.Client;

/// <summary>Deactivates its object when its particle system has finished, and tells listeners that the object can be reused.</summary>
public sealed class ParticleSystemEventForwarder : Component
{
    public Signal<SceneObject> OnStop = new();

    protected override void Awake() => SceneObject.Get<ParticleSystem>()!.Stopped += Stop;

    private void Stop()
    {
        SceneObject.Active = false;
        OnStop.Invoke(SceneObject);
    }
}
