using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Writes the time that is left, once a second while its object is shown. It follows the clock, so it is right again after
/// any pause.
/// </summary>
public sealed class Countdown(Action<string> show) : Component
{
    /// <summary>Raised once when the time is up, or when it is next shown after that.</summary>
    public Signal OnFinished = new();

    private long? end;

    /// <summary>"2 d 4 h", unless a screen has a sentence for it. Not yet prepared.</summary>
    public Func<TimeSpan, string> Wording { get; set; } = Plain;

    private static long Now => ServerClock.Now;

    public static string Plain(TimeSpan left) => StringUtils.GetTimeString(left, showZeros: true, spaces: Localization.SelectedLanguageCursive);

    public static string Plain(int seconds) => Plain(TimeSpan.FromSeconds(seconds));

    /// <summary>A wording whose sentence has the time for its one value.</summary>
    public static Func<TimeSpan, string> In(LocKey sentence) => left => Localization.Fill(sentence, Plain(left));

    /// <summary>Counts down to a time stamp of the server.</summary>
    public void RunUntil(long timestamp)
    {
        Stop();
        end = timestamp;
        Write(timestamp);
        if (IsActiveAndEnabled)
            StartRoutine(Count());
    }

    public void Run(TimeSpan left) => RunUntil(Now + (long)left.TotalMilliseconds);

    public void Stop()
    {
        end = null;
        StopAllRoutines();
    }

    protected override void OnEnable()
    {
        if (end is { } timestamp)
            RunUntil(timestamp);
    }

    // It waits before it finishes: whoever starts it anew on hearing that must not end up calling itself.
    private IEnumerator Count()
    {
        do
        {
            yield return Wait.RealSeconds(Math.Max(0, end!.Value - Now) % 1000 / 1000f);
            Write(end.Value);
        }
        while (end > Now);

        end = null;
        OnFinished.Invoke();
    }

    private void Write(long timestamp) =>
        show(Localization.Prepare(Wording(TimeSpan.FromSeconds(Math.Ceiling(Math.Max(0, timestamp - Now) / 1000.0)))));
}
