/*
 * Pairs a bought product with its date, both required on creation.
 */
namespace EmberAndOath.Client;

public sealed class VirtualCurrencyPurchaseInfo(VirtualCurrencyProductType virtualCurrencyProductType, long purchaseDate)
{
    public VirtualCurrencyProductType virtualCurrencyProductType = virtualCurrencyProductType;
    public long purchaseDate = purchaseDate;
}
