namespace EmberAndOath.Client;

/// <summary>Gives several particle systems the same random seed, so that, for example, sparks and their shadows match.</summary>
public sealed class SetParticleSystemsSeed : Component
{
    public required IReadOnlyList<ParticleSystem> particleSystems;

    protected override void Awake()
    {
        int seed = Chance.ForLooks.Next(100, 1000);
        foreach (ParticleSystem system in particleSystems)
            system.Seed = seed;
    }
}
