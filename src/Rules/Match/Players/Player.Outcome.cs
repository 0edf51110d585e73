namespace EmberAndOath.Rules;

/// <summary>Winning and losing. Both are final, except for <see cref="WinAsLastToFall"/>.</summary>
public sealed partial class Player
{
    public void SetPlayerWon(bool finishedObjective)
    {
        if (Won || Lost)
            return;

        Won = true;
        Position = 0;
        FinishedObjective = finishedObjective;
        Alliances.Clear();
    }

    public void SetPlayerLost(LostReason reason) =>
        SetPlayerLost(reason, game.gameSettings.teamGame ? 1 : game.GetPlayersAlive().Count - 1);

    public void SetPlayerLost(LostReason reason, int position)
    {
        if (Won || Lost)
            return;

        Lost = true;
        LostReason = reason;
        Position = position;
        Alliances.Clear();
        Reinforcements = 0;
        if (reason != LostReason.LOST_REASON_OBJECTIVE_NOT_COMPLETED)
            LeaveNations();
        game.LastPlayerThatLostId = UserId;
    }

    public void AddNationOwned(int nationId)
    {
        if (nationId == 0)
            RulesHost.LogError("Player::AddNationOwned::Trying to add a 0 in nations owned");
        else
            NationsOwnedIds.Add(nationId);
    }

    /// <summary>Takes a territory off the player's list. Without any territory, the player has lost the match.</summary>
    public void LoseNation(int nationId)
    {
        NationsOwnedIds.Remove(nationId);
        if (NationsOwnedIds.Count == 0)
            SetPlayerLost(LostReason.LOST_REASON_KILLED);
    }

    public bool HasCompletedObjective() =>
        ObjectiveId != 0 && game.gameSettings.objectives
        && game.Map.GetObjectiveWithId(ObjectiveId).ConquestTargets.TrueForAll(IsConquered);

    /// <summary>The territories that the player still needs on continents which the objective requires completely.</summary>
    public List<int> GetObjectiveNations() => ObjectiveId == 0 ? [] :
        [.. game.Map.GetObjectiveWithId(ObjectiveId).ConquestTargets
            .Where(target => target.TerritoryCount == 0 && !IsConquered(target))
            .SelectMany(target => game.Map.GetContinentWithId(target.ContinentId).NationsNotOwnedByPlayer(this))
            .Select(nation => nation.NationId)];

    /// <summary>When one strike beats the last two players, the one who lost last wins after all.</summary>
    internal void WinAsLastToFall()
    {
        Lost = false;
        LostReason = LostReason.NO_REASON;
        SetPlayerWon(false);
    }

    private bool IsConquered(Objective.ConquestTarget target)
    {
        var continent = game.Map.GetContinentWithId(target.ContinentId);
        return target.TerritoryCount == 0 ? continent.IsOwnedBy(this) : continent.GetNationCountOwnedBy(this) >= target.TerritoryCount;
    }

    // Living team-mates get the territories in turn. Without any, the territories become neutral and keep their troops.
    private void LeaveNations()
    {
        var heirs = game.gameSettings.teamGame ? game.GetTeamPlayers(TeamId).FindAll(player => !player.Lost) : [];
        foreach ((int i, int nationId) in NationsOwnedIds.Index())
        {
            var heir = heirs.Count > 0 ? heirs[i % heirs.Count] : null;
            game.Map.GetNationWithId(nationId).Owner = heir;
            heir?.AddNationOwned(nationId);
        }

        NationsOwnedIds.Clear();
    }
}
