namespace EmberAndOath.Client;

/// <param name="slotIndex">The index of the seat in the settings of the match. On the screen, the seats are sorted by team.</param>
public sealed record OfflineMatchSlotItemData(int slotIndex, SlotInfo slotInfo);
