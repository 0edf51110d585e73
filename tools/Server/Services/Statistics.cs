namespace EmberAndOath.Server;

/// <summary>Receives the game's analytics events, and keeps the latest for tests to read. They aren't saved.</summary>
public sealed class Statistics : Area
{
    private const int MOST_KEPT = 10_000;

    private readonly List<JObject> events = [];

    /// <summary>Events are logged before anybody has signed in, so there is no caller.</summary>
    [Handles("/api/events/logClientEvents")]
    private void Collect(string payload)
    {
        List<JObject?> lines = [.. payload.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(Json.ReadObject)];
        Require(lines.TrueForAll(line => line?["event_type"] != null && line["event_properties"] is JObject && line["event_time"] != null));
        events.AddRange(lines!);
        events.RemoveRange(0, Math.Max(0, events.Count - MOST_KEPT));
    }

    [Handles("/control/events")]
    private Reply Tell() => Reply.Body(new { events });
}
