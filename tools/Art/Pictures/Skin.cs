namespace EmberAndOath.Art;

/// <summary>What a troop skin is made of.</summary>
public sealed record Skin(string Name, string[] Troops)
{
    public Tones Tones { get; init; } = Tones.Bone;
}
