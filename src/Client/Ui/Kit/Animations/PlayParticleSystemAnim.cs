/*
 * Starts a particle system when the clip begins, if one is set.
 */
namespace EmberAndOath.Client;

public sealed class PlayParticleSystemAnim : ActionAnim
{
    public ParticleSystem? particleSystem;

    protected override void BeginAnimation() => particleSystem?.Play();
}
