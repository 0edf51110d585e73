namespace EmberAndOath.Client;

/// <param name="slotIndex">The seat's place in the match's settings; seats on the screen are sorted by team.</param>
public sealed record OfflineMatchSlotItemData(int slotIndex, SlotInfo slotInfo);
