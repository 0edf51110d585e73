namespace EmberAndOath.Client;

/// <summary>Finds out which advertisement led to the installation, and gets the player's later events and purchases.</summary>
public interface IAttributionService
{
    /// <summary>Null until the service knows it.</summary>
    Attribution? Attribution { get; }

    /// <summary>Starts the service in its production environment, where it only logs errors.</summary>
    void Start(string appToken);

    void SetPaused(bool isPaused);

    void Track(AttributionReport report);
}

public sealed record Attribution(string? Network, string? CostType, string? Creative, string? Campaign, string? AdGroup);

public abstract record AttributionReport
{
    public sealed record Event(string Token, double? Revenue = null, string? Currency = null) : AttributionReport;

    public sealed record AdRevenue(string Source, double Revenue, string Currency, string Network, string Placement) : AttributionReport;

    /// <param name="Price">In millionths of the currency's unit.</param>
    /// <param name="PurchaseTime">Milliseconds since 1970.</param>
    public sealed record Subscription(
        string Price, string Currency, string ProductId, string? OrderId, string? Signature, string? PurchaseToken, string PurchaseTime)
        : AttributionReport;
}

/// <summary>Finds nothing out, and sends nothing.</summary>
public sealed class NoAttribution : IAttributionService
{
    public Attribution? Attribution => null;

    public void Start(string appToken) { }

    public void SetPaused(bool isPaused) { }

    public void Track(AttributionReport report) { }
}
