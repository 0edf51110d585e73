/*
 * Holds two ready-made blasts for one skin, one with smoke and one without, and plays one of them
 * per attack. PlayVFX places the blast, connects its end to OnExplosionAnimationFinished and
 * starts it with a sound. When the particles stop, that handler hides the blast and hands the
 * whole object back to the pool under its skin.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Plays one of a skin's explosions at random, with its sound. Afterwards it returns itself to its pool.</summary>
public sealed class ExplosionController : Component
{
    private static readonly string[] BLASTS = ["EXPLOSION_1", "EXPLOSION_2", "EXPLOSION_3"];

    public required ExplosionPoolController poolController;
    public required SkinType skinType;
    /// <summary>
    /// Must not be empty, since PlaySound draws an index from its count.
    /// </summary>
    public IReadOnlyList<string> audioClips = BLASTS;

    public static ExplosionController Build(ExplosionPoolController pool, SkinType skin)
    {
        var controller = new ExplosionController { poolController = pool, skinType = skin };
        var explosion = new SceneObject($"{skin} explosions", controller);
        var kit = ExplosionKit.Of(skin);
        foreach (bool isSmoky in (bool[])[true, false])
            explosion.AddChild(Blast.Build(kit, isSmoky)).Add(new ScreenSized { LargerFromNear = 0.6f });
        if (skin == SkinType.SAVANNA_ANIMALS)
            explosion.Add(new SavannaVFX());
        return controller;
    }

    public void PlayVFX(Vector3 position, ActionViewController.RunParameters runParameters, AttackOutcome outcome)
    {
        // Picks among all direct children, so anything else added as a child of this object could
        // be picked as a blast.
        SceneObject blast = SceneObject.Children[Chance.ForLooks.Next(SceneObject.ChildCount)];
        blast.Transform.Position = position;
        blast.Get<ScreenSized>()!.CameraController = runParameters.cameraController;
        blast.Get<ParticleSystemEventForwarder>()!.OnStop.SetListener(OnExplosionAnimationFinished);
        Blast.Play(blast);
        PlaySound(runParameters, outcome);
    }

    // The map of a preview can be hidden during an explosion, which must be gone when the map is shown again.
    protected override void OnDisable()
    {
        foreach (SceneObject blast in SceneObject.Children)
            blast.Active = false;
    }

    private void PlaySound(ActionViewController.RunParameters runParameters, AttackOutcome outcome)
    {
        string clip = audioClips[Chance.ForLooks.Next(audioClips.Count)];
        // Only the savanna skin has this component. It runs its animals towards the target and
        // replaces the clip drawn above.
        if (SceneObject.Get<SavannaVFX>() is { } stampede)
        {
            int troopId = SkinTypeExtensions.GetTroopsId(outcome.fromNationTroops);
            Vector3 to = Place(outcome.toNation);
            // An attack without a source nation gets a point one unit to the left of the target,
            // so the run goes along (1, 0, 0).
            Vector3 from = outcome.fromNation is null ? to - Vector3.UnitX : Place(outcome.fromNation);
            stampede.Run(troopId, to, to - from);
            clip = stampede.GetAudioSFX(troopId);
        }

        // Without a sound controller only the sound is left out; the stampede has already started.
        if (SoundController.HasInstance)
            SoundController.Instance.PlayClip(SoundClip.Effect($"Sounds/{clip}.ogg"));

        Vector3 Place(Nation nation) => runParameters.mapViewController.GetNationViewController(nation.NationId)?.GetTroopPosition() ?? Vector3.Zero;
    }

    private void OnExplosionAnimationFinished(SceneObject blast)
    {
        blast.Active = false;
        poolController.Recycle(skinType, this);
    }
}
