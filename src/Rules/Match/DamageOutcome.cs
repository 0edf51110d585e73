namespace EmberAndOath.Rules;

/// <summary>What a strike destroyed.</summary>
public sealed class DamageOutcome
{
    public Player? attacker;

    /// <summary>The owner before the strike.</summary>
    public Player? defender;
    public int damage;

    /// <summary>The troops that were killed, the militia included. At most <see cref="damage"/>.</summary>
    public int losses;
    public int militiaLosses;

    /// <summary>No troops were left, so the territory is neutral now.</summary>
    public bool conquest;
}
