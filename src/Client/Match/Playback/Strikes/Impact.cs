using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows a strike on one territory: the explosion, the losses, and a lost continent. Must be created before the action is applied.</summary>
internal sealed class Impact(ActionStage stage, Nation target, Player attacker)
{
    private static readonly SoundClip[] audioClips = [.. Enumerable.Range(1, 3).Select(i => ActionStage.Sound($"EXPLOSION_{i}"))];

    private readonly Stakes stakes = new(stage.Game, target, attacker);
    private readonly Player? defender = target.Owner;

    public Nation Target => target;

    public Vector3 Place => stage.PlaceOf(target);

    /// <summary>Null if a bunker has absorbed the strike.</summary>
    public DamageOutcome? Outcome { get; set; }

    public static void PlayExplosionSound(int explosionIndex) => ActionStage.Play(audioClips[explosionIndex]);

    public void Explode(SoundClip sound, float strength = 1.15f, bool isSmoky = true)
    {
        ActionStage.Play(sound);
        ShowBlast(strength, isSmoky);
    }

    /// <summary>Shows one of several explosions at random, each with its own sound.</summary>
    public void Explode()
    {
        int explosionIndex = Chance.ForLooks.Next(audioClips.Length);
        PlayExplosionSound(explosionIndex);
        ShowBlast(0.8f + 0.1f * explosionIndex, isSmoky: explosionIndex > 0);
    }

    /// <summary>Updates the territory. If no troops are left, it becomes neutral.</summary>
    public void ShowDamage()
    {
        if (Outcome is null)
            return;

        stage.ShowTroops(target);
        stage.ViewOf(target).UpdateIcons();
        if (Outcome.conquest)
            stage.ViewOf(target).AnimateConquest(stage.Parameters, fromConquest: null, newOwner: null, Outcome.defender);
    }

    /// <param name="troops">The number to show; by default the actual losses.</param>
    /// <param name="awayFrom">The number is shown on the side away from this territory, so that those of several strikes don't overlap.</param>
    public Routine ShowLosses(int? troops = null, Nation? awayFrom = null) =>
        stage.ShowChange(target, Outcome is null ? 0 : -(troops ?? Outcome.losses), defender, number: number =>
        {
            number.Side = awayFrom is null ? 1.6f * Vector2.UnitY : 0.6f * Space.Normalize(Place - stage.PlaceOf(awayFrom)).AsVector2();
            number.Size = awayFrom is null || awayFrom == target ? 1.1f : 0.8f;
        });

    /// <summary>To be called at the end of the animation: updates the neighbours and reports a lost continent.</summary>
    public void Settle()
    {
        if (Outcome is null)
            return;

        if (Outcome.conquest)
            stage.ViewOf(target).UpdateConnections();
        stakes.TellOfLostContinent();
    }

    private void ShowBlast(float strength, bool isSmoky)
    {
        stage.Leave(new Explosion { Strength = strength, IsSmoky = isSmoky }, Place);
        if (Outcome is null && target.IsVisible(null))
            stage.Leave(new Arrival { Owner = defender, Picture = CardType.BUNKER.GetSprite() }, Place);
    }
}
