namespace EmberAndOath.Rules;

/// <summary>What a strike destroyed.</summary>
public sealed class DamageOutcome
{
    public Player? attacker;

    /// <summary>The owner before the strike.</summary>
    public Player? defender;
    public int damage;

    /// <summary>The part of the damage that met somebody, the militia included.</summary>
    public int losses;
    public int militiaLosses;

    /// <summary>No troops were left, and the territory became neutral.</summary>
    public bool conquest;
}
