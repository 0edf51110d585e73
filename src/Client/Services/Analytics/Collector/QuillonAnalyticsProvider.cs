using System.Collections;

namespace EmberAndOath.Client;

public enum QuillonAnalyticsErrorType { SAVE_TO_DISK = 0 }

/// <summary>
/// Sends events to the game's own analytics server. They wait in memory, then in a file, from which they are removed once the server has
/// accepted them. Without an address of the server nothing is collected.
/// </summary>
public sealed class QuillonAnalyticsProvider : AnalyticsProvider
{
    public const string CACHE = "analyticsCache.data";
    public const string LOG_CLIENT_EVENTS_URL = "/api/events/logClientEvents";
    public const string SET_USER_ID_EVENT = "Quillon_Set_User_Id_Event", USER_ID = "Quillon_User_Id";
    public const string SET_USER_DATA_EVENT = "Quillon_Set_User_Data_Event";
    public const string SET_USER_DATA_ONCE_EVENT = "Quillon_Set_User_Data_Once_Event";
    public const string SET_INSTALL_DATA_EVENT = "Quillon_Set_User_Install_Event";
    public const float MAX_TIME_TO_TRIGGER_SAVE = 5, MAX_TIME_TO_TRIGGER_SEND = 15;

    private const float UPLOAD_TIMEOUT = 30, RETRY_SECONDS = 1;

    /// <summary>Seconds. The time between uploads grows up to this while the server refuses them.</summary>
    private const float LONGEST_TIME_TO_TRIGGER_SEND = 600;

    /// <summary>Further events are dropped. That only happens while they can't be saved to disk.</summary>
    private const int MOST_UNSAVED = 5000;

    public Signal<QuillonAnalyticsErrorType> onErrorEvent = new();

    /// <summary>Whether to upload regularly. When the game is paused, events are uploaded in any case.</summary>
    public bool sendToServer;

    private readonly EventQueueFile file = new(Path.Combine(Folders.Cache, CACHE));
    private readonly List<string> events = [];
    private Task<bool>? saveEventsTask;
    private bool savingToDisk, sendingToServer;
    private float timeToTriggerSave, timeToTriggerSend, timeBetweenUploads = MAX_TIME_TO_TRIGGER_SEND;

    public bool Enabled { get; set; }

    public string? UserId { get; private set; }

    /// <summary>True when no event waits in memory, and nothing is being saved or uploaded.</summary>
    public bool IsAtRest => events.Count == 0 && !savingToDisk && !sendingToServer;

    public override void Initialize() => Enabled = ServiceSettings.Current.ANALYTICS_URL.Length > 0;

    public override void SetUserId(string? userId)
    {
        if (!Enabled)
            return;
        UserId = userId;
        if (userId is null)
            Enabled = false;
        else
            LogEvent(SET_USER_ID_EVENT, new Dictionary<string, object?> { [USER_ID] = userId });
    }

    public override void SetUserData(IReadOnlyDictionary<string, object?> data) => LogEvent(SET_USER_DATA_EVENT, data);

    public override void SetUserDataOnce(string key, object? value) =>
        LogEvent(SET_USER_DATA_ONCE_EVENT, new Dictionary<string, object?> { [key] = value });

    public override void SetInstallData(IReadOnlyDictionary<string, object?> data)
    {
        if (data.ContainsKey(AnalyticsController.ATTRIBUTION_DATE))
            LogEvent(SET_INSTALL_DATA_EVENT, data);
    }

    public override void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (!Enabled || events.Count >= MOST_UNSAVED)
            return;
        var entry = new Event(eventName, parameters ?? new Dictionary<string, object?>(), TimeUtils.GetTimestamp(withOffset: true));
        events.Add(SharedJson.Write(entry));
        Log.Info($"QuillonAnalyticsProvider added event:::: {eventName}");
    }

    protected override void OnEnable()
    {
        WhileEnabled.Listen(GameLoop.Paused, OnPaused);
        WhileEnabled.Listen(GameLoop.Quitting, SaveAtOnce);
    }

    protected override void Update()
    {
        if (!Enabled)
            return;
        if (!savingToDisk && events.Count > 0 && IsDue(ref timeToTriggerSave, MAX_TIME_TO_TRIGGER_SAVE))
            StartRoutine(Save());
        if (sendToServer && !sendingToServer && IsDue(ref timeToTriggerSend, timeBetweenUploads))
            StartRoutine(Upload());
    }

    protected override void OnDestroy() => onErrorEvent.Clear();

    private static bool IsDue(ref float countdown, float period)
    {
        countdown -= GameTime.Delta;
        if (countdown > 0)
            return false;
        countdown = period;
        return true;
    }

    private void OnPaused(bool isPaused)
    {
        if (isPaused && Enabled && !sendingToServer)
            StartRoutine(Upload());
    }

    // Saves without a task, because the game quits and no later frame could wait for it.
    private void SaveAtOnce()
    {
        saveEventsTask?.Wait();
        if (events.Count > 0 && file.TryAppend(events))
            events.Clear();
    }

    private IEnumerator Save()
    {
        savingToDisk = true;
        string[] lines = [.. events];
        events.Clear();
        saveEventsTask = Task.Run(() => file.TryAppend(lines));
        yield return Wait.For(saveEventsTask);
        if (!saveEventsTask.Result)
        {
            events.InsertRange(0, lines);
            onErrorEvent.Invoke(QuillonAnalyticsErrorType.SAVE_TO_DISK);
        }
        savingToDisk = false;
    }

    private IEnumerator Upload()
    {
        sendingToServer = true;
        yield return Wait.While(() => savingToDisk);
        if (events.Count > 0)
            yield return Save();

        Task<string[]> reading = Task.Run(file.Read);
        yield return Wait.For(reading);
        if (!reading.IsCompletedSuccessfully)
            Log.Info($"QuillonAnalyticsProvider readEvents finished with status: {reading.Status}");
        else if (reading.Result.Length > 0)
            yield return Send(reading.Result);
        sendingToServer = false;
    }

    private IEnumerator Send(string[] lines)
    {
        RequestResponse? response = null;
        var request = WebRequest.PostForm(RequestManager.AnalyticsUrlFor(LOG_CLIENT_EVENTS_URL), [new("payload", EventQueueFile.Join(lines))]);
        RequestManager.Instance.Send(request, answer => response = answer, cancelWithObject: null, UPLOAD_TIMEOUT);
        yield return Wait.Until(() => response is not null);

        // Refused lines are sent again together with newer ones, so uploads grow. Each refusal therefore doubles the time to the next.
        timeBetweenUploads = response!.statusCode == 200
            ? MAX_TIME_TO_TRIGGER_SEND
            : MathF.Min(timeBetweenUploads * 2, LONGEST_TIME_TO_TRIGGER_SEND);
        timeToTriggerSend = timeBetweenUploads;

        // No other upload may start before these lines are removed, or the server would get them twice.
        while (response.statusCode == 200)
        {
            Task<bool> removing = Task.Run(() => file.TryRemoveFirst(lines.Length));
            yield return Wait.For(removing);
            if (removing.Result)
                break;
            yield return Wait.Seconds(RETRY_SECONDS);
        }
    }

    private sealed record Event(string event_type, IReadOnlyDictionary<string, object?> event_properties, long event_time);
}
