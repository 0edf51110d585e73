namespace EmberAndOath.Rules;

/// <summary>A running war production, which adds to its owner's income for a few rounds.</summary>
public sealed class WarProductionFactory
{
    public int round;
    public int level;
}
