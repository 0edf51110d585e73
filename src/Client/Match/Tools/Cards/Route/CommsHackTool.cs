/*
 * Picks a hostile territory and then one connected to it, and plans the order that moves troops
 * between them.
 */
namespace EmberAndOath.Client;

/// <summary>Orders hostile troops into a neighbouring territory.</summary>
public sealed class CommsHackTool : RouteCardTool
{
    protected override LocKey DestinationInstruction => LocKey.SELECT_COMMS_HACK_TO;

    protected override ToolSelectionError? CheckSource(Nation nation) => NeedHostile(nation);

    protected override ToolSelectionError? CheckDestination(Nation from, Nation to) => Need(from.IsConnectedTo(to), ToolSelectionError.OUT_OF_REACH);

    /// <summary>
    /// Without a source the call yields null and the owner decides; with one, false is kept and the
    /// territory stays dark.
    /// </summary>
    protected override bool IsLit(Nation nation) => SelectedNation?.IsConnectedTo(nation) ?? nation.Owner != LocalPlayer;

    protected override void ShowDestinations(Nation from)
    {
        // Offensive is judged from the side of the troops' owner, not the local player's.
        foreach (Nation to in from.ConnectingNations)
            Offer(from, to, offensive: !Player.SameTeam(from.Owner, to.Owner));
    }

    protected override void PickDestination(Nation from, Nation to)
    {
        WarnOfAlliance(to);
        Plan(() => new CommsHackAction(UserId, from.NationId, to.NationId, CardId), action => Reroute(action, from, to));
    }
}
