namespace EmberAndOath.Client;

/// <summary>Destroys its object when its particle system has finished.</summary>
public sealed class DestroyAfterParticlesDied : Component
{
    protected override void Awake() => SceneObject.Get<ParticleSystem>()!.Stopped += SceneObject.Destroy;
}
