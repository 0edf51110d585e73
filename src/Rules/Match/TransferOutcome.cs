namespace EmberAndOath.Rules;

/// <summary>Who moved troops where. Troop counts are those before the move.</summary>
public sealed class TransferOutcome
{
    public Player? transferer;
    public Player? receiver;

    /// <summary>Absent when the troops came from the air.</summary>
    public Nation? fromNation;
    public Nation toNation = null!;
    public int fromNationTroops;
    public int toNationTroops;
    public int toNationMilitiaTroops;
    public int transferringTroops;
}
