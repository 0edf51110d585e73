namespace EmberAndOath.Rules;

/// <summary>Decides when a match is over: one team is left, an objective is complete, or the last round has been played.</summary>
public sealed partial class Game
{
    public void EndGameCheck()
    {
        if (Finished)
            return;

        var alive = GetPlayersAlive();
        if (alive.Count == 0)
        {
            Finished = true;
            GetPlayerWithId(LastPlayerThatLostId)?.WinAsLastToFall();
        }
        else if (alive.TrueForAll(player => player.TeamId == alive[0].TeamId))
        {
            Finished = true;
            foreach (var player in alive)
                player.SetPlayerWon(player.HasCompletedObjective());
        }
        else if (alive.FindAll(player => player.HasCompletedObjective()) is { Count: > 0 } winners)
        {
            foreach (var player in winners)
                player.SetPlayerWon(true);
            SetGameFinishedByObjective();
        }
    }

    /// <summary>Ends the match for everybody who has neither won nor lost; the winners are marked before.</summary>
    public void SetGameFinishedByObjective()
    {
        Finished = true;
        var beaten = Players.Where(player => !player.Won && !player.Lost);
        foreach ((var player, int place) in Rank(beaten, player => player.NationsOwnedIds.Count))
            player.SetPlayerLost(LostReason.LOST_REASON_OBJECTIVE_NOT_COMPLETED, place + 1);
    }

    public void SetGameFinishedByRoundLimit()
    {
        Finished = true;
        if (gameSettings.teamGame)
        {
            var teams = GetNationCountByTeam();
            Draw = teams.Values.Distinct().Count() == 1;
            foreach ((var team, int place) in Rank(teams, team => team.Value))
                foreach (var player in GetTeamPlayers(team.Key))
                    FinishAtPlace(player, place);
        }
        else
        {
            foreach ((var player, int place) in Rank(GetPlayersAlive(), player => player.NationsOwnedIds.Count))
                FinishAtPlace(player, place);
        }
    }

    /// <summary>By team id, in the order of <see cref="Players"/>. Teams that have lost are included.</summary>
    public OrderedDictionary<int, int> GetNationCountByTeam()
    {
        var counts = new OrderedDictionary<int, int>();
        foreach (var player in Players)
            counts[player.TeamId] = counts.GetValueOrDefault(player.TeamId) + player.NationsOwnedIds.Count;
        return counts;
    }

    private bool ShouldFinishByRoundLimit()
    {
        if (gameSettings.maxAttackRounds == 0 || AttackRoundNumber < gameSettings.maxAttackRounds)
            return false;

        var counts = GetNationCountByTeam().Values;
        return !gameSettings.suddenDeath || counts.Count(count => count == counts.Max()) < 2;
    }

    private static void FinishAtPlace(Player player, int place)
    {
        if (place == 0)
            player.SetPlayerWon(false);
        else
            player.SetPlayerLost(LostReason.LOST_REASON_OBJECTIVE_NOT_COMPLETED, place);
    }

    // Places count from 0 for the highest score. Equal scores share a place: 9, 9 and 7 have the places 0, 0 and 2.
    private static List<(T Item, int Place)> Rank<T>(IEnumerable<T> items, Func<T, int> score)
    {
        var sorted = items.OrderByDescending(score).ToList();
        return sorted.ConvertAll(item => (item, sorted.FindIndex(other => score(other) == score(item))));
    }
}
