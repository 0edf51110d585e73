/*
 * Takes the place of both the analytics and the crash reports and keeps what they are given in
 * memory. Events pile up in the order of their calls, while user properties and crash keys hold
 * just the latest value for each name.
 */
namespace EmberAndOath.Local;

/// <summary>Records what the game sends to the outside statistics and the crash reports.</summary>
public sealed class RecordedStatistics : IPretendService, IAnalyticsService, ICrashReports
{
    public List<(string Name, IReadOnlyDictionary<string, object>? Parameters)> Events { get; } = [];

    public Dictionary<string, object> UserProperties { get; } = [];

    public Dictionary<string, string> CrashKeys { get; } = [];

    public string? UserId { get; private set; }

    public void Install()
    {
        PlatformServices.Analytics = this;
        PlatformServices.CrashReports = this;
    }

    /// <summary>The parameters of each event of that name, oldest first.</summary>
    public List<IReadOnlyDictionary<string, object>> Named(string name) =>
        [.. Events.Where(logged => logged.Name == name).Select(logged => logged.Parameters ?? new Dictionary<string, object>())];

    void IAnalyticsService.StartCollecting() { }

    void IAnalyticsService.SetUserId(string? userId) => UserId = userId;

    void IAnalyticsService.SetUserProperty(string name, object value) => UserProperties[name] = value;

    /// <summary>
    /// Events without parameters are kept with null here; Named turns that into an empty
    /// dictionary.
    /// </summary>
    void IAnalyticsService.LogEvent(string name, IReadOnlyDictionary<string, object>? parameters) => Events.Add((name, parameters));

    /// <summary>
    /// The id for crash reports goes among the crash keys as "id" and leaves UserId alone, which
    /// belongs to the analytics.
    /// </summary>
    void ICrashReports.SetUserId(string userId) => CrashKeys["id"] = userId;

    void ICrashReports.SetCustomKey(string key, string value) => CrashKeys[key] = value;
}
