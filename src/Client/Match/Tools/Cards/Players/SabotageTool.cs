/*
 * Plans sabotage against a player from the chooser, with alliance partners and teammates refused
 * after the choice.
 */
namespace EmberAndOath.Client;

public sealed class SabotageTool : PlayerCardTool
{
    protected override LocKey Question => LocKey.SELECT_TO_SABOTAGE;

    /// <summary>
    /// An alliance is tested first, so its reason wins for a teammate too.
    /// </summary>
    protected override LocKey? WhyNot(Player player) =>
        LocalPlayer.HasAllianceWith(player) ? LocKey.PLAYER_HAS_FORCED_ALLIANCE
        : Player.SameTeam(LocalPlayer, player) ? LocKey.CANNOT_SABOTAGE_ALLY
        : null;

    protected override PlayerCardAction Create(long target) => new SabotageAction(UserId, target, CardId);
}
