/*
 * Makes the attack tool active and finishes at once, without waiting for an attack.
 */
namespace EmberAndOath.Client;

public sealed class ActivateAttackToolNode : TutorialNode
{
    protected override void Act() => Match.Tools.Activate(Match.GetPlayerTool(PlayerTools.ATTACK_OR_TRANSFER_TOOL));
}
