namespace EmberAndOath.Client;

/// <summary>The tiles of a pop-up that sells something.</summary>
public sealed class PurchaseView : View
{
    public ShopTile[] tiles = null!;
}
