namespace EmberAndOath.Rules;

/// <summary>How a computer player moves troops between its own territories.</summary>
public static partial class AIAlgorithms_PlaySameTime
{
    /// <summary>Additional troops that a border territory of an owned continent needs before it has any to spare.</summary>
    private const int BORDER_GUARD = 2;

    /// <summary>Plans one move to a neighbour, from the first territory that has troops to spare.</summary>
    public static PlanFortificationResult? PlanFortification(Game game, List<PlayerAction> turnActions, long userId)
    {
        var player = game.RequirePlayer(userId);
        var owned = game.Map.GetContinentsOwnedByPlayer(player);
        foreach (var giver in game.Map.GetNations(player.NationsOwnedIds))
        {
            int spare = NationUtils.GetTroopsAfterActions(game, turnActions, giver.NationId) - 1;
            int guard = IsNationInContinents(owned, giver) && giver.HasIntercontinentalConnection() ? BORDER_GUARD : 0;
            int free = spare - guard - CalculateTroopsNeededToDefend(game, giver, turnActions);
            if (free > 0 && PlanMove(game, player, giver, spare, free, turnActions) is { } plan)
                return plan;
        }

        return null;
    }

    public static bool IsNationInContinents(List<Continent> continents, Nation nation) => continents.Contains(nation.Continent);

    // A threatened neighbour only gets troops that the giver doesn't need for its own defence. Other neighbours may get all troops that the
    // giver doesn't need for its attacks.
    private static PlanFortificationResult? PlanMove(
        Game game, Player player, Nation giver, int spare, int free, List<PlayerAction> turnActions)
    {
        var neighbours = giver.ConnectingNations.FindAll(neighbour => neighbour.Owner == player);
        foreach (var neighbour in neighbours)
        {
            int missing = CalculateTroopsNeededToDefend(game, neighbour, turnActions) - neighbour.Troops;
            if (missing > 0)
                return Move(neighbour, Math.Min(missing, free));
        }

        int attackSpare = spare - CalculateTroopsNeededToAttack(game, player, giver, turnActions);
        if (attackSpare <= 0)
            return null;

        foreach (var neighbour in neighbours)
        {
            int needed = CalculateTroopsNeededToAttack(game, player, neighbour, turnActions);
            if (needed > 0)
                return Move(neighbour, Math.Min(needed, attackSpare));
        }

        if (neighbours.MaxBy(neighbour => neighbour.ConnectingNations.Count) is { } hub
            && hub.ConnectingNations.Count > giver.ConnectingNations.Count)
            return Move(hub, attackSpare);

        return !giver.HasIntercontinentalConnection() && neighbours.Find(neighbour => neighbour.HasIntercontinentalConnection()) is { } border
            ? Move(border, attackSpare)
            : null;

        PlanFortificationResult Move(Nation to, int troops) => new(giver.NationId, to.NationId, troops);
    }
}

/// <summary>Troops that move to a neighbour of the same owner.</summary>
public sealed record PlanFortificationResult(int nationFromId, int nationToId, int troops);
