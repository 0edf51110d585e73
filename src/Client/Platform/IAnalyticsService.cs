namespace EmberAndOath.Client;

/// <summary>Another company's analytics. Values are texts, numbers and booleans.</summary>
public interface IAnalyticsService
{
    void StartCollecting();

    void SetUserId(string? userId);

    void SetUserProperty(string name, object value);

    /// <param name="parameters">Null when there are none.</param>
    void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters);
}

/// <summary>Sends nothing.</summary>
public sealed class NoAnalytics : IAnalyticsService
{
    public void StartCollecting() { }

    public void SetUserId(string? userId) { }

    public void SetUserProperty(string name, object value) { }

    public void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters) { }
}
