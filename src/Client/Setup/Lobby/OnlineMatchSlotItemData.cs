namespace EmberAndOath.Client;

/// <param name="slotIndex">The seat's place in the match's settings; seats on the screen are sorted by team.</param>
/// <param name="viewerId">Who looks at it: only the match's administrator gets buttons.</param>
public sealed record OnlineMatchSlotItemData(long adminId, int slotIndex, SlotInfo slotInfo, long viewerId);
