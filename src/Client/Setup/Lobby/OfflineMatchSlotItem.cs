namespace EmberAndOath.Client;

/// <summary>A seat of a practice match: taken by the player or a computer player, or open for a computer player.</summary>
public sealed class OfflineMatchSlotItem : MatchSlotItem, IPoolObject<OfflineMatchSlotItemData>
{
    private readonly SeatCloth openSeat;

    public OfflineMatchSlotItem()
    {
        EmberButton cpuButton = Offer(LocKey.CPU, 904);
        openSeat = AddCloth(new SeatCloth { Children = [Sign("Computer"), Title(LocKey.GAME_ONLINE_LOBBY_WAITING_FOR_PLAYER), cpuButton] });
        cpuButton.onClick += ButtonClick_SetCpu;
    }

    public OfflineMatchSlotItemData SlotData { get; private set; } = null!;

    protected override int SlotIndex => SlotData.slotIndex;

    public void Initialize(OfflineMatchSlotItemData content)
    {
        SlotData = content;
        SlotInfo slot = content.slotInfo;
        if (slot.slotState is SlotState.HUMAN or SlotState.CPU)
            ShowOccupant(slot, isOwn: slot.slotState == SlotState.HUMAN, canBeKicked: SlotIndex != 0);
        else
            ShowCloth(openSeat);
    }
}
