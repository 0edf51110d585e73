/*
 * Checks a loaded match for contradictions that would break or block play. The public method tests
 * settings, turn counters and troops, then has the private one test each player, and the first
 * fault found is returned as text.
 */
namespace EmberAndOath.Rules;

public sealed partial class Game
{
    /// <summary>Why a match that was read from a file could not be played on; null when it can.</summary>
    public string? FindFault()
    {
        if (gameSettings.FindFault(Map) is { } fault)
            return fault;
        if (Players.Count is 0 or > MAX_PLAYERS || Players.DistinctBy(player => player.UserId).Count() != Players.Count)
            return "A match needs one to six different players";
        if (!IsIndex(PlayersTurnIndex) || !IsIndex(RoundStartPlayerIndex))
            return "It is the turn of a player who isn't there";
        // EndTurn waits until the count equals the target, so a count of 3 with a target of 3
        // would step to 4 and miss it.
        if (Started && !Finished && (RoundEndTurnCount < 0 || RoundEndTurnCount >= RoundEndTurnTarget || RoundEndTurnTarget > Players.Count))
            return "The round would never end";
        if (Map.Nations.Find(nation => nation.Troops < 0) is { } drained)
            return $"Territory {drained.NationId} has {drained.Troops} troops";
        return Players.Select(FindFault).FirstOrDefault(found => found != null);

        bool IsIndex(int index) => index >= 0 && index < Players.Count;
    }

    private string? FindFault(Player player)
    {
        if (gameSettings.GetUserSlot(player.UserId) is not { IsTaken: true })
            return $"Player {player.UserId} has no seat";
        // An id of 0 means that the player has none, here and for the command center.
        if (player.ObjectiveId != 0 && !Map.Objectives.Exists(objective => objective.Id == player.ObjectiveId))
            return $"The map has no objective {player.ObjectiveId}";
        if (player.CommandCenterNationId != 0 && Map.FindNation(player.CommandCenterNationId) is null)
            return $"The map has no territory {player.CommandCenterNationId}";

        // Ownership is stored on both sides. Sorting ignores the order, but a duplicate id still
        // counts as a fault.
        var onTheMap = Map.Nations.Where(nation => nation.Owner == player).Select(nation => nation.NationId);
        if (!player.NationsOwnedIds.Order().SequenceEqual(onTheMap.Order()))
            return $"Player {player.UserId} and the map disagree about what he owns";
        return null;
    }
}
