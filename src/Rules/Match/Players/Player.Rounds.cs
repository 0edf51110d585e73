/*
 * Carries a player into a new round: timers run down, last round's effects end, energy is gained
 * and the counts start afresh. GainEnergy must run before StartNewCounts, because it reads the
 * conquests that StartNewCounts sets to 0. Income isn't calculated by StartRound, but depends on
 * the sabotage, morale boost and factories that it resets or ages.
 */
namespace EmberAndOath.Rules;

/// <summary>What changes for a player when a round starts.</summary>
public sealed partial class Player
{
    public void StartRound()
    {
        if (game.AttackRoundNumber > Game.FIRST_ROUND)
            foreach (var card in Cards)
                CountDown(ref card.Cooldown);
        // Alliances that reach 0 stay in the dictionary, where HasAllianceWith no longer counts
        // them.
        foreach (long userId in Alliances.Keys.ToList())
            Alliances[userId] = Math.Max(0, Alliances[userId] - 1);

        var nations = game.Map.GetNations(NationsOwnedIds);
        foreach (var nation in nations)
        {
            nation.MilitiaTroops = 0;
            // Timers run down here only on territories that this player owns now.
            CountDown(ref nation.GeneralKilledDuration);
            CountDown(ref nation.BlockadeDuration);
        }

        Sabotaged = 0;
        foreach (var factory in warProductionFactories)
            factory.round++;
        // The round also picks the column of the troop table in the income calculation, so spent
        // factories must go.
        warProductionFactories.RemoveAll(factory => factory.round >= Card.WAR_PRODUCTION_ROUNDS);
        MoraleBoostTroops = 0;
        GainEnergy();
        TerritoryTransfersAvailable = 1;
        Stats.troopsPerTurn.Add(nations.Sum(nation => nation.Troops));
        StartNewCounts();
        AttackOrMoveCount = 0;
        MaxAttackOrMoveCount = AttackOrTransferAction.BASE_ATTACK_COUNT;
    }

    public int CalculateReinforcements() => game.reinforcementsCalculator.CalculateReinforcements(game, this);

    /// <summary>
    /// Records Reinforcements as it stands at the call, without calculating it anew.
    /// </summary>
    public void UpdateIncomeStats() => Stats.incomePerTurn.Add(Reinforcements);

    /// <summary>What the conquests of one round add to the energy of the next.</summary>
    public static int GetConquestEnergy(int conquests) => Math.Min(ENERGY_PER_CONQUER * conquests, MAX_CONQUER_ENERGY_PER_TURN);

    private GameStats Stats
    {
        get
        {
            // Players without an entry get one that is stored, so later calls add to the same
            // lists.
            if (!game.playerStats.TryGetValue(UserId, out var stats))
            {
                stats = new GameStats();
                game.playerStats[UserId] = stats;
            }

            return stats;
        }
    }

    private static void CountDown(ref int rounds)
    {
        if (rounds > 0)
            rounds--;
    }

    // Nothing is gained before the second attack round, except in scripted matches of several rounds.
    private void GainEnergy()
    {
        if (game.AttackRoundNumber == Game.FIRST_ROUND && FixedReinforcements.Count <= 1)
            return;

        int gain = ENERGY_PER_TURN + GetConquestEnergy(NumberOfConqueredNationsInTurn);
        // With 2 conquests the gain is 20, but at 95 energy only 5 are added. Energy already above
        // the maximum isn't lowered.
        Energy += Math.Min(gain, Math.Max(0, MAX_ENERGY - Energy));
    }

    private void StartNewCounts()
    {
        PreviousConqueredNationsInTurn = NumberOfConqueredNationsInTurn;
        NumberOfConqueredNationsInTurn = 0;
        PreviousTroopsLostInTurn = TroopsLostInTurn;
        // A new dictionary is needed, because clearing the old one would also empty the previous
        // counts.
        TroopsLostInTurn = [];
        PreviousTroopsKilledInTurn = TroopsKilledInTurn;
        TroopsKilledInTurn = [];
        PreviousLostTerritoriesByConquest = LostTerritoriesByConquest;
        LostTerritoriesByConquest = 0;
    }
}
