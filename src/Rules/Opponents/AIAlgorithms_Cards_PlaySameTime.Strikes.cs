/*
 * Chooses a target for each card that hits a territory. Each planner filters territories by troops
 * and by what PlayerUtils allows after the planned turnActions, picks one, and returns its id with
 * desirability 1, or NONE with 0 when nothing qualifies. The kamikaze and the fallback of the air
 * raid draw from RulesHost.Random, so the same position can give different plans; the other
 * planners search in a fixed order, where ties depend on the order of the territories.
 */
namespace EmberAndOath.Rules;

/// <summary>The cards that hit a territory.</summary>
public static partial class AIAlgorithms_Cards_PlaySameTime
{
    /// <summary>
    /// The limit is inclusive: a territory with exactly this many troops qualifies.
    /// </summary>
    private const int TROOPS_WORTH_A_GENERAL = 7;
    private const int TROOPS_WORTH_GASSING = 8;

    /// <summary>
    /// Strikes a random neighbour with more troops than the strike kills. A neighbour is more likely the more of the player's
    /// territories it borders on.
    /// </summary>
    public static PlanKamikazeResult PlanKamikaze(Game game, long userId, int damage, List<PlayerAction> turnActions)
    {
        var player = game.RequirePlayer(userId);
        var targets = new List<Nation>();
        // Duplicates are kept on purpose of the draw below: a neighbour that borders three
        // launching territories is in the list three times, and so is three times as likely as one
        // that borders a single one.
        foreach (var nation in game.Map.GetNations(player.NationsOwnedIds).Where(CanLaunch))
            targets.AddRange(nation.ConnectingNations.Where(neighbour =>
                neighbour.Troops > damage && neighbour.Bunker == null
                && PlayerUtils.CanAttackNationFromGround(game, turnActions, userId, neighbour)));

        // The check for an empty list is needed because Next(0) returns 0, and targets[0] would
        // then throw.
        var target = targets.Count > 0 ? targets[RulesHost.Random.Next(targets.Count)] : null;
        // Several own territories may be able to launch; the last one among the target's
        // neighbours is used. Without a target this is null too, which leads to the NONE result.
        var from = target?.ConnectingNations.FindLast(neighbour => neighbour.Owner == player && CanLaunch(neighbour));
        return from == null ? new PlanKamikazeResult(NONE, NONE, 0) : new PlanKamikazeResult(target!.NationId, from.NationId, 1);

        // Shared by both searches, so that the origin meets the same conditions as the territories
        // that supplied the targets.
        bool CanLaunch(Nation nation) => nation.Troops > 1 && player.CanUseNationToAttack(nation);
    }

    /// <summary>Strikes where the indirect damage hits at least as many territories of others as own ones.</summary>
    public static PlanNuclearStrikeResult PlanNuclearStrike(
        Game game, int directDamage, int indirectDamage, long userId, List<PlayerAction> turnActions)
    {
        Nation? target = null;
        // Starting at directDamage rejects every target whose indirect damage would hit more own
        // territories than others.
        int best = directDamage;
        foreach (var nation in game.Map.Continents.SelectMany(continent => continent.Nations))
        {
            if (nation.OwnerId == 0 || nation.Troops < directDamage
                || !PlayerUtils.CanAttackNationFromAir(game, turnActions, userId, nation))
                continue;

            int own = nation.ConnectingNations.Count(neighbour => neighbour.OwnerId == userId);
            // Own neighbours count twice, once to leave the others and once as a loss. With
            // damages 10 and 3 and five neighbours, two own ones give 10 + 3 * (5 - 4) = 13, but
            // three give 10 + 3 * (5 - 6) = 7, which is below the start of 10.
            int score = directDamage + indirectDamage * (nation.ConnectingNations.Count - 2 * own);
            // Equal scores replace the earlier target, so an even split still qualifies and the
            // last of the best wins.
            if (score >= best)
                (target, best) = (nation, score);
        }

        return target == null ? new PlanNuclearStrikeResult(NONE, 0) : new PlanNuclearStrikeResult(target.NationId, 1);
    }

    /// <summary>Bombs a neighbour on the continent that the player is closest to completing, or else any neighbour.</summary>
    public static PlanAirRaidResult PlanAirRaid(Game game, long userId, int damage, List<PlayerAction> turnActions)
    {
        var player = game.RequirePlayer(userId);
        // Without a continent to start from, the search ends here and the neighbours below aren't
        // tried.
        if (ChooseContinentToBomb(player) is not { } continent)
            return new PlanAirRaidResult(NONE, 0);

        // The first worthwhile territory of the continent wins. Otherwise each own territory
        // offers its first worthwhile neighbour, and the last of these offers is taken.
        var target = continent.Nations.Find(IsWorthIt) ?? game.Map.GetNations(player.NationsOwnedIds)
            .Select(own => own.ConnectingNations.Find(IsWorthIt))
            .LastOrDefault(found => found != null);
        return target == null ? new PlanAirRaidResult(NONE, 0) : new PlanAirRaidResult(target.NationId, 1);

        // The border check matters for the search of the continent, which also goes through
        // territories far from the player.
        bool IsWorthIt(Nation nation) =>
            nation.Troops >= damage && nation.Bunker == null && nation.IsConnectedToNationOwnedBy(player)
            && PlayerUtils.CanAttackNationFromAir(game, turnActions, userId, nation);
    }

    /// <summary>Chooses the enemy neighbour with the most troops that still has its general.</summary>
    public static PlanKillTheGeneralResult PlanKillTheGeneral(Game game, long userId, List<PlayerAction> turnActions)
    {
        // A neighbour of several own territories appears several times, which doesn't affect the
        // maximum. MaxBy returns null when nothing is left.
        var target = game.RequirePlayer(userId).NationsOwnedIds
            .SelectMany(id => game.Map.GetNationWithId(id).ConnectingNations)
            .Where(neighbour => neighbour.Troops >= TROOPS_WORTH_A_GENERAL && neighbour.GeneralKilledDuration == 0
                && neighbour.OwnerId != 0 && PlayerUtils.CanAttackNation(game, turnActions, userId, neighbour))
            .MaxBy(neighbour => neighbour.Troops);
        return target == null ? new PlanKillTheGeneralResult(NONE, 0) : new PlanKillTheGeneralResult(target.NationId, 1);
    }

    /// <summary>Of the enemy with the most territories, chooses the neighbouring territory with the most troops.</summary>
    public static PlanChemicalWarfareResult PlanChemicalWarfare(Game game, long userId, List<PlayerAction> turnActions)
    {
        var player = game.RequirePlayer(userId);
        // Without a target player the whole chain gives null. Only this one enemy is searched, so
        // the card isn't planned when none of his territories qualifies, even if another enemy has
        // one that would.
        var target = GetTargetPlayer(game, userId, turnActions)?.NationsOwnedIds.Select(game.Map.GetNationWithId)
            .Where(nation => nation.Troops >= TROOPS_WORTH_GASSING && nation.IsVisible(player) && nation.IsConnectedToNationOwnedBy(player)
                && PlayerUtils.CanAttackNationFromAir(game, turnActions, userId, nation))
            .MaxBy(nation => nation.Troops);
        return target == null ? new PlanChemicalWarfareResult(NONE, 0) : new PlanChemicalWarfareResult(target.NationId, 1);
    }

    private static Continent? ChooseContinentToBomb(Player player)
    {
        // Relies on the order in which GetContinentsToConquer returns its candidates, as only the
        // first is used.
        if (AIAlgorithms_PlaySameTime.GetContinentsToConquer(player) is { Count: > 0 } candidates)
            return candidates[0].continent;
        // With nothing to conquer, one of the player's own continents is drawn at random; null
        // when there is none.
        return player.game.Map.GetContinentsOwnedByPlayer(player) is { Count: > 0 } owned ? owned[RulesHost.Random.Next(owned.Count)] : null;
    }
}

/// <summary>A territory to hit, and the own one that the strike comes from.</summary>
public sealed record PlanKamikazeResult(int nationToId, int nationFromId, float desirability);

public sealed record PlanNuclearStrikeResult(int nationId, float desirability);

public sealed record PlanAirRaidResult(int nationId, float desirability);

public sealed record PlanKillTheGeneralResult(int nationId, float desirability);

public sealed record PlanChemicalWarfareResult(int nationId, float desirability);
