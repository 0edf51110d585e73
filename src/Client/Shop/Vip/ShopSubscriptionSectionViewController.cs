namespace EmberAndOath.Client;

/// <summary>The VIP subscriptions. Their tiles follow the player's record by themselves.</summary>
public sealed class ShopSubscriptionSectionViewController()
    : ShopSectionViewController<ShopSubscriptionSectionView>(ShopSubscriptionSectionView.Build);
