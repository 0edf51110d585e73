namespace EmberAndOath.Client;

/// <summary>Switches its object off after the last of its particles and tells who can use it again.</summary>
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
