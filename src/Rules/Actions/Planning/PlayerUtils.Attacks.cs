/*
 * Combines the match state with a list of planned moves to tell whom a player may hit, which
 * launchers can still fire and how many defenders would remain. The attack checks build on each
 * other: ground on nation, nation on player, player on the alliance test. The troop forecast walks
 * the planned moves in order and asks GetExpectedLosses about each. The list isn't filtered by
 * player, so the answers fit only if it holds the moves of the user asked about.
 */
namespace EmberAndOath.Rules;

/// <summary>Whom a player may attack, and with what, after the moves already planned.</summary>
public static partial class PlayerUtils
{
    /// <summary>
    /// A forced alliance counts as soon as it is planned, so its target stops being attackable
    /// while the rest of the turn is still being planned. A null player matches no planned
    /// alliance.
    /// </summary>
    public static bool HasAllianceWith(Game game, List<PlayerAction> actions, long userId, Player? other) =>
        game.RequirePlayer(userId).HasAllianceWith(other)
        || (other != null && actions.OfType<ForcedAllianceAction>().Any(alliance => alliance.targetPlayerId == other.UserId));

    /// <summary>Null stands for the owner of neutral territories, which can always be attacked.</summary>
    public static bool CanAttackPlayer(Game game, List<PlayerAction> actions, long userId, Player? other) =>
        other == null || (game.RequirePlayer(userId).CanAttackPlayer(other) && !HasAllianceWith(game, actions, userId, other));

    /// <summary>
    /// The player's own check isn't given the plan, so the owner is tested again with it.
    /// </summary>
    public static bool CanAttackNation(Game game, List<PlayerAction> actions, long userId, Nation nation) =>
        game.RequirePlayer(userId).CanAttackNation(nation) && CanAttackPlayer(game, actions, userId, nation.Owner);

    public static bool CanAttackNationFromAir(Game game, List<PlayerAction> actions, long userId, Nation nation) =>
        CanAttackNation(game, actions, userId, nation);

    public static bool CanAttackNationFromGround(Game game, List<PlayerAction> actions, long userId, Nation nation) =>
        game.RequirePlayer(userId).CanAttackNationFromGround(nation) && CanAttackNation(game, actions, userId, nation);

    /// <summary>The launchers that can still fire in this round; their territories are added to the list, if given.</summary>
    public static int GetRockets(Game game, List<PlayerAction> actions, long userId, List<int>? nationsWithRockets)
    {
        // Callers that need just the count pass null and get a throwaway list. A given list is
        // appended to, not cleared.
        nationsWithRockets ??= [];
        List<int> launchers = game.RequirePlayer(userId).NationsOwnedIds.FindAll(id => game.Map.GetNationWithId(id).Rockets != null);
        nationsWithRockets.AddRange(launchers);
        int count = launchers.Count;
        foreach (PlayerAction action in actions)
        {
            // Launchers are installed before rockets are fired within a round (see GetOrder), so
            // one planned now can shoot in the same round. With 2 launchers, one installation and
            // two shots, the count goes 2, 3, 2, 1.
            if (action is RocketsAction installation)
            {
                nationsWithRockets.Add(installation.targetNationId);
                count++;
            }
            else if (action is RocketAttackAction shot)
            {
                // Takes out a single entry, so a territory listed twice can still fire once more.
                nationsWithRockets.Remove(shot.nationId);
                count--;
            }
        }

        return count;
    }

    public static bool HasAvailableRocket(Game game, List<PlayerAction> actions, long userId, int nationId)
    {
        int installed = game.Map.GetNationWithId(nationId).Rockets != null ? 1 : 0;
        int planned = actions.OfType<RocketsAction>().Count(installation => installation.targetNationId == nationId);
        int fired = actions.OfType<RocketAttackAction>().Count(shot => shot.nationId == nationId);
        // The same arithmetic as GetRockets, for one territory: 1 installed + 1 planned - 1 fired
        // leaves 1, so it can fire.
        return installed + planned - fired > 0;
    }

    /// <summary>
    /// The defenders that will be left after the planned strikes. Their damage is partly random, so the result may differ from
    /// call to call.
    /// </summary>
    public static int GetTroopsAfterActions(int nationId, int troops, Game game, List<PlayerAction> actions)
    {
        // Order matters, because gas kills a share of what is left. With 20 defenders, a loss of 5
        // and then gas at 0.5 leaves 15 - 7 = 8; gas first leaves 10 - 5 = 5.
        foreach (PlayerAction action in actions)
            troops -= GetExpectedLosses(action, nationId, troops, game);
        // The running number may drop below 0 in the loop, so it is clamped once at the end.
        return Math.Max(0, troops);
    }

    private static int GetExpectedLosses(PlayerAction action, int nationId, int troops, Game game)
    {
        // Moves aimed elsewhere, and those that do no damage, fall through to 0. A nuclear strike
        // has two cases, since a neighbour takes the indirect damage instead of the direct one.
        return action switch
        {
            AirRaidAction raid when raid.targetNationId == nationId => Roll(raid, Card.AIR_RAID_DESTRUCTION).damage,
            KillTheGeneralAction shot when shot.targetNationId == nationId => Card.KILL_THE_GENERAL_DAMAGE,
            NuclearAction strike when strike.targetNationId == nationId => Roll(strike, Card.NUCLEAR_BOMB_DESTRUCTION).damage,
            NuclearAction strike when strike.indirectTargetIds.Contains(nationId) =>
                Roll(strike, Card.NUCLEAR_BOMB_DESTRUCTION).indirectDamage,
            ChemicalWarfareAction gas when gas.targetNationId == nationId =>
                ChemicalWarfareAction.GetDamage(gas.GetCard(game)!, troops),
            KamikazeAction kamikaze when kamikaze.toNationId == nationId => Roll(kamikaze, Card.KAMIKAZE_DAMAGE).damage,
            InsurgenceAction rebels when rebels.targetNationId == nationId => rebels.GetCard(game)!.Read(Card.INSURGENCE_REBELS),
            ParatroopersAction drop when drop.targetNationId == nationId => drop.GetCard(game)!.Read(Card.PARATROOPERS_COUNT),
            RocketAttackAction rocket when rocket.targetId == nationId => GetRocketDamage(rocket, game),
            _ => 0,
        };

        CardDamage Roll(CardAction strike, IReadOnlyList<CardDamageStat> table) =>
            Card.CalculateDamage(strike.GetCard(game)!.Read(table));
    }

    // A launcher planned in this round is not there yet; it will have the level of the player's card.
    private static int GetRocketDamage(RocketAttackAction rocket, Game game)
    {
        int level = rocket.GetNation(game).Rockets?.level ?? rocket.GetActionOrigin(game)!.GetCard(CardType.ROCKETS)!.Level;
        // Levels start at 1 and the table at 0, so level 1 reads entry 0.
        return Card.ROCKET_DESTRUCTION[level - 1].baseDamage;
    }
}
