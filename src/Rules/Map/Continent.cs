using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>
/// Territories that give a bonus to the player who owns them all. In the methods below, a player that is null stands for the
/// owner of neutral territories.
/// </summary>
public sealed class Continent
{
    [JsonProperty("id")] public int ContinentId;
    [JsonProperty("bonus")] public int Bonus;
    [JsonProperty("nationIds")] public List<int> NationIds = [];
    [JsonIgnore] public List<Nation> Nations = [];

    public Continent()
    {
    }

    public Continent(RegionData region)
    {
        ContinentId = region.id;
        Bonus = region.bonus;
        NationIds = [.. region.territoryIds];
    }

    public void Init(MapData definition, Game game)
    {
        Nations = game.Map.GetNations(NationIds);
        foreach (var nation in Nations)
            nation.Init(definition, game, this);
    }

    public bool IsOwnedBy(Player? player)
    {
        foreach (var nation in Nations)
            if (nation.Owner != player)
                return false;
        return true;
    }

    public bool ContainsNation(int nationId) => NationIds.Contains(nationId);

    public int GetNationCountOwnedBy(Player? player)
    {
        int count = 0;
        foreach (var nation in Nations)
            if (nation.Owner == player)
                count++;
        return count;
    }

    public int NationsOwnedByPlayer(Player? player) => GetNationCountOwnedBy(player);

    public int NationsOwnedByPlayers(List<Player> players) => players.Sum(GetNationCountOwnedBy);

    /// <summary>The first one when several players own equally many; null when none of them owns any.</summary>
    public Player? PlayerWithMostNationsOwned(List<Player> players)
    {
        var best = players.MaxBy(GetNationCountOwnedBy);
        return best != null && GetNationCountOwnedBy(best) > 0 ? best : null;
    }

    public float PercentageOfOwnershipBy(Player? player) => (float)GetNationCountOwnedBy(player) / Nations.Count;

    public int GetTroopCount() => Nations.Sum(nation => nation.Troops);

    public int GetTroopCountOwnedBy(Player? player) => Nations.Where(nation => nation.Owner == player).Sum(nation => nation.Troops);

    public List<Nation> NationsNotOwnedByPlayer(Player? player) => Nations.FindAll(nation => nation.Owner != player);

    public Nation? GetMostConnectedNation(Player? owner) =>
        Nations.Where(nation => nation.Owner == owner).MaxBy(nation => nation.ConnectingNations.Count);
}
