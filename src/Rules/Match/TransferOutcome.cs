namespace EmberAndOath.Rules;

/// <summary>Who moved troops where. Troop counts are those before the move.</summary>
public sealed class TransferOutcome
{
    public Player? transferer;
    public Player? receiver;

    /// <summary>Null when the troops didn't come from a territory, as with paratroopers and the skeleton army.</summary>
    public Nation? fromNation;
    public Nation toNation = null!;
    public int fromNationTroops;
    public int toNationTroops;
    public int toNationMilitiaTroops;
    public int transferringTroops;
}
