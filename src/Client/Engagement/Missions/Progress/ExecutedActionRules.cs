/*
 * Turns one executed action into progress for the mission of one slot. Apply looks up the rule for
 * the slot's mission type, and the rule reports through the Add helpers, which all end in the add
 * callback. The action, the slot and the callback belong to the instance, so each pair of action
 * and slot needs a new one. Nothing is stored here: the callback has to save and send the
 * progress.
 */
using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client;

/// <summary>Counts an executed action as progress of the mission in one slot.</summary>
/// <param name="add">Called at most once, with the additional progress.</param>
public sealed partial class ExecutedActionRules(PlayedAction played, MissionSlot slot, Action<int> add)
{
    private Game Game => played.Game;

    /// <summary>
    /// A type without a rule is skipped. Matches won, continents taken and stopped attacks, for
    /// example, are counted by other handlers of MissionManager.
    /// </summary>
    public void Apply() => RuleOf(slot.mission.type)?.Invoke();

    /// <summary>
    /// A new mission type that counts executed actions needs its own line here, since the default
    /// drops it silently.
    /// </summary>
    private Action? RuleOf(MissionType type) => type switch
    {
        KILL_WITH_AIR_RAID => UpdateKillWithAirRaidMission,
        CONQUER_WITH_AIR_RAID => UpdateConquerWithAirRaidMission,
        KILL_WITH_NUCLEAR_BOMB => UpdateKillWithNuclearBombMission,
        MAKE_NEUTRALS_WITH_NUCLEAR_BOMB => UpdateMakeNeutralsWithNuclearBombMission,
        CONTINENT_NEUTRAL_WITH_NUCLEAR_BOMB => UpdateContinentNeutralWithNuclearBombMission,
        KILL_WITH_ATTACK_BONUS => UpdateKillWithAttackBonusMission,
        GET_TROOPS_WITH_REINFORCEMENTS => UpdateGetTroopsWithReinforcementsMission,
        CONQUER_WITH_REINFORCEMENTS => UpdateConquerWithReinforcementsMission,
        DEFEND_WITH_DEFENSE_BONUS => UpdateDefendWithDefenseBonusMission,
        SABOTAGE_PLAYERS => UpdateSabotagePlayersMission,
        SABOTAGE_PLAYER_WITH_CONTINENTS => UpdateSabotagePlayerWithContinentsMission,
        MOVE_TROOPS_WITH_AIR_TRANSPORT => UpdateMoveTroopsWithAirTransportMission,
        DEFEND_WITH_AIR_TRANSPORT => UpdateDefendWithAirTransportMission,
        USE_WAR_PRODUCTION => UpdateUseWarProductionMission,
        USE_WAR_PRODUCTION_WITH_CONTINENTS => UpdateUseWarProductionWithContinentsMission,
        KILL_WITH_CHEMICAL_WARFARE => UpdateKillWithChemicalWarfareMission,
        KILL_MANY_TROOPS_WITH_SINGLE_CHEMICAL_WARFARE => UpdateKillManyTroopsWithSingleChemicalWarfareMission,
        TRANSFER_TERRITORIES => UpdateTransferTerritoriesMission,
        GIVE_CONTINENT_WITH_TRANSFER_TERRITORIES => UpdateGiveContinentWithTransferTerritoriesMission,
        KILL_WITH_KAMIKAZE => UpdateKillWithKamikazeMission,
        CONQUER_WITH_KAMIKAZE => UpdateConquerWithKamikazeMission,
        GET_ENERGY_WITH_POWERPLANT => UpdateGetEnergyWithPowerplantMission,
        THROW_CARDS_WITH_POWERPLANT => UpdateThrowCardsWithPowerplantMission,
        TRIGGER_MINEFIELD => UpdateTriggerMinefieldMission,
        DEFEND_WITH_MINEFIELD => UpdateDefendWithMinefieldMission,
        CONQUER_WITH_PARATROOPERS => UpdateConquerWithParatroopersMission,
        REMOVE_CONTINENT_WITH_PARATROOPERS => UpdateRemoveContinentWithParatroopersMission,
        GET_ATTACKS_WITH_BLITZKRIEG => UpdateGetAttacksWithBlitzkriegMission,
        RECOVER_NEUTRAL_WITH_BLITZKRIEG => UpdateRecoverNeutralWithBlitzkriegMission,
        REVIVE_TROOPS_WITH_MEDIC => UpdateReviveTroopsWithMedicMission,
        CONQUER_WITH_MEDIC => UpdateConquerWithMedicMission,
        KILL_WITH_ARTILLERY => UpdateKillWithArtilleryMission,
        MAKE_NEUTRALS_WITH_ARTILLERY => UpdateMakeNeutralsWithArtilleryMission,
        MOVE_TROOPS_WITH_COMMS_HACK => UpdateMoveTroopsWithCommsHackMission,
        CONQUER_WITH_COMMS_HACK => UpdateConquerWithCommsHackMission,
        TRANSFORM_WITH_INSURGENCE => UpdateTransformWithInsurgenceMission,
        REMOVE_CONTINENT_WITH_INSURGENCE => UpdateRemoveContinentWithInsurgenceMission,
        REVIVE_TROOPS_WITH_SKELETON_ARMY => UpdateReviveTroopsWithSkeletonArmyMission,
        CONQUER_WITH_SKELETON_ARMY => UpdateConquerWithSkeletonArmyMission,
        GET_TROOPS_WITH_ATTACK_BONUS => UpdateGetTroopsWithAttackBonusMission,
        KILL_WITH_ROCKETS => UpdateKillWithRocketsMission,
        _ => null,
    };

    /// <summary>
    /// False becomes 0, which AddIfAny holds back, so a condition that fails never reaches the
    /// callback.
    /// </summary>
    private void AddIf(bool counts) => AddIfAny(counts ? 1 : 0);

    private void AddIfAny(int? amount)
    {
        // A comparison with null is false, so null, 0 and negative amounts add nothing. Rules can
        // therefore pass on a missing action or outcome without a check: no raid gives null, while
        // a raid with 4 losses adds 4.
        if (amount > 0)
            add(amount.Value);
    }

    /// <summary>Adds an amount if the player has executed an action of this type.</summary>
    private void Add<T>(Func<T, int> amount) where T : PlayerAction
    {
        // Own returns null for actions of other players and of other types, so amount only sees an
        // action of the player. Its result is passed on as it is, without the filter of AddIfAny.
        if (played.Own<T>() is { } action)
            add(amount(action));
    }

    /// <summary>
    /// The condition runs only if the player's action has the type T, so it may use the action
    /// freely. However much the action achieved, the result is 1 or nothing.
    /// </summary>
    private void AddIf<T>(Func<T, bool> counts) where T : PlayerAction => AddIf(played.Own<T>() is { } action && counts(action));

    /// <summary>Adds 1 if the player has conquered a territory, and has prepared that with a card in the same round.</summary>
    private void AddConquestAfter<T>(Func<T, AttackOrTransferAction, bool> prepared) where T : PlayerAction =>
        AddIf(played.Conquest is { } attack && played.RoundHas<T>(card => prepared(card, attack)));
}
