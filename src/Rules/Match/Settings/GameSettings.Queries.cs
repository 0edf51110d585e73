/*
 * Answers questions about the seats and checks whether the settings fit a map, without changing
 * them. The seat queries share IsOccupied, while FindFault counts players by the seat's own
 * IsTaken. FindFault stops at the first fault, so the order of its checks decides which message is
 * returned.
 */
namespace EmberAndOath.Rules;

public sealed partial class GameSettings
{
    /// <summary>Beyond these limits troops would multiply in a fight, which would hardly end.</summary>
    public bool HasPossibleLuck() => luckModifier is >= 0 and <= 1;

    public SlotInfo? GetUserSlot(long userId) => Array.Find(slotInfos, slot => slot.userId == userId);

    public int GetOccupiedSlots() => slotInfos.Count(IsOccupied);

    /// <summary>
    /// Seats that are OPEN or RESERVED count too, unlike in GetOccupiedSlots.
    /// </summary>
    public int GetTotalSlots() => slotInfos.Count(slot => slot.slotState != SlotState.CLOSED);

    /// <summary>
    /// The team needs at least one occupied seat, because Max throws on an empty sequence of
    /// numbers.
    /// </summary>
    public int GetMaxLeagueForTeam(int teamId) =>
        slotInfos.Where(slot => IsOccupied(slot) && slot.teamId == teamId).Max(slot => slot.league);

    /// <summary>Whether there are players of at least two teams.</summary>
    public bool HasOpponents() => slotInfos.Where(IsOccupied).DistinctBy(slot => slot.teamId).Count() > 1;

    public bool HasReward() => ranked || gameEventType != GameEventType.NONE;

    /// <summary>Why no match can be made of these settings on that map; null when one can.</summary>
    public string? FindFault(Map map)
    {
        int players = slotInfos.Count(slot => slot.IsTaken);
        if (players == 0)
            return "A match needs at least one player";
        if (mapType == MapType.CUSTOM && !CustomMapFolder.IsValidId(customMapId))
            return $"\"{customMapId}\" is no id of a custom map";
        // 4 players with 12 territories each need a map of at least 48; 0 territories pass on
        // every map.
        if (initialTerritories < 0 || initialTerritories * players > map.Nations.Count)
            return $"{players} players can't get {initialTerritories} territories each: the map has {map.Nations.Count}";
        if (teamGame && teamAmount < 1)
            return "A team match needs at least one team";
        // A map without any objectives passes; only one that has some, but fewer than players, is
        // refused.
        if (objectives && map.Objectives.Count > 0 && map.Objectives.Count < players)
            return $"{players} players need as many objectives, but the map has only {map.Objectives.Count}";
        if (selectCards && !Game.CanDraftCards(this, players))
            return $"There are not enough cards to draft for {players} players";
        // NaN is refused as well, since it fails both comparisons.
        if (!HasPossibleLuck())
            return $"{luckModifier} is no share of chance";
        return null;
    }

    private static bool IsOccupied(SlotInfo slot) => slot.slotState is SlotState.HUMAN or SlotState.CPU;
}
