namespace EmberAndOath.Engine;

/// <summary>What a routine can wait for: yield one, and the routine goes on once it is done.</summary>
public interface IWait
{
    bool IsDone { get; }

    /// <summary>Whether the routine rests until a later frame even if this is done at once.</summary>
    bool TakesAFrame => false;
}

/// <summary>Waits for a routine's <c>yield return</c>. Yielding null waits for the next frame.</summary>
public static class Wait
{
    public static IWait Seconds(float seconds) => new TimeWait(GameTime.ExactNow + seconds, isReal: false);

    public static IWait RealSeconds(float seconds) => new TimeWait(GameTime.ExactRealNow + seconds, isReal: true);

    public static IWait Until(Func<bool> condition) => new ConditionWait(condition);

    public static IWait While(Func<bool> condition) => new ConditionWait(() => !condition());

    /// <summary>For work on another thread. A failed task counts as done; look at it afterwards.</summary>
    public static IWait For(Task task) => new ConditionWait(() => task.IsCompleted);

    private sealed class TimeWait(double until, bool isReal) : IWait
    {
        public bool IsDone => (isReal ? GameTime.ExactRealNow : GameTime.ExactNow) >= until;

        public bool TakesAFrame => true;
    }

    private sealed class ConditionWait(Func<bool> condition) : IWait
    {
        public bool IsDone => condition();
    }
}
