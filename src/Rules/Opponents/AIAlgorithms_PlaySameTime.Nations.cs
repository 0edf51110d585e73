/*
 * Picks the free territory that a computer player claims next, and later the one for its command
 * centre. Claiming tries three rules in order: a good start, then a block against a player who
 * holds most of a continent, then growth where the player is strongest. The command centre goes to
 * a fully owned continent if there is one, otherwise to the one that GetContinentsToConquer ranks
 * best. Both methods only read the map and return an id.
 */
namespace EmberAndOath.Rules;

/// <summary>Where a computer player starts, and where it puts its command centre.</summary>
public static partial class AIAlgorithms_PlaySameTime
{
    /// <summary>The free territory to claim; null when there is none.</summary>
    public static SelectNationResult? SelectNation(Game game, long userId)
    {
        var player = game.RequirePlayer(userId);
        var open = game.Map.Continents.FindAll(continent => continent.GetNationCountOwnedBy(null) > 0);
        if (open.Count == 0)
            return null;

        // The order matters: a block comes before the player's own growth. Each branch searches
        // continents from open, which have a free territory, so choice isn't null.
        var choice = player.NationsOwnedIds.Count == 0 ? ChooseFirst(open)
            : open.Find(continent => IsNearlyTaken(continent, player)) is { } endangered ? endangered.GetMostConnectedNation(null)
            : ChooseNext(open, player);
        return new SelectNationResult(choice!.NationId);
    }

    public static SelectCommandCenterResult SelectCommandCenter(Game game, long userId)
    {
        var player = game.RequirePlayer(userId);
        var continent = game.Map.GetContinentsOwnedByPlayer(player).FirstOrDefault() ?? ChooseHomeContinent(game, player);
        return new SelectCommandCenterResult(PickOwnRandomNationFromContinent(player, continent).NationId);
    }

    /// <summary>
    /// The current owner must be the one whose command centre this is, so a captured one doesn't
    /// count.
    /// </summary>
    public static bool HasCPUCommandCenter(Continent continent) => continent.Nations.Exists(nation =>
        nation.Owner is { } owner && owner.CommandCenterNationId == nation.NationId
        && nation.game.gameSettings.GetUserSlot(owner.UserId)?.slotState == SlotState.CPU);

    public static Nation PickOwnRandomNationFromContinent(Player player, Continent continent) =>
        PickButLast(continent.Nations.FindAll(nation => nation.Owner == player));

    private static Nation? ChooseFirst(List<Continent> open)
    {
        var untouched = open.FindAll(continent => continent.IsOwnedBy(null));
        return untouched.Count > 0
            ? untouched.MinBy(continent => continent.Nations.Count)!.GetMostConnectedNation(null)
            : open[0].Nations.Find(nation => nation.Owner == null);
    }

    /// <summary>
    /// Exactly half isn't enough. Team-mates count as others too.
    /// </summary>
    private static bool IsNearlyTaken(Continent continent, Player player) =>
        player.game.Players.Exists(other => other != player && continent.PercentageOfOwnershipBy(other) > 0.5f);

    // On the continent where the player owns the most, the free territory with the most neighbours of the player. Of equals, the
    // last one.
    private static Nation? ChooseNext(List<Continent> open, Player player) =>
        open.AsEnumerable().Reverse().MaxBy(continent => continent.GetNationCountOwnedBy(player))!
            .Nations.AsEnumerable().Reverse().Where(nation => nation.Owner == null)
            .MaxBy(nation => nation.ConnectingNations.Count(neighbour => neighbour.Owner == player));

    private static Continent ChooseHomeContinent(Game game, Player player)
    {
        var candidates = GetContinentsToConquer(player);
        if (candidates.Count == 0)
            return game.Map.GetNationWithId(PickButLast(player.NationsOwnedIds)).Continent;

        // Candidates are sorted by points, so the first match is the closest to completion. Zero
        // points mean that the player has no troops there.
        int best = candidates.FindIndex(candidate => candidate.points > 0 && !HasCPUCommandCenter(candidate.continent));
        return (best < 0 ? PickButLast(candidates) : candidates[best]).continent;
    }

    /// <summary>
    /// Next excludes its upper bound: of four choices, only indexes 0 to 2 can come up. A single
    /// choice is still picked; an empty list throws.
    /// </summary>
    private static T PickButLast<T>(List<T> choices) => choices[RulesHost.Random.Next(Math.Max(1, choices.Count - 1))];
}

public sealed record SelectNationResult(int nationId);

public sealed record SelectCommandCenterResult(int nationId);
