/*
 * Plans a forced alliance: the base class asks for the player, and this class decides who is
 * listed and who is refused.
 */
namespace EmberAndOath.Client;

public sealed class ForceAllianceTool : PlayerCardTool
{
    protected override LocKey Question => LocKey.SELECT_FOR_ALLIANCE;

    protected override bool IsOffered(Player enemy) => enemy.CanAttackPlayer(LocalPlayer);

    /// <summary>
    /// Tests the opposite direction to IsOffered.
    /// </summary>
    protected override LocKey? WhyNot(Player player) => LocalPlayer.CanAttackPlayer(player) ? null : LocKey.PLAYER_HAS_FORCED_ALLIANCE;

    protected override PlayerCardAction Create(long target) => new ForcedAllianceAction(UserId, target, CardId);
}
