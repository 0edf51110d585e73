namespace EmberAndOath.Client;

/// <summary>Lets several particle systems play one pattern, such as sparks and their shadows; another one each time it is built.</summary>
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
