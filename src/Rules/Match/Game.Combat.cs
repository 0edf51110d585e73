/*
 * Calculates fights and applies them to territories and players. The static methods up to the fair
 * outcome only calculate: they fire volleys from one random sequence and write the losses into an
 * AttackOutcome. DoAttack with a SeedRandom runs that calculation and hands the filled outcome to
 * the other DoAttack, which changes troops, bunker, minefield and owner. DoDamage takes the
 * defender's losses within an attack and can also be called alone, while DoTransfer moves troops
 * without a fight. Fallen troops are booked per territory for both players.
 */
namespace EmberAndOath.Rules;

/// <summary>
/// Decides how a fight ends. Every client calculates this from the seed in the action, and all must get the same result. So
/// neither the number and order of the random numbers nor any rounding to single precision may change.
/// </summary>
public sealed partial class Game
{
    private const int FAIR_ATTEMPTS = 10;

    /// <summary>Fights until one side has no troops left. If the last shots would kill both sides, one defender survives.</summary>
    public static void CalculateAttackOutcome(
        int attackingTroops, int defendingTroops, int bunkerHealth, float attackingKillRate, float defendingKillRate,
        bool hasMinefield, int minefieldLevel, SeedRandom random, float luckModifier, AttackOutcome outcome)
    {
        // Levels count from 1 and are only read when there is a minefield. Mines can't kill more
        // troops than attack, and their victims are kept out of attackingLosses.
        outcome.attackersKilledByMinefield = hasMinefield
            ? Math.Min(attackingTroops, Card.MINEFIELD_DESTRUCTION[minefieldLevel - 1].baseDamage)
            : 0;
        outcome.attackingLosses = 0;
        outcome.defensiveLosses = 0;
        outcome.bunkerLosses = 0;

        int attackers = attackingTroops - outcome.attackersKilledByMinefield;
        int defenders = defendingTroops;
        // An empty territory skips the loop: nothing is drawn, and all attackers whom the mines
        // spared survive.
        while (attackers >= 1 && defenders >= 1)
        {
            // Both sides fire at once, so both losses are drawn before anybody falls.
            int attackersHit = CalculateAttackingLosses(attackers, defenders, defendingKillRate, random, luckModifier);
            int defendersHit = CalculateDefendingLosses(attackers, defenders, attackingKillRate, random, luckModifier);
            // A volley without hits would change nothing, so one forced hit on the defending side,
            // bunker first, guarantees that the loop ends.
            if (attackersHit == 0 && defendersHit == 0)
                defendersHit = 1;

            // The bunker takes hits before the defenders do. The hits were already capped at the
            // number of defenders, so 2 defenders behind a bunker of 10 lose at most 2 bunker
            // health per volley.
            int absorbed = Math.Min(bunkerHealth, defendersHit);
            bunkerHealth -= absorbed;
            defendersHit -= absorbed;
            attackers -= attackersHit;
            defenders -= defendersHit;
            // The defenders had at least one troop before this volley, so defendersHit is at least
            // 1 here. The local count stays 0 and ends the loop; only the recorded loss shrinks,
            // which makes the attack a failure.
            if (attackers == 0 && defenders == 0)
                defendersHit--;

            outcome.attackingLosses += attackersHit;
            outcome.defensiveLosses += defendersHit;
            outcome.bunkerLosses += absorbed;
        }
    }

    /// <summary>Fights again when an attack that was almost certain to succeed has failed, or the other way round.</summary>
    public static void CalculateFairAttackOutcome(
        int attackingTroops, int defendingTroops, int bunkerHealth, float attackingKillRate, float defendingKillRate,
        bool hasMinefield, int minefieldLevel, SeedRandom random, float luckModifier, WinRates winRates, AttackOutcome outcome)
    {
        // The table only knows plain attacks.
        float winRate = 0;
        // The rates are compared exactly, which works because DoAttack passes the same constants.
        // If any condition fails, winRate is never used and the first result stands.
        bool canBeUnfair = luckModifier == DEFAULT_LUCK_MODIFIER
            && attackingKillRate == ATTACKING_KILL_RATE && defendingKillRate == DEFENDING_KILL_RATE
            && bunkerHealth == 0 && !hasMinefield
            && winRates.TryGetWinRate(attackingTroops, defendingTroops, out winRate);

        for (int attempt = 1; attempt <= FAIR_ATTEMPTS; attempt++)
        {
            // Each attempt overwrites the losses of the one before and starts with the full
            // bunker, but the random sequence runs on. The number of attempts therefore also
            // decides which numbers later draws get.
            CalculateAttackOutcome(
                attackingTroops, defendingTroops, bunkerHealth, attackingKillRate, defendingKillRate,
                hasMinefield, minefieldLevel, random, luckModifier, outcome);
            if (attempt == FAIR_ATTEMPTS)
                RulesHost.LogError($"Fair attack outcome took too many iterations for {attackingTroops}vs{defendingTroops}");

            // All defenders must have fallen for a conquest; the survivor of a mutual kill makes
            // it a failure. After the last attempt the result stands, fair or not.
            if (!canBeUnfair || IsFairAttackOutcome(conquest: outcome.defensiveLosses == defendingTroops, winRate))
                return;
        }
    }

    /// <summary>
    /// The defenders' shots decide the attackers' losses, so killRate is that of the defenders
    /// here. Hits beyond the number of attackers are dropped.
    /// </summary>
    public static int CalculateAttackingLosses(
        int attackingTroops, int defendingTroops, float killRate, SeedRandom random, float luckModifier) =>
        Math.Min(attackingTroops, CountHits(defendingTroops, killRate, random, luckModifier));

    public static int CalculateDefendingLosses(
        int attackingTroops, int defendingTroops, float killRate, SeedRandom random, float luckModifier) =>
        Math.Min(defendingTroops, CountHits(attackingTroops, killRate, random, luckModifier));

    /// <summary>Attacks with a random outcome.</summary>
    /// <param name="fromNation">Null for attackers who don't come from a territory.</param>
    public AttackOutcome DoAttack(Player? attacker, Nation? fromNation, Nation toNation, int troops, SeedRandom random)
    {
        // Nothing in the match changes until the outcome is complete; the other overload then
        // applies it.
        var outcome = new AttackOutcome();
        CalculateFairAttackOutcome(
            troops, toNation.TotalDefensiveTroops, toNation.Bunker?.health ?? 0, ATTACKING_KILL_RATE, DEFENDING_KILL_RATE,
            toNation.HasMinefield, toNation.MinefieldLevel, random, gameSettings.luckModifier, RulesHost.WinRates, outcome);
        return DoAttack(attacker, fromNation, toNation, troops, outcome);
    }

    /// <summary>Attacks with the losses that the outcome already contains.</summary>
    public AttackOutcome DoAttack(Player? attacker, Nation? fromNation, Nation toNation, int troops, AttackOutcome outcome)
    {
        // Owner and counts must be noted before DoDamage, which lowers the troops and may clear
        // the owner.
        Player? defender = toNation.Owner;
        outcome.attacker = attacker;
        outcome.defender = defender;
        outcome.fromNation = fromNation;
        outcome.toNation = toNation;
        outcome.fromNationTroops = fromNation?.Troops ?? 0;
        outcome.toNationTroops = toNation.Troops;
        outcome.toNationMillitiaTroops = toNation.MilitiaTroops;
        outcome.attackingTroops = troops;
        outcome.bunkerHealth = toNation.Bunker?.health ?? 0;

        outcome.militiaLosses = DoDamage(attacker, toNation, outcome.defensiveLosses).militiaLosses;
        if (toNation.Bunker is { } bunker)
        {
            bunker.health -= outcome.bunkerLosses;
            if (bunker.health <= 0)
                toNation.Bunker = null;
        }

        // Example: 10 of 15 troops attack, 2 die on mines and 3 in the fight. So 5 have fallen and
        // 5 survive; the origin drops to 10, and after a conquest to 5.
        int fallen = outcome.attackingLosses + outcome.attackersKilledByMinefield;
        int survivors = troops - fallen;
        fromNation?.Troops -= fallen;
        // A minefield is used up by one attack, whatever its result.
        toNation.HasMinefield = false;

        // Without a conquest the survivors aren't subtracted from the origin, so they simply stay
        // there.
        if (toNation.Troops == 0 && survivors > 0)
        {
            outcome.conquest = true;
            fromNation?.Troops -= survivors;
            // DoDamage has already cleared the owner, so the former one is passed on from the
            // variable.
            Conquer(toNation, survivors, attacker, defender);
            // After a conquest the attacker's fallen are booked on the conquered territory,
            // otherwise on the one they came from.
            CountFallen(toNation, fallen, attacker, defender);
            // This comes after the change of owner, because the check counts the territories and
            // the players still alive.
            EndGameCheck();
        }
        else if (fromNation != null)
        {
            CountFallen(fromNation, fallen, attacker, defender);
        }

        return outcome;
    }

    /// <summary>Kills militia first, then troops. A territory without troops becomes neutral.</summary>
    public DamageOutcome DoDamage(Player? attacker, Nation target, int damage)
    {
        Player? defender = target.Owner;
        // Example: 5 damage to 3 militia and 4 troops kills all 3 militia and 2 troops, leaving 2.
        // Damage beyond the defenders is lost.
        int losses = Math.Min(damage, target.TotalDefensiveTroops);
        int militiaLosses = Math.Min(target.MilitiaTroops, losses);
        target.MilitiaTroops -= militiaLosses;
        target.Troops -= losses - militiaLosses;
        CountFallen(target, losses, defender, attacker);

        // This is also true for a neutral territory that had no troops before; only an owner has
        // something to lose then.
        bool emptied = target.Troops == 0;
        if (emptied && defender != null)
        {
            target.Owner = null;
            defender.LoseNation(target.NationId);
        }

        return new DamageOutcome
        {
            attacker = attacker,
            defender = defender,
            damage = damage,
            losses = losses,
            militiaLosses = militiaLosses,
            conquest = emptied,
        };
    }

    /// <summary>Moves troops. Ownership stays as it is.</summary>
    public TransferOutcome DoTransfer(Player? transferer, Nation? fromNation, Nation toNation, int troops)
    {
        // The counts are noted before the move. Without an origin, the troops are added to the
        // target and taken from nowhere.
        var outcome = new TransferOutcome
        {
            transferer = transferer,
            receiver = toNation.Owner,
            fromNation = fromNation,
            toNation = toNation,
            fromNationTroops = fromNation?.Troops ?? 0,
            toNationTroops = toNation.Troops,
            toNationMilitiaTroops = toNation.MilitiaTroops,
            transferringTroops = troops,
        };
        fromNation?.Troops -= troops;
        toNation.Troops += troops;
        return outcome;
    }

    /// <summary>
    /// Only the contradiction counts as unfair: a conquest despite a sure loss, or a failure
    /// despite a sure win.
    /// </summary>
    private static bool IsFairAttackOutcome(bool conquest, float winRate) =>
        conquest ? !WinRates.IsSureLoss(winRate) : !WinRates.IsSureWin(winRate);

    private static void Conquer(Nation nation, int troops, Player? attacker, Player? defender)
    {
        // The survivors replace the count, which is 0 at this point. A null attacker leaves them
        // on a neutral territory.
        nation.Troops = troops;
        nation.Owner = attacker;
        if (attacker != null)
        {
            attacker.AddNationOwned(nation.NationId);
            attacker.NumberOfConqueredNationsInTurn++;
            attacker.TotalConqueredNations++;
        }

        defender?.LostTerritoriesByConquest += 1;
    }

    /// <summary>
    /// Adds to the turn's totals, so several fights over one territory sum up. Each side is skipped
    /// when it has no player.
    /// </summary>
    private static void CountFallen(Nation where, int troops, Player? owner, Player? enemy)
    {
        if (owner != null)
            Add(owner.TroopsLostInTurn);
        if (enemy != null)
            Add(enemy.TroopsKilledInTurn);

        void Add(Dictionary<int, int> troopsByNation) =>
            troopsByNation[where.NationId] = troopsByNation.GetValueOrDefault(where.NationId) + troops;
    }

    // luckModifier is the weight of the random hits; the expected hits have the rest.
    private static int CountHits(int shots, float killRate, SeedRandom random, float luckModifier)
    {
        int hits = 0;
        // Each shot draws a number even when luckModifier is 0 and the hits have no weight, so the
        // sequence advances equally.
        for (int shot = 0; shot < shots; shot++)
        {
            if (random.NextFloat() < killRate)
                hits++;
        }

        // Example: 8 shots at a rate of 0.75 with 5 hits and a modifier of 0.5 give 3 + 2.5 = 5.5
        // troops.
        return RoundTroops(shots * killRate * (1 - luckModifier) + hits * luckModifier, random, luckModifier);
    }

    private static int RoundTroops(float troops, SeedRandom random, float luckModifier)
    {
        // Without luck no number is drawn, and halves go to the even neighbour: 2.5 becomes 2, 3.5
        // becomes 4.
        if (luckModifier <= 0)
            return (int)MathF.Round(troops, MidpointRounding.ToEven);

        // The fraction is the chance to round up, so 5.5 becomes 5 or 6 equally often. A number is
        // drawn even for a whole value.
        int whole = (int)troops;
        return random.NextFloat() < troops - whole ? whole + 1 : whole;
    }
}
