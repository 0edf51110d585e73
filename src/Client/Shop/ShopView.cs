namespace EmberAndOath.Client;

public sealed class ShopView : View
{
    /// <summary>In the order of <see cref="ShopTab"/>.</summary>
    public SideTabs tabs = null!;
    public Widget room = null!;
    public EmberButton restoreButton = null!;
}
