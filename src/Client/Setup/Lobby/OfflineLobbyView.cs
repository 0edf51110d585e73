/*
 * Shows the seats of a practice match and passes clicks to the bound controller. Call Show before
 * UpdateItem, as the start button is judged by the settings kept there.
 */
namespace EmberAndOath.Client;

public sealed class OfflineLobbyView : LobbyView
{
    public SeatRow<OfflineMatchSlotItem, OfflineMatchSlotItemData> seats = null!;

    private GameSettings settings = null!;

    public ObjectPool<OfflineMatchSlotItem, OfflineMatchSlotItemData> seatPool => seats.seatPool;

    public void Show(GameSettings settings)
    {
        this.settings = settings;
        info.Initialize(settings, isOnline: false);
        seats.Show(settings, index => new OfflineMatchSlotItemData(index, settings.slotInfos[index]));
        UpdateStartButton();
    }

    public void UpdateItem(int slotIndex, SlotInfo slot)
    {
        // Seats are sorted by team on the screen, so the item is found by its slot index, not by
        // its position. If none has it, only the start button is updated.
        seatPool.GetActiveItems().Find(item => item.SlotData.slotIndex == slotIndex)?.Initialize(new OfflineMatchSlotItemData(slotIndex, slot));
        UpdateStartButton();
    }

    public void BindController(Action startMatch, Action<int> setOpen, Action<int> setCpu)
    {
        OnStartMatch.SetListener(startMatch);
        OnSetOpen.SetListener(setOpen);
        OnSetCpu.SetListener(setCpu);
    }

    private void UpdateStartButton() => startButton.Active = settings.HasOpponents();
}
