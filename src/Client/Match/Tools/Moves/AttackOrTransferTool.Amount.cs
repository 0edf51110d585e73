/*
 * Handles the step in which the player sets how many troops go from nationFrom to nationTo, so
 * both must be chosen before these handlers run. OnItemChange updates the arrow and the shown
 * chance with each new value. OnConfirm plans the order once the attack limit and the low-chance
 * warning let it through, OnRemove takes a planned one back, and these two and OnCancel finish
 * with ReInit.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The number of troops: follows the wheel, and checks the order before it is planned.</summary>
public partial class AttackOrTransferTool
{
    private const int LOW_CHANCE = 90;
    private const float ALLY_WARNING_SECONDS = 3, LIMIT_SECONDS = 2, LIMIT_WIDTH = 1500, CHANCE_SECONDS = 4, CHANCE_WIDTH = 2000;

    private void OnItemChange(int value)
    {
        arrows.ShowTroops(nationTo!, value);
        UpdateSuccessRateUI(value, nationTo!.Troops, IsAttack);
    }

    private void UpdateSuccessRateUI(int originTroops, int targetTroops, bool planningAttack)
    {
        toolPlate.HasSuccessRate = planningAttack;
        if (!planningAttack || AttackChance.Find(originTroops, targetTroops) is not { } chance)
            return;

        toolPlate.successRateLabel.Format = toolPlate.successRateLabel.Format.In(AttackChance.GetSuccessRateColor(chance));
        toolPlate.successRateLabel.Text = $"{chance}%";
    }

    private void OnConfirm(int value)
    {
        // The order of the tests matters. An order already planned between these two territories
        // skips the limit, so it can still be changed when no attacks are left. The warning comes
        // last because showing it uses it up, which would be wasted on an order that the limit
        // refuses.
        if (!enabled || (FindPlanned(nationFrom!, nationTo!) is null && !CheckMaxAttacks()) || WarnOfLowChance(value))
            return;

        uiBalloonHelpViewController.Hide();
        Player player = LocalPlayer;
        if (IsAttack && PlayerUtils.HasAllianceWith(Game, Planned, player.UserId, nationTo!.Owner))
            gameViewController.gameToastViewController.Show(LocKey.WARN_FORCED_ALLIANCE, ALLY_WARNING_SECONDS);
        StopChanging();
        CreateAttackOrTransferAction(value, player);
        ReInit();
    }

    private void OnCancel() => ReInit();

    private void OnRemove()
    {
        // If nothing is planned between the two territories, there is nothing to remove and the
        // step just ends.
        if (FindPlanned(nationFrom!, nationTo!) is { } planned)
            gameViewController.Planner.Remove(planned);
        ReInit();
    }

    // Warns each player only once, and plans the attack if he confirms it again.
    private bool WarnOfLowChance(int troops)
    {
        if (!IsAttack || PersistentData.GetBool(Variables.WARNED_LOW_CHANCE_OF_SUCCESS, false))
            return false;

        int defenders = PlayerUtils.GetTroopsAfterActions(nationTo!.NationId, nationTo.Troops, Game, Planned);
        // Null also matches "is not <", so an unknown chance gives no warning. A chance of 89
        // warns, 90 doesn't.
        if (AttackChance.Find(troops, defenders) is not < LOW_CHANCE)
            return false;

        uiBalloonHelpViewController.Display(Localization.Say(LocKey.TUTORIAL_WARN_LOW_CHANCE_OF_SUCCESS), toolPlate.successRateLabel.Rect,
            TooltipSide.TOP_LEFT, Vector2.Zero, CHANCE_SECONDS, CHANCE_WIDTH, dismissWithTap: true, onClose: null);
        PersistentData.SetBool(Variables.WARNED_LOW_CHANCE_OF_SUCCESS, true);
        PersistentData.Save();
        return true;
    }

    private bool CheckMaxAttacks()
    {
        // With 3 allowed, a Used of 2 passes, while 3 is refused with a sound and a balloon beside
        // the attack counter.
        if (Used < Allowed)
            return true;

        SoundController.Instance.PlayClip(SFX.ERROR);
        uiBalloonHelpViewController.Display(Localization.Say(LocKey.ATTACK_LIMIT_TOOLTIP, Allowed), hexAttacksToMakeView.SceneObject.Rect!,
            TooltipSide.RIGHT, new Vector2(50, 0), LIMIT_SECONDS, LIMIT_WIDTH, dismissWithTap: false, onClose: null);
        return false;
    }
}
