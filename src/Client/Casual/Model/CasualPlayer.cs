namespace EmberAndOath.Client;

public enum CasualPlayerState { NORMAL = 0, LOST = 1, WON = 2 }

/// <summary>The human or one of the bots of a casual game.</summary>
public sealed class CasualPlayer(CasualGame game, CasualPlayerSlot slot)
{
    public long UserId { get; } = slot.userId;

    public ColorType ColorType { get; } = slot.colorType;

    /// <summary>Troops a second, on each territory.</summary>
    public float TroopProductionRate { get; } = slot.troopProductionRate;

    public CasualPlayerState State { get; private set; }

    public bool Bot { get; } = slot.bot;

    public bool IsLocal => !Bot;

    /// <summary>A new list each time.</summary>
    public List<CasualTerritory> OwnedTerritories => game.Territories.FindAll(territory => territory.Owner == this);

    public bool OwnsLand
    {
        get
        {
            foreach (CasualTerritory territory in game.Territories)
            {
                if (territory.Owner == this)
                    return true;
            }

            return false;
        }
    }

    public void Lose() => State = CasualPlayerState.LOST;

    public void Win() => State = CasualPlayerState.WON;
}
