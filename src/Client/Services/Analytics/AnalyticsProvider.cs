namespace EmberAndOath.Client;

/// <summary>
/// Passes the calls of the <see cref="AnalyticsController"/> on to one service. It overrides only what that service needs.
/// </summary>
public abstract class AnalyticsProvider : Component
{
    public virtual void Initialize() { }

    /// <param name="userId">Null when the player has signed out.</param>
    public virtual void SetUserId(string? userId) { }

    public virtual void SetUserData(IReadOnlyDictionary<string, object?> data) { }

    public virtual void SetUserDataOnce(string key, object? value) { }

    public virtual void SetInstallData(IReadOnlyDictionary<string, object?> data) { }

    public virtual void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters) { }

    public virtual void LogRevenue(string transactionId, StoreProduct product, float revenue, string currency, string? receipt,
        IReadOnlyDictionary<string, object?>? parameters) { }

    /// <param name="revenue">US dollars.</param>
    public virtual void LogAdRevenue(double revenue, string network, string placementType) { }

    public virtual void LogSubscription(PurchaseEvent purchaseEvent) { }
}
