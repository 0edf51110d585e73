namespace EmberAndOath.Client;

/// <param name="slotIndex">The index of the seat in the settings of the match. On the screen, the seats are sorted by team.</param>
/// <param name="viewerId">The player on this device. Only the administrator of the match sees buttons.</param>
public sealed record OnlineMatchSlotItemData(long adminId, int slotIndex, SlotInfo slotInfo, long viewerId);
