namespace EmberAndOath.Client;

/// <summary>A blast that isn't an army's own: of a bomb, a shell, a mine. It ends its own life.</summary>
public sealed class Explosion : Prop
{
    /// <summary>1 for a bomb.</summary>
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
