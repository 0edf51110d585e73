/*
 * Shows an attack from an outcome that is already decided: first the minefield, if it killed any
 * attackers, then the fight, if the territory had troops. It changes labels, icons and effects but
 * not the owner, so the caller has to animate a conquest after this routine ends.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Animates the attack of troops that don't come from another territory: paratroopers and skeletons.</summary>
internal static class Landing
{
    private const float MINES_ABOVE = 75, MINES_SECONDS = 0.8f;

    private static readonly SoundClip MINES = ActionStage.Sound("EXPLOSION_2"), FIGHT = ActionStage.Sound("DAMAGE");

    /// <summary>Shows the losses. A conquest must be shown by the caller.</summary>
    public static IEnumerator _Animate(ActionStage stage, AttackOutcome outcome)
    {
        Nation target = outcome.toNation;
        NationViewController view = stage.ViewOf(target);
        if (outcome.attackersKilledByMinefield > 0)
        {
            yield return _AnimateAttackersKilledByMinefield(stage, target);
            view.UpdateIcons();
        }

        // Without defending troops there is no fight and no number to show.
        if (outcome.toNationTroops <= 0)
            yield break;

        ActionStage.Play(FIGHT);
        stage.Leave(new Explosion { Strength = 0.6f, IsSmoky = false }, stage.PlaceOf(target));
        // The defensive losses include the militia's, so these are added back to get the regular
        // troops. With 5 troops, 2 militia and 3 losses, 2 of them militia, the label shows 5 + 2
        // - 3 = 4 troops and 2 - 2 = 0 militia.
        view.SetTroopLabel(outcome.toNationTroops + outcome.militiaLosses - outcome.defensiveLosses,
            outcome.toNationMillitiaTroops - outcome.militiaLosses);
        yield return stage.ShowChange(target, -outcome.defensiveLosses, outcome.defender,
            number: number => number.Side = -1.3f * Vector2.UnitY);
    }

    private static IEnumerator _AnimateAttackersKilledByMinefield(ActionStage stage, Nation target)
    {
        ActionStage.Play(MINES);
        stage.Leave(new Arrival { Picture = CardType.MINEFIELD.GetSprite(), Count = 6 }, stage.PlaceOf(target));
        stage.Leave(new Explosion(), stage.PlaceOf(target) + new Vector3(0, MINES_ABOVE, 0));
        yield return Wait.Seconds(MINES_SECONDS);
    }
}
