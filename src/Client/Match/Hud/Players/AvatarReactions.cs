/*
 * Maps an action and its result to an animation name, seen from one player's side. Choose picks
 * the first matching arm of its switch and hands strikes, drops and attacks to a helper, which
 * tests its cases in order and returns at the first that fits. Nothing is stored between calls;
 * only conquests draw from the random source, so other results follow from the action and the game
 * alone.
 */
using static EmberAndOath.Client.AvatarView;

namespace EmberAndOath.Client;

/// <summary>Chooses how a player's avatar reacts to an action that has just been played.</summary>
public static class AvatarReactions
{
    /// <summary>
    /// The GOOD and GREAT limits are inclusive: a raid with 2 to 4 losses is good and one with 5 is
    /// great, while gas needs 3 and 7.
    /// </summary>
    private const int GOOD_RAID = 2, GREAT_RAID = 5, GOOD_GAS = 3, GREAT_GAS = 7, PAINFUL_ATTACK = 5, BRAVE_DEFENCE = 7;

    /// <returns>The name of an animation, or null if the avatar doesn't react.</returns>
    public static string? Choose(Game game, PlayerAction action, Player me, AvatarType avatar, Random random)
    {
        bool isMine = action.UserId == me.UserId;
        // The order of the arms counts: the player's own action is tested before the case in which
        // he is the target. Bombs and planes without an outcome match no arm and end at null.
        return action switch
        {
            AirRaidAction raid => FeelStrike(isMine, raid.FailReason != FailReason.NONE,
                raid.GetTarget(game).Owner == me, raid.Outcome, GOOD_RAID, GREAT_RAID),
            ChemicalWarfareAction gas => FeelStrike(isMine, gas.Failed, gas.GetTarget(game).Owner == me, gas.Outcome, GOOD_GAS, GREAT_GAS),
            NuclearAction { Outcome: not null } bomb when isMine => bomb.Failed ? DEFEATED : VICTORIOUS,
            NuclearAction { Outcome: not null } bomb when bomb.Outcome.defender == me => bomb.Failed ? VICTORIOUS : DEFEATED,
            SabotageAction when isMine => VICTORIOUS,
            SabotageAction sabotage when sabotage.targetPlayerId == me.UserId => DEFEATED,
            KamikazeAction { Outcome: not null } when isMine => HAPPY,
            KamikazeAction { Outcome: not null } plane when plane.Outcome.defender == me => GRUNT,
            ParatroopersAction drop => FeelDrop(isMine, drop, drop.GetTarget(game).Owner == me, me),
            AttackOrTransferAction { AttackOutcome: { } outcome } attack =>
                FeelAttack(attack.GetFromNation(game).Owner == me, outcome, me, avatar, random),
            _ => null,
        };
    }

    /// <summary>
    /// Somebody else's strike gets a reaction only if it failed against this player.
    /// </summary>
    private static string? FeelStrike(bool isMine, bool hasFailed, bool isTarget, DamageOutcome? outcome, int good, int great)
    {
        if (!isMine)
            return hasFailed && isTarget ? VICTORIOUS : null;
        if (hasFailed)
            return DEFEATED;
        // A missing outcome makes both comparisons false, so the result is null. A raid with 4
        // losses fails 4 >= 5 here, passes 4 >= 2 below and gives HAPPY.
        if (outcome?.losses >= great)
            return VICTORIOUS;

        return outcome?.losses >= good ? HAPPY : null;
    }

    private static string? FeelDrop(bool isMine, ParatroopersAction drop, bool isTarget, Player me)
    {
        if (isMine && drop.Failed)
            return DEFEATED;
        // A drop of his own that didn't fail but has no attack outcome gets no reaction.
        if (isMine)
            return drop.AttackOutcome is { } outcome ? (outcome.conquest ? VICTORIOUS : GRUNT) : null;
        if (drop.Failed && isTarget)
            return VICTORIOUS;

        return drop.AttackOutcome is { conquest: true } lost && lost.defender == me ? GRUNT : null;
    }

    private static string? FeelAttack(bool isMine, AttackOutcome outcome, Player me, AvatarType avatar, Random random)
    {
        if (!isMine)
            return outcome.defender == me ? FeelDefence(outcome) : null;
        // This comes before the random draw, so holding the whole continent after the attack gives
        // VICTORIOUS each time.
        if (outcome.toNation.Continent.IsOwnedBy(me))
            return VICTORIOUS;
        if (outcome.defender is null || outcome.defender == me)
            return null;
        if (!outcome.conquest)
            return outcome.attackingLosses >= PAINFUL_ATTACK ? DEFEATED : null;

        // Only half of the conquests get a reaction, or a row of them would animate the avatar without a pause.
        if (random.Next(2) == 0)
            return null;
        // The second draw happens only for a ZOMBIE. Of its conquests that get this far, half are
        // thus ignored, a quarter give ANGRY and a quarter HAPPY.
        return avatar == AvatarType.ZOMBIE && random.Next(2) == 0 ? ANGRY : HAPPY;
    }

    private static string FeelDefence(AttackOutcome outcome)
    {
        if (!outcome.conquest)
            return HAPPY;

        // A territory lost with 6 defensive losses gives GRUNT, with 7 DEFEATED.
        return outcome.defensiveLosses < BRAVE_DEFENCE ? GRUNT : DEFEATED;
    }
}
