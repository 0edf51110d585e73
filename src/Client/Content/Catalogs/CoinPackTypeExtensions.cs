/*
 * Finds a coin pack's icon and its purchasable product by the constant's name.
 */
namespace EmberAndOath.Client;

public static class CoinPackTypeExtensions
{
    extension(CoinPackType type)
    {
        public Sprite? GetIcon() => Artwork.Picture(type.ToString());

        public VirtualCurrencyProductType GetVirtualProductType() => VirtualCurrencyTypeExtensions.Find(type.ToString());
    }
}
