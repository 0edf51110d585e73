namespace EmberAndOath.Rules;

/// <summary>What happened in one attack, for the playback and the statistics. Troop counts are those before it.</summary>
public sealed class AttackOutcome
{
    public Player? attacker;
    public Player? defender;

    /// <summary>Null when the attackers didn't come from a territory, as with paratroopers and the skeleton army.</summary>
    public Nation? fromNation;
    public Nation toNation = null!;
    public int fromNationTroops;
    public int toNationTroops;
    public int toNationMillitiaTroops;
    public int attackingTroops;
    public int attackingLosses;

    /// <summary>All troops that the defender lost, the militia included.</summary>
    public int defensiveLosses;
    public int militiaLosses;
    public int bunkerHealth;
    public int bunkerLosses;
    public int attackersKilledByMinefield;
    public bool conquest;
}
