/*
 * Decides how much an executed action adds to a mission, with one method for each mission type.
 * RuleOf picks the method, which reads the action through played and hands its result to one of
 * the Add helpers. Some rules add an amount, such as killed troops, and others add 1 when a
 * condition holds. Rules run after the action has taken effect, so owners and troops read from the
 * match are those after it.
 */
namespace EmberAndOath.Client;

// One rule for each mission type that counts executed actions, in the order of the enum.
public sealed partial class ExecutedActionRules
{
    /// <summary>
    /// Both limits are compared with &gt;=, so the third territory or the tenth troop is already
    /// enough.
    /// </summary>
    private const int MANY_TERRITORIES = 3, MANY_TROOPS = 10;

    /// <summary>
    /// The main hit comes first, then the indirect ones. If the action is no bomb of the player, or
    /// has no outcome, the sequence is empty and its sums and counts are 0.
    /// </summary>
    private IEnumerable<DamageOutcome> NuclearHits =>
        played.Own<NuclearAction>() is { Outcome: { } main } bomb ? bomb.IndirectOutcomes.Prepend(main) : [];

    /// <summary>Whether the player owns the whole continent except for this territory.</summary>
    private static bool LacksOnly(Player? player, Nation lost) =>
        player is not null && lost.Continent.GetNationCountOwnedBy(player) == lost.Continent.Nations.Count - 1;

    private void UpdateKillWithAirRaidMission() => AddIfAny(played.Own<AirRaidAction>()?.Outcome?.losses);

    /// <summary>
    /// The conquering attack triggers this, not the raid: the round is searched for a raid on the
    /// territory that has just been taken. The other rules with AddConquestAfter work in the same
    /// way.
    /// </summary>
    private void UpdateConquerWithAirRaidMission() =>
        AddConquestAfter<AirRaidAction>((raid, attack) => raid.targetNationId == attack.toNationId);

    /// <summary>
    /// Negative losses count as 0, so they don't reduce the other hits: 5, -2 and 3 give 8 instead
    /// of 6.
    /// </summary>
    private void UpdateKillWithNuclearBombMission() => AddIfAny(NuclearHits.Sum(hit => Math.Max(0, hit.losses)));

    private void UpdateMakeNeutralsWithNuclearBombMission() => AddIf(NuclearHits.Count(hit => hit.conquest) >= MANY_TERRITORIES);

    /// <summary>
    /// One hit territory is enough if nobody owns any territory of its continent now. The bomb's
    /// target ids are used here, not its outcomes.
    /// </summary>
    private void UpdateContinentNeutralWithNuclearBombMission() => AddIf<NuclearAction>(bomb =>
        bomb.indirectTargetIds.Prepend(bomb.targetNationId)
            .Any(id => Game.Map.GetNationWithId(id).Continent.Nations.All(nation => nation.Owner is null)));

    private void UpdateKillWithAttackBonusMission() => Add<PlayerAction>(_ => slot.mission.type.GetMissionGoal() - slot.GetProgress());

    private void UpdateGetTroopsWithReinforcementsMission() =>
        Add<ReinforcementsAction>(call => ReinforcementsAction.GetReinforcements(call.GetCard(Game)!));

    /// <summary>
    /// The reinforced territory must be the one the attack started from, whereas an air raid must
    /// have hit the one that was attacked.
    /// </summary>
    private void UpdateConquerWithReinforcementsMission() =>
        AddConquestAfter<ReinforcementsAction>((call, attack) => call.targetNationId == attack.fromNationId);

    /// <summary>
    /// Militia must be left on the territory after the attack has failed. A missing attack or
    /// outcome doesn't match the pattern and adds nothing.
    /// </summary>
    private void UpdateDefendWithDefenseBonusMission() =>
        AddIf(played.AttackOnUser?.AttackOutcome is { conquest: false, toNationMillitiaTroops: > 0 });

    private void UpdateSabotagePlayersMission() => Add<SabotageAction>(_ => 1);

    /// <summary>
    /// Needs at least two continents. A missing target makes the comparison false.
    /// </summary>
    private void UpdateSabotagePlayerWithContinentsMission() =>
        AddIf<SabotageAction>(sabotage => sabotage.GetTarget(Game)?.ContinentsOwned.Count > 1);

    private void UpdateMoveTroopsWithAirTransportMission() =>
        AddIfAny(played.Own<AirTransportAction>()?.TransferOutcome?.transferringTroops);

    /// <summary>
    /// Counts when the enemy's attack fails, provided the player flew troops to that same territory
    /// earlier in the round.
    /// </summary>
    private void UpdateDefendWithAirTransportMission() => AddIf(played.AttackOnUser is { AttackOutcome.conquest: false } attack
        && played.RoundHas<AirTransportAction>(airlift => airlift.toNationId == attack.toNationId));

    private void UpdateUseWarProductionMission() => Add<WarProductionAction>(_ => 1);

    private void UpdateUseWarProductionWithContinentsMission() => AddIf<WarProductionAction>(_ => played.User.ContinentsOwned.Count > 1);

    private void UpdateKillWithChemicalWarfareMission() => AddIfAny(played.Own<ChemicalWarfareAction>()?.Outcome?.losses);

    private void UpdateKillManyTroopsWithSingleChemicalWarfareMission() =>
        AddIf<ChemicalWarfareAction>(gas => gas.Outcome?.losses >= MANY_TROOPS);

    private void UpdateTransferTerritoriesMission() => Add<GiftNationAction>(_ => 1);

    /// <summary>
    /// The territory has already changed hands, so the receiver's complete continent includes the
    /// gift.
    /// </summary>
    private void UpdateGiveContinentWithTransferTerritoriesMission() =>
        AddIf<GiftNationAction>(gift => gift.GetTarget(Game).Continent.IsOwnedBy(gift.GetTargetPlayer(Game)));

    private void UpdateKillWithKamikazeMission() => AddIfAny(played.Own<KamikazeAction>()?.Outcome?.losses);

    private void UpdateConquerWithKamikazeMission() =>
        AddConquestAfter<KamikazeAction>((pilot, attack) => pilot.toNationId == attack.toNationId);

    private void UpdateGetEnergyWithPowerplantMission() =>
        Add<PowerplantAction>(plant => plant.GetCard(Game)!.Read(Card.POWERPLANT_ENERGY));

    /// <summary>
    /// Checked after each action of the player, so the power plant may come before or after the
    /// other cards. Actions without a card type and the power plant itself are left out of the two
    /// that are needed.
    /// </summary>
    private void UpdateThrowCardsWithPowerplantMission() => AddIf(played.IsOwn && played.RoundHas<PowerplantAction>()
        && played.OwnRound.Count(action => action.Type.GetCardType() is not (CardType.NONE or CardType.POWERPLANT)) >= 2);

    /// <summary>
    /// The defender is taken from the outcome, not from the current owner, so mines also count when
    /// the attack has conquered the territory.
    /// </summary>
    private void UpdateTriggerMinefieldMission() =>
        AddIf(played.EnemyAttack?.AttackOutcome is { attackersKilledByMinefield: > 0 } outcome && outcome.defender?.UserId == played.UserId);

    private void UpdateDefendWithMinefieldMission() =>
        AddIf(played.AttackOnUser?.AttackOutcome is { conquest: false, attackersKilledByMinefield: > 0 });

    private void UpdateConquerWithParatroopersMission() => AddIf<ParatroopersAction>(jump => jump.AttackOutcome is { conquest: true });

    /// <summary>
    /// The lost territory no longer belongs to the defender, so someone who held a continent of 5
    /// now owns 4, which is 5 - 1.
    /// </summary>
    private void UpdateRemoveContinentWithParatroopersMission() => AddIf<ParatroopersAction>(jump =>
        jump.AttackOutcome is { conquest: true } outcome && LacksOnly(outcome.defender, jump.GetTarget(Game)));

    private void UpdateGetAttacksWithBlitzkriegMission() =>
        Add<BlitzkriegAction>(blitz => blitz.GetCard(Game)!.Read(Card.BLITZKRIEG_AMOUNT));

    /// <summary>
    /// A conquest without a defender means the territory was neutral. The outcome can't be null
    /// here, since Conquest has already matched it.
    /// </summary>
    private void UpdateRecoverNeutralWithBlitzkriegMission() =>
        AddConquestAfter<BlitzkriegAction>((_, attack) => attack.AttackOutcome!.defender is null);

    private void UpdateReviveTroopsWithMedicMission() =>
        Add<MedicAction>(medic => MedicAction.GetRevivedTroops(played.User, medic.GetTarget(Game), medic.GetCard(Game)!));

    private void UpdateConquerWithMedicMission() => AddConquestAfter<MedicAction>((_, _) => true);

    private void UpdateKillWithArtilleryMission() => AddIfAny(played.Own<ArtilleryAttackAction>()?.Outcomes.Values.Sum(hit => hit.losses));

    private void UpdateMakeNeutralsWithArtilleryMission() =>
        AddIf<ArtilleryAttackAction>(salvo => salvo.Outcomes.Values.Count(hit => hit.conquest) >= MANY_TERRITORIES);

    /// <summary>
    /// The hack may lead to an attack or to a transfer. Attacking troops are taken if there are
    /// any, otherwise the transferred ones, and null adds nothing.
    /// </summary>
    private void UpdateMoveTroopsWithCommsHackMission() => AddIfAny(played.Own<CommsHackAction>() switch
    {
        { AttackOutcome.attackingTroops: > 0 and var troops } => troops,
        var hack => hack?.TransferOutcome?.transferringTroops,
    });

    /// <summary>
    /// The conquered territory must be the one from which the hacked troops were sent.
    /// </summary>
    private void UpdateConquerWithCommsHackMission() =>
        AddConquestAfter<CommsHackAction>((hack, attack) => hack.fromNationId == attack.toNationId);

    private void UpdateTransformWithInsurgenceMission() => Add<InsurgenceAction>(uprising => uprising.GetTarget(Game).Troops);

    /// <summary>
    /// The former owner comes from the action, because the territory itself may already have a new
    /// one.
    /// </summary>
    private void UpdateRemoveContinentWithInsurgenceMission() =>
        AddIf<InsurgenceAction>(uprising => LacksOnly(uprising.Defender, uprising.GetTarget(Game)));

    private void UpdateReviveTroopsWithSkeletonArmyMission() =>
        Add<SkeletonArmyAction>(army => SkeletonArmyAction.GetRevivedTroops(army.GetCard(Game)!));

    private void UpdateConquerWithSkeletonArmyMission() => AddConquestAfter<SkeletonArmyAction>((_, _) => true);

    private void UpdateGetTroopsWithAttackBonusMission() =>
        Add<MoraleBoostAction>(boost => MoraleBoostAction.GetTroops(Game, played.UserId, boost.cardId));

    private void UpdateKillWithRocketsMission() => AddIfAny(played.Own<RocketAttackAction>()?.Outcome?.losses);
}
