namespace EmberAndOath.Client;

/// <summary>The tiles of a <see cref="PurchasePopUp"/>.</summary>
public sealed class PurchaseView : View
{
    public ShopTile[] tiles = null!;
}
