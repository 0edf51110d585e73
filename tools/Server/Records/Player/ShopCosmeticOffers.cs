/*
 * Holds a player's cosmetic offers in four lists, one for each kind, each with its own sequence
 * index, and one refresh date for all.
 */
namespace EmberAndOath.Server;

public sealed class ShopCosmeticOffers
{
    public long id;
    public List<ShopCosmeticOffer> skinOffers = [], colorOffers = [], avatarOffers = [], frameOffers = [];
    public int skinSequenceIndex, colorSequenceIndex, avatarSequenceIndex, frameSequenceIndex;
    public long nextRefreshDate;
}

public sealed class ShopCosmeticOffer
{
    public VirtualCurrencyProductType virtualCurrencyProductType;
    public int price;
    public bool claimed;
}
