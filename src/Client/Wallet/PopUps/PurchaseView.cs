namespace EmberAndOath.Client;

/// <summary>A few tiles in a pop-up.</summary>
public sealed class PurchaseView : View
{
    public ShopTile[] tiles = null!;
}
