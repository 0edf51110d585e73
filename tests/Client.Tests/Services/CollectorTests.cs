/*
 * Checks that QuillonAnalyticsProvider brings logged events to the server once and in order,
 * despite lost uploads, a refusing disk and restarts. LogEvents numbers the events and Received
 * reads those numbers back from the server, so a loss, a repetition or a swap shows up in the
 * sequence. Setting sendToServer to false stops the collector from uploading by itself, while a
 * pause still makes it upload. IsAtRest tells when its work is done, and tests wait for it before
 * they look at the file or the server.
 */
using Newtonsoft.Json.Linq;

namespace EmberAndOath.Client.Tests;

public sealed class CollectorTests : ServiceTest
{
    private const string ROUTE = QuillonAnalyticsProvider.LOG_CLIENT_EVENTS_URL;

    private QuillonAnalyticsProvider collector;
    /// <summary>
    /// Number of the last event. It goes on counting after StartAnew, so events of successive
    /// collectors form one sequence.
    /// </summary>
    private int logged;

    public CollectorTests() => collector = Scenes.FindFirst<QuillonAnalyticsProvider>()!;

    private static string CachePath => Path.Combine(Folders.Cache, QuillonAnalyticsProvider.CACHE);

    private List<int> Received => [.. Server.Ask("events")["events"]!.Select(line => (int)line["event_properties"]!["test_param"]!)];

    [Fact]
    public void A_flood_arrives_whole_and_in_order_though_uploads_fail_and_saves_overtake_them()
    {
        collector.Initialize();
        Server.Lose(ROUTE);
        for (int frame = 0; frame < 300; frame++)
        {
            LogEvents(2);
            Stage.Step(1, 0.5);
            // Each frame is half a second of game time but needs hardly any real time. The sleep
            // lets saves and uploads overlap with the logging.
            Thread.Sleep(1);
        }
        UploadAll();
        Assert.Equal(Enumerable.Range(1, 600), Received);
        Assert.Equal("", File.ReadAllText(CachePath));
    }

    [Fact]
    public void A_server_that_refuses_is_asked_less_and_less()
    {
        collector.Initialize();
        LogEvents(1);
        // The uploads are due after waits of 0, 30, 60, 120 and 240 seconds.
        for (int upload = 1, seconds = 0; upload <= 5; upload++, seconds = Math.Max(30, seconds * 2))
        {
            Server.Lose(ROUTE);
            // Two seconds before the next upload is due, the count must not have moved.
            Stage.StepSeconds(Math.Max(0, seconds - 2));
            Assert.Equal(upload - 1, Server.CountOf(ROUTE));
            WaitUntil(() => Server.CountOf(ROUTE) == upload && collector.IsAtRest);
        }
    }

    [Fact]
    public void Killed_at_rest_it_loses_nothing_and_sends_nothing_twice()
    {
        collector.Initialize();
        collector.sendToServer = false;
        LogEvents(2);
        Pause();   // saves before it uploads
        LogEvents(3);
        WaitUntil(() => collector.IsAtRest);
        Assert.Equal([1, 2], Received);

        // Events 3 to 5 were never uploaded, so the next collector can only get them from the
        // file.
        StartAnew();
        LogEvents(1);
        // Nothing waits between this and the destruction of the collector, so event 6 must be
        // written during the call.
        GameLoop.Quitting.Invoke();
        StartAnew();
        Pause();
        Assert.Equal([1, 2, 3, 4, 5, 6], Received);
    }

    [Fact]
    public void Lines_that_the_disk_refused_keep_their_order_and_the_player_is_told_after_a_minute()
    {
        collector.Initialize();
        collector.sendToServer = false;
        // A folder in the place of the file makes writing fail until it is deleted below.
        Directory.CreateDirectory(CachePath);
        LogEvents(2);
        WaitUntil(() => Stage.Errors.Count > 0);
        Assert.Null(AlertText);
        // Event 3 arrives while 1 and 2 are still unsaved and must line up behind them.
        LogEvents(1);
        Stage.StepSeconds(60);
        WaitUntil(() => AlertText == Localization.Say(LocKey.ERROR_STORAGE_UNAVAILABLE));

        Directory.Delete(CachePath);
        UploadAll();
        Assert.Equal([1, 2, 3], Received);
    }

    [Fact]
    public void The_file_stops_growing_and_holds_only_whole_lines()
    {
        collector.Initialize();
        collector.sendToServer = false;
        for (int i = 0; i < 100; i++)
            collector.LogEvent("large", new Dictionary<string, object?> { ["text"] = new string('x', 10_000) });
        WaitUntil(() => collector.IsAtRest);
        // A line takes less than 11,000 bytes, so a file that is full lacks at most that much.
        Assert.InRange(new FileInfo(CachePath).Length, EventQueueFile.LARGEST - 11_000, EventQueueFile.LARGEST);
        Assert.All(File.ReadLines(CachePath), line => Assert.Equal("large", (string?)JObject.Parse(line)["event_type"]));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Nothing_is_collected_without_an_address_or_after_signing_out(bool hasAddress)
    {
        if (!hasAddress)
            ServiceSettings.Current = new ServiceSettings();
        collector.Initialize();
        if (hasAddress)
            collector.SetUserId(null);
        LogEvents(1);
        // Quitting would save whatever had been collected, so a missing file means there was
        // nothing.
        GameLoop.Quitting.Invoke();
        Assert.False(File.Exists(CachePath));
    }

    private void LogEvents(int count)
    {
        for (int i = 0; i < count; i++)
            collector.LogEvent("test_event", new Dictionary<string, object?> { ["test_param"] = (float)++logged });
    }

    private void Pause()
    {
        GameLoop.Paused.Invoke(true);
        WaitUntil(() => collector.IsAtRest);
    }

    private void UploadAll()
    {
        // Uploads by the collector itself are turned off first. Once it is at rest, the pause
        // sends all that is left.
        collector.sendToServer = false;
        WaitUntil(() => collector.IsAtRest);
        Pause();
    }

    private void StartAnew()
    {
        collector.SceneObject.Destroy();
        Stage.Step();
        Stage.Root.AddChild(new SceneObject("Next run", collector = new QuillonAnalyticsProvider()));
        collector.Initialize();
    }
}
