namespace EmberAndOath.Client;

/// <summary>An explosion that looks the same for all skins, for example of a bomb, a mine or a plane. Destroys itself.</summary>
public sealed class Explosion : Prop
{
    /// <summary>The scale.</summary>
    public float Strength { get; init; } = 1;

    public bool IsSmoky { get; init; } = true;

    protected override void Build()
    {
        SceneObject blast = SceneObject.AddChild(Blast.Build(ExplosionKit.Of(SkinType.DEFAULT), IsSmoky));
        blast.Transform.LocalScale = new(Strength);
        Blast.Play(blast);
        AddRing(Palette.EMBER.Light, 2 * Blast.SIZE * Strength, 0.5f);
        EndAfter(1.3f);
    }
}
