using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// The rules of the casual game, which is played in real time: territories produce troops and send them to any other territory, and
/// the last player who owns territories wins. It runs without a screen too, and only when <see cref="Step"/> is called.
/// </summary>
public sealed class CasualGame : Component
{
    /// <summary>Raised with the place where two troops have killed each other.</summary>
    public Signal<Vector3> OnClash = new();

    private readonly List<CasualPlayer> alivePlayers = [];
    private readonly Stack<CasualTroop> spareTroops = [];
    private readonly TroopGrid grid = new();

    public required CasualGameAssetHelper AssetHelper { get; init; }

    /// <summary>The transform of the map. Its forward axis points away from the camera.</summary>
    public Transform MapTransform => Transform;

    public CasualGameSettings GameSettings { get; private set; } = null!;

    public List<CasualPlayer> Players { get; } = [];

    /// <summary>The territories that belong to the game. A scenario uses only a part of the map.</summary>
    public List<CasualTerritory> Territories { get; } = [];

    /// <summary>The troops on their way. Those that have died or arrived stay in the list for one more step.</summary>
    public List<CasualTroop> Troops { get; } = [];

    public bool Finished { get; private set; }

    /// <summary>Null if only bots play.</summary>
    public CasualPlayer? LocalPlayer => Players.Find(player => player.IsLocal);

    public void StartGame(CasualGameSettings gameSettings)
    {
        GameSettings = gameSettings;
        Players.AddRange(gameSettings.slots.Select(slot => new CasualPlayer(this, slot)));
        foreach (CasualTerritory territory in SceneObject.GetAllBelow<CasualTerritory>(includeInactive: true))
        {
            if (gameSettings.onlyTerritoryIds.Count == 0 || gameSettings.onlyTerritoryIds.Contains(territory.id))
                Territories.Add(territory);
            else
                territory.Initialize(0, null, inactive: true);
        }

        foreach ((CasualPlayer player, CasualPlayerSlot slot) in Players.Zip(gameSettings.slots))
        {
            foreach (CasualTerritory start in ChooseStarts(slot))
                start.Initialize(AssetHelper.playerStartingTroops, player, inactive: false);
        }

        foreach (CasualTerritory territory in Territories.Where(territory => territory.Owner == null))
            territory.Initialize(AssetHelper.neutralStartingTroops, null, inactive: false);
    }

    public void Step(float dt)
    {
        FindLosersAndWinner();
        foreach (CasualTerritory territory in Territories)
            territory.Step(dt);
        StepTroops(dt);
        grid.Collide(Troops, AssetHelper.troopRadius);
    }

    public void Render()
    {
        foreach (CasualTerritory territory in Territories)
            territory.Render();
    }

    public CasualTerritory? GetTerritoryWithId(int id) => Territories.Find(territory => territory.id == id);

    public CasualPlayer? GetPlayerWithId(long userId) => Players.Find(player => player.UserId == userId);

    /// <summary>Returns a troop that must be initialized, because it may have been used before.</summary>
    public CasualTroop CreateTroop() => spareTroops.TryPop(out CasualTroop? troop) ? troop : new CasualTroop();

    public void AddTroop(CasualTroop troop) => Troops.Add(troop);

    private List<CasualTerritory> ChooseStarts(CasualPlayerSlot slot)
    {
        if (slot.ownedTerritoryIds is { Count: > 0 } ids)
            return Territories.FindAll(territory => ids.Contains(territory.id));

        List<CasualTerritory> free = Territories.FindAll(territory => territory.Owner == null);
        return free.Count == 0 ? [] : [free[RulesHost.Random.Next(free.Count)]];
    }

    // A player without territories has lost, even if he still has troops on their way.
    private void FindLosersAndWinner()
    {
        alivePlayers.Clear();
        foreach (CasualPlayer player in Players)
        {
            if (player is { State: CasualPlayerState.NORMAL, OwnsLand: false })
                player.Lose();
            if (player.State != CasualPlayerState.LOST)
                alivePlayers.Add(player);
        }

        if (alivePlayers is not [{ State: CasualPlayerState.NORMAL } last])
            return;

        last.Win();
        Finished = true;
    }

    private void StepTroops(float dt)
    {
        int kept = 0;
        for (int i = 0; i < Troops.Count; i++)
        {
            CasualTroop troop = Troops[i];
            if (troop.Dead)
            {
                spareTroops.Push(troop);
                continue;
            }

            troop.Step(dt);
            Troops[kept] = troop;
            kept++;
        }

        Troops.RemoveRange(kept, Troops.Count - kept);
    }
}
