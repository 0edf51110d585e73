/*
 * Plans a flight in three steps: source, destination, then the number of troops. Picking the
 * destination opens the wheel, whose confirmation plans the action and whose cancellation cancels
 * the card.
 */
namespace EmberAndOath.Client;

/// <summary>Flies troops from a territory of the player to any of the team's. Their number is chosen with the wheel.</summary>
public sealed class AirTransportTool : RouteCardTool
{
    public required TroopAmountSelectorController wheel;

    /// <summary>
    /// Null until the destination is picked; the instruction, the lit territories and the handling
    /// of taps depend on it.
    /// </summary>
    private Nation? nationToTransportTo;

    public Nation? NationToTransportTo => nationToTransportTo;

    protected override LocKey DestinationInstruction =>
        nationToTransportTo is null ? CardType.AIR_TRANSPORT.GetNextPhaseInstruction() : LocKey.SELECT_AIR_TRANSFER_TROOP_AMOUNT;

    public override void OnTap(Nation? nation)
    {
        // Once the destination is set, taps are ignored, so the route can't change under the open
        // wheel.
        if (nationToTransportTo is null)
            base.OnTap(nation);
    }

    public void OnConfirm(int value)
    {
        if (!enabled || SelectedNation is not { } from || nationToTransportTo is not { } to)
            return;

        Plan(() => new AirTransportAction(UserId, from.NationId, to.NationId, value, CardId), action =>
        {
            Reroute(action, from, to);
            action.troops = value;
        });
    }

    public void OnCancel() => gameViewController.CardDeckView.CancelCardUsage(card!);

    protected override ToolSelectionError? CheckSource(Nation nation) =>
        Need(IsOwn(nation) && LocalPlayer.CanUseNationToTransfer(nation) && GetSpareTroops(nation) > 0, ToolSelectionError.INVALID);

    protected override ToolSelectionError? CheckDestination(Nation from, Nation to) => Need(IsOfTeam(to), ToolSelectionError.INVALID);

    protected override bool IsLit(Nation nation) =>
        SelectedNation is null ? IsOwn(nation)
        : nationToTransportTo is null ? IsOfTeam(nation)
        : nation == SelectedNation || nation == nationToTransportTo;

    protected override void PickDestination(Nation from, Nation to)
    {
        // Must come before ShowStep, which reads the destination for its text and lights.
        Choose(ref nationToTransportTo, to);
        Arrows.Draw(from, to, offensive: false);
        ShowStep();
        // With 8 troops left after the other orders, 7 can leave; if the card allows 5, the wheel
        // ends at 5.
        int most = Math.Min(GetSpareTroops(from), card!.Read(Card.AIR_TRANSPORT_MAX_TROOPS));
        wheel.Open(1, most, -1, static _ => { }, OnConfirm, OnCancel, OnRemove: OnCancel);
        KeepInSight(from, to);
    }

    protected override void PutAway()
    {
        // Clears the destination too, or the next use would ignore taps.
        Choose(ref nationToTransportTo, null);
        wheel.Close();
        base.PutAway();
    }
}
