/*
 * Holds one slot's card type, its amount and whether it was claimed.
 */
namespace EmberAndOath.Client;

public sealed class FreeCardSlotInfo
{
    public CardType type;
    public int amount;
    public bool claimed;
}
