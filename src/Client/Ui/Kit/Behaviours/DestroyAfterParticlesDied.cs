namespace EmberAndOath.Client;

/// <summary>Ends its object with the last of its particles.</summary>
public sealed class DestroyAfterParticlesDied : Component
{
    protected override void Awake() => SceneObject.Get<ParticleSystem>()!.Stopped += SceneObject.Destroy;
}
