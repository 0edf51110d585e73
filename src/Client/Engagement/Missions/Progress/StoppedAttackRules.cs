/*
 * Decides whether an enemy's attack that failed to take place counts for a mission. Counts first
 * drops everything but enemy attacks, then works out from the two territories what stopped the
 * attack, and compares that with the mission type. It changes nothing, so the caller adds the
 * progress.
 */
using static EmberAndOath.Rules.MissionType;

namespace EmberAndOath.Client;

/// <summary>The rules of missions that count attacks of enemies that were prevented.</summary>
public static class StoppedAttackRules
{
    private const int BIG_ATTACK = 10;

    public static bool Counts(MissionType type, PlayedAction stopped)
    {
        if (stopped.EnemyAttack is not { } attack)
            return false;

        Nation from = attack.GetFromNation(stopped.Game);
        Nation to = attack.GetToNation(stopped.Game);
        bool isOnUser = to.OwnerId == stopped.UserId;
        bool metBlockade = isOnUser && to.BlockadeDuration > 0;
        // The player must have killed the general of the attacking territory in this same round.
        // The target may belong to anyone, unlike with a blockade.
        bool lostGeneral = from.GeneralKilledDuration > 0 && stopped.RoundHas<KillTheGeneralAction>(shot => shot.targetNationId == from.NationId);
        return type switch
        {
            CANCEL_ATTACKS_WITH_FORCED_ALLIANCE => isOnUser && attack.GetActionOrigin(stopped.Game)?.HasAllianceWith(stopped.User) == true,
            CANCEL_ATTACKS_WITH_KILL_THE_GENERAL => lostGeneral,
            CANCEL_BIG_ATTACK_WITH_KILL_THE_GENERAL => lostGeneral && attack.troops >= BIG_ATTACK,
            DEFEND_WITH_BLOCKADE => metBlockade,
            DEFEND_SINGLE_TROOP_WITH_BLOCKADE => metBlockade && to.Troops == 1,
            DEFEND_CONTINENT_WITH_BLOCKADE => metBlockade && from.Continent != to.Continent,
            _ => false,
        };
    }
}
