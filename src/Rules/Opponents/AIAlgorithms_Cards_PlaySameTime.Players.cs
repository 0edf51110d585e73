namespace EmberAndOath.Rules;

/// <summary>The cards that are played against another player, and the gift to a team-mate.</summary>
public static partial class AIAlgorithms_Cards_PlaySameTime
{
    /// <summary>Steals from the enemy with the most cards. In a team match, a single card isn't worth it.</summary>
    public static PlanStealCardResult PlanStealCard(Game game, long userId, List<PlayerAction> turnActions)
    {
        int notWorthIt = game.gameSettings.teamGame ? 1 : 0;
        var target = GetEnemies(game, userId, turnActions).MaxBy(enemy => enemy.Cards.Count);
        return target?.Cards.Count > notWorthIt ? new PlanStealCardResult(target.UserId, 1) : new PlanStealCardResult(NONE, 0);
    }

    /// <summary>Makes an alliance with the enemy who has the longest border with the player.</summary>
    public static PlanForcedAllianceResult PlanForcedAlliance(Game game, long userId, List<PlayerAction> turnActions)
    {
        var borders = new OrderedDictionary<long, int>();
        foreach (int id in game.RequirePlayer(userId).NationsOwnedIds)
            foreach (var neighbour in game.Map.GetNationWithId(id).ConnectingNations)
                if (neighbour.OwnerId != 0 && PlayerUtils.CanAttackNation(game, turnActions, userId, neighbour))
                    borders[neighbour.OwnerId] = borders.GetValueOrDefault(neighbour.OwnerId) + 1;

        return borders.Count == 0
            ? new PlanForcedAllianceResult(0, 0)
            : new PlanForcedAllianceResult(borders.Aggregate((longest, next) => next.Value >= longest.Value ? next : longest).Key, 0.5f);
    }

    public static PlanSabotageResult PlanSabotage(Game game, long userId, List<PlayerAction> turnActions) =>
        GetTargetPlayer(game, userId, turnActions) is { } target
            ? new PlanSabotageResult(target.UserId, 0.4f)
            : new PlanSabotageResult(NONE, 0);

    /// <summary>Hands a territory to the team-mate who is closer to completing its continent.</summary>
    public static PlanTransferTerritoryResult PlanTransferTerritory(Game game, long userId)
    {
        var player = game.RequirePlayer(userId);
        if (player.TerritoryTransfersAvailable > 0 && player.NationsOwnedIds.Count > 1)
        {
            var team = game.GetTeamPlayers(player.TeamId);
            var enemies = game.Players.FindAll(other => other.TeamId != player.TeamId);
            foreach (int id in player.NationsOwnedIds)
                if (FindReceiver(game.Map.GetNationWithId(id).Continent, player, team, enemies) is { } receiver)
                    return new PlanTransferTerritoryResult(id, receiver.UserId, 1);
        }

        return new PlanTransferTerritoryResult(NONE, 0, 0);
    }

    private static Player? FindReceiver(Continent continent, Player player, List<Player> team, List<Player> enemies)
    {
        if (continent.IsOwnedBy(player) || continent.ContainsNation(player.CommandCenterNationId))
            return null;

        var leader = continent.PlayerWithMostNationsOwned(team);
        bool contested = continent.NationsOwnedByPlayers(enemies) > 0;
        return leader == player || (contested && continent.PercentageOfOwnershipBy(leader) < 0.5f) ? null : leader;
    }
}

public sealed record PlanStealCardResult(long targetPlayerId, float desirability);

public sealed record PlanForcedAllianceResult(long targetPlayerId, float desirability);

public sealed record PlanSabotageResult(long targetId, float desirability);

/// <summary>An own territory and the team-mate who gets it.</summary>
public sealed record PlanTransferTerritoryResult(int nationId, long targetId, float desirability);
