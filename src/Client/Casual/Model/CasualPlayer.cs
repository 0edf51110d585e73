namespace EmberAndOath.Client;

public enum CasualPlayerState { NORMAL = 0, LOST = 1, WON = 2 }

/// <summary>The human player or a bot in a casual game.</summary>
public sealed class CasualPlayer(CasualGame game, CasualPlayerSlot slot)
{
    public long UserId { get; } = slot.userId;

    public ColorType ColorType { get; } = slot.colorType;

    /// <summary>Troops per second, for each territory.</summary>
    public float TroopProductionRate { get; } = slot.troopProductionRate;

    public CasualPlayerState State { get; private set; }

    public bool Bot { get; } = slot.bot;

    public bool IsLocal => !Bot;

    /// <summary>Creates a new list at each call.</summary>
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
