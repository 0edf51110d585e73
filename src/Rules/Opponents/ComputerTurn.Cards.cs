/*
 * Rates the player's cards with the planners of AIAlgorithms_Cards_PlaySameTime and plays the best
 * one. The two card methods differ only in the cards they rate; PlayBestCard does the choosing,
 * plays at most one card per call and returns whether that worked. Cooldown and energy are
 * computed with the actions in Planned, so cards played earlier in the turn count. Giving a
 * territory to a team-mate is separate and needs no card.
 */
using static EmberAndOath.Rules.AIAlgorithms_Cards_PlaySameTime;

namespace EmberAndOath.Rules;

/// <summary>Plays the cards of a turn: each time the most desirable one, as long as there is enough energy for it.</summary>
public sealed partial class ComputerTurn
{
    /// <summary>How much the player wants to play the reinforcements card.</summary>
    private const float REINFORCEMENTS_DESIRABILITY = 0.5f;

    /// <summary>
    /// The action is created only for the card that wins. The default value has no CreateAction,
    /// but its desirability of 0 never wins.
    /// </summary>
    private readonly record struct CardPlan(float Desirability, Func<PlayerAction> CreateAction);

    private bool ProcessCardsBeforeReinforcements() => PlayBestCard((card, _) => card.Type switch
    {
        CardType.WAR_PRODUCTION => new(PlanWarProduction(game, userId).desirability, () => new WarProductionAction(userId, card.Id)),
        CardType.ATTACK_BONUS => new(PlanMoraleBoost(game, userId).desirability, () => new MoraleBoostAction(userId, card.Id)),
        _ => default,
    });

    private bool ProcessCardsBeforeAttacks() => PlayBestCard(PlanCardBeforeAttacks);

    private void ProcessTransferTerritory()
    {
        // Only team games have someone to give a territory to. A desirability of 0 means that
        // there is no worthwhile gift.
        if (game.gameSettings.teamGame && PlanTransferTerritory(game, userId) is { desirability: > 0 } plan)
            table.PlayAction(new GiftNationAction(userId, plan.nationId, plan.targetId));
    }

    // Only the best plan is considered. When there isn't enough energy for it, the player saves the energy.
    private bool PlayBestCard(Func<Card, float, CardPlan> plan)
    {
        Card? choice = null;
        CardPlan best = default;
        foreach (var card in player.Cards)
        {
            if (card == null || CardUtils.GetCooldown(game, Planned, card.Id) > 0)
                continue;
            // The plan gets the best desirability so far, so it can skip work that couldn't win
            // anyway.
            var candidate = plan(card, best.Desirability);
            // Of equals, the first card wins, and a desirability of 0 or less is never played.
            if (candidate.Desirability > best.Desirability)
                (choice, best) = (card, candidate);
        }

        // The order of the conditions matters: without a choice there is no type to ask for its
        // cost, and the action is created only once it can be paid.
        return choice != null
            && PlayerUtils.GetEnergy(game, Planned, userId) >= choice.Type.GetEnergyCost()
            && TryPlay(best.CreateAction());
    }

    private CardPlan PlanCardBeforeAttacks(Card card, float best)
    {
        switch (card.Type)
        {
            case CardType.AIR_RAID:
                var raid = PlanAirRaid(game, userId, GetDamage(card, Card.AIR_RAID_DESTRUCTION), Planned);
                return new(raid.desirability, () => new AirRaidAction(game, userId, raid.nationId, card.Id));
            case CardType.NUCLEAR_BOMB:
                int fallout = card.Read(Card.NUCLEAR_BOMB_DESTRUCTION).indirectDamage;
                var strike = PlanNuclearStrike(game, GetDamage(card, Card.NUCLEAR_BOMB_DESTRUCTION), fallout, userId, Planned);
                return new(strike.desirability, () => new NuclearAction(game, userId, strike.nationId, card.Id));
            // The desirability is fixed, so planning is pointless once another card has reached
            // it.
            case CardType.REINFORCEMENTS when best < REINFORCEMENTS_DESIRABILITY:
                var need = AIAlgorithms_PlaySameTime.PlanReinforcements(game, userId, Planned);
                // The card is played only if its troops are all needed: with a count of 3, a need
                // of 5 is enough and a need of 2 isn't. Without a plan, the comparison with null
                // is false.
                return need?.troops >= card.Read(Card.REINFORCEMENTS_COUNT)
                    ? new(REINFORCEMENTS_DESIRABILITY, () => new ReinforcementsAction(userId, need.nationId, card.Id))
                    : default;
            case CardType.STEAL_CARD:
                return PlanTheft(card);
            case CardType.FORCED_ALIANCE:
                var alliance = PlanForcedAlliance(game, userId, Planned);
                return new(alliance.desirability, () => new ForcedAllianceAction(userId, alliance.targetPlayerId, card.Id));
            case CardType.KILL_THE_GENERAL:
                var general = PlanKillTheGeneral(game, userId, Planned);
                return new(general.desirability, () => new KillTheGeneralAction(userId, general.nationId, card.Id));
            // Not considered in the last attack round.
            case CardType.SABOTAGE when game.AttackRoundNumber != game.gameSettings.maxAttackRounds:
                var sabotage = PlanSabotage(game, userId, Planned);
                return new(sabotage.desirability, () => new SabotageAction(userId, sabotage.targetId, card.Id));
            case CardType.CHEMICAL_WARFARE:
                var gas = PlanChemicalWarfare(game, userId, Planned);
                return new(gas.desirability, () => new ChemicalWarfareAction(userId, gas.nationId, card.Id));
            case CardType.KAMIKAZE:
                var kamikaze = PlanKamikaze(game, userId, GetDamage(card, Card.KAMIKAZE_DAMAGE), Planned);
                return new(kamikaze.desirability, () => new KamikazeAction(game, userId, kamikaze.nationFromId, kamikaze.nationToId, card.Id));
            // Cards without a case here, or whose condition failed, get a desirability of 0 and
            // stay in the hand.
            default:
                return default;
        }
    }

    private CardPlan PlanTheft(Card card)
    {
        var plan = PlanStealCard(game, userId, Planned);
        // A TRANSFER_TERRITORY card is never chosen as loot. If the target has nothing else, or
        // there is no such player, the theft isn't planned.
        var loot = game.GetPlayerWithId(plan.targetPlayerId)?.Cards.FindAll(other => other.Type != CardType.TRANSFER_TERRITORY);
        // The random draw happens inside CreateAction, so it uses up a random number only when
        // this card is really played.
        return loot is { Count: > 0 }
            ? new(plan.desirability, () => new StealCardAction(userId, plan.targetPlayerId, card.Id, loot[RulesHost.Random.Next(loot.Count)].Id))
            : default;
    }

    /// <summary>
    /// Reduces the card's entry in the table to one number that the planners can compare with
    /// troops.
    /// </summary>
    private static int GetDamage(Card card, IReadOnlyList<CardDamageStat> table) => Card.CalculateAverageDamage(card.Read(table));
}
