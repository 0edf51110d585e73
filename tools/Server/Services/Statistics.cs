namespace EmberAndOath.Server;

/// <summary>Takes the events that the game collects. The latest are kept while the server runs, for tests to read.</summary>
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
