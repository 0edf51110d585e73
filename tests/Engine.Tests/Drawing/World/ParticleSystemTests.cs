/*
 * Follows particle systems through simulated time, from playing to the end of the last particle.
 * Map's stage advances the time, so the checks fall at fixed moments just before and after a
 * lifetime ends.
 */
namespace EmberAndOath.Engine.Tests;

public class ParticleSystemTests
{
    [Fact]
    public void It_tells_once_when_its_last_particle_is_gone()
    {
        using var map = new Map();
        ParticleSystem smoke = Map.Add(new ParticleSystem { Duration = 0.2f, Bursts = [new Burst(0, 20)], Lifetime = 1, Seed = 1 });
        int stopped = 0;
        smoke.Stopped += () =>
        {
            stopped++;
            // Switches the object off from within its own event, so each round has to switch it on
            // again before playing.
            smoke.SceneObject.Active = false;
        };
        map.Stage.Step(5);
        Assert.False(smoke.IsPlaying);

        for (int round = 1; round <= 2; round++)
        {
            smoke.SceneObject.Active = true;
            smoke.Play();
            // The burst's 20 particles live for 1 second: at 0.9 they are all there although the
            // duration of 0.2 is over, and at 1.4 they are gone.
            map.Stage.StepSeconds(0.9);
            Assert.True(smoke.IsPlaying);
            Assert.Equal(20, smoke.Count);
            map.Stage.StepSeconds(0.5);
            Assert.False(smoke.IsPlaying);
            Assert.Equal(round, stopped);
        }
    }

    [Fact]
    public void A_stopped_one_lets_its_particles_live_out_and_plays_with_its_children()
    {
        using var map = new Map();
        ParticleSystem fire = Map.Add(new ParticleSystem { Loops = true, Rate = 100, Lifetime = 0.5f });
        var sparks = new ParticleSystem { Loops = true, Rate = 100, Lifetime = 0.5f };
        fire.SceneObject.AddChild(new SceneObject("Sparks", sparks));
        fire.Play();
        map.Stage.StepSeconds(2);
        // 100 a second living for half a second make about 50 at a time. Just the parent was
        // played, so these show that the child started with it.
        Assert.InRange(sparks.Count, 40, 60);

        fire.Stop();
        // 0.3 seconds is less than the lifetime of 0.5, so particles remain; after 0.6 the last
        // ones are gone in both systems.
        map.Stage.StepSeconds(0.3);
        Assert.True(fire.IsPlaying && sparks.IsPlaying);
        map.Stage.StepSeconds(0.3);
        Assert.False(fire.IsPlaying || sparks.IsPlaying);
    }
}
