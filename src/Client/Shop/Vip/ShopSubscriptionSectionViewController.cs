namespace EmberAndOath.Client;

/// <summary>The tab that sells VIP subscriptions. Its tiles update themselves when the player's record changes.</summary>
public sealed class ShopSubscriptionSectionViewController()
    : ShopSectionViewController<ShopSubscriptionSectionView>(ShopSubscriptionSectionView.Build);
