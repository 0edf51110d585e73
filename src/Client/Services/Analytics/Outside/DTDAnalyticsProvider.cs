/*
 * Initialize starts the service, and until that has succeeded the Service property is null, so
 * that the other methods do nothing through their null-conditional calls. User data and event
 * parameters are first filtered by Typed.
 */
namespace EmberAndOath.Client;

/// <summary>Passes calls on to <see cref="PlatformServices.SecondAnalytics"/>, if it is set.</summary>
public sealed class DTDAnalyticsProvider : AnalyticsProvider
{
    private bool available;

    private IAnalyticsService? Service => available ? PlatformServices.SecondAnalytics : null;

    public override void Initialize()
    {
        // The flag takes the result of the attempt, so after a failed start the next Initialize
        // tries again.
        if (!available && PlatformServices.SecondAnalytics is { } service)
            available = ServiceCall.Try(service.StartCollecting);
    }

    public override void SetUserId(string? userId) => Service?.SetUserId(userId);

    public override void SetUserData(IReadOnlyDictionary<string, object?> data)
    {
        // Each property is set in its own ServiceCall.Try, so that one failure doesn't lose the
        // rest.
        foreach ((string key, object value) in Typed(data))
            ServiceCall.Try(() => Service?.SetUserProperty(key, value));
    }

    /// <summary>
    /// A later value replaces the earlier one, as this sets an ordinary property.
    /// </summary>
    public override void SetUserDataOnce(string key, object? value) => SetUserData(new Dictionary<string, object?> { [key] = value });

    public override void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters) =>
        Service?.LogEvent(eventName, parameters is { Count: > 0 } ? Typed(parameters) : null);

    /// <summary>Leaves out the values whose type the service doesn't accept.</summary>
    private static Dictionary<string, object> Typed(IReadOnlyDictionary<string, object?> values) => values
        .Where(pair => pair.Value is null or long or bool or string or int or float or double)
        .ToDictionary(pair => pair.Key, pair => pair.Value ?? "null");
}
