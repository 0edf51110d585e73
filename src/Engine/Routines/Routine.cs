using System.Collections;

namespace EmberAndOath.Engine;

/// <summary>
/// Steps that are spread over frames. A routine ends with the component that started it, or when its object is switched off.
/// What it yields may be null (the next frame), an <see cref="IWait"/>, another routine, or further steps to run in between.
/// </summary>
public sealed class Routine : IWait
{
    private readonly Component owner;
    private readonly Stack<IEnumerator> steps = [];
    private IWait? waitingFor;
    private bool isRunning;
    private long lastFrame;

    internal Routine(Component owner, IEnumerator steps)
    {
        this.owner = owner;
        this.steps.Push(steps);
    }

    /// <summary>True once it ran to its end, was stopped or failed.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>It ended with an error, which is in the log.</summary>
    public bool HasFailed { get; private set; }

    bool IWait.IsDone => IsFinished;

    /// <summary>Ends it. A routine that stops itself still finishes its present step.</summary>
    public void Stop()
    {
        if (IsFinished)
            return;

        IsFinished = true;
        owner.Forget(this);
        if (!isRunning)
            DisposeSteps();
    }

    internal void Advance()
    {
        if (IsFinished || isRunning || lastFrame == GameTime.Frame)
            return;

        isRunning = true;
        try
        {
            if (waitingFor is null || waitingFor.IsDone)
                RunStep();
        }
        catch (Exception error)
        {
            Log.Error($"{owner}: routine", error);
            HasFailed = true;
            Stop();
        }

        isRunning = false;
        if (IsFinished)
            DisposeSteps();
    }

    internal void RunFirstStep()
    {
        lastFrame = -1;
        Advance();
    }

    private void RunStep()
    {
        lastFrame = GameTime.Frame;
        waitingFor = null;
        while (!IsFinished)
        {
            if (!steps.Peek().MoveNext())
            {
                (steps.Pop() as IDisposable)?.Dispose();
                if (steps.Count == 0)
                {
                    Stop();
                    return;
                }
            }
            else if (steps.Peek().Current is IEnumerator inner)
            {
                steps.Push(inner);
            }
            else if (steps.Peek().Current is not IWait wait)
            {
                return;
            }
            else if (wait.TakesAFrame || !wait.IsDone)
            {
                waitingFor = wait;
                return;
            }
        }
    }

    private void DisposeSteps()
    {
        while (steps.TryPop(out IEnumerator? rest))
        {
            try
            {
                (rest as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                Log.Error($"{owner}: end of a routine", error);
            }
        }
    }
}

/// <summary>Moves all routines on, once a frame, in the order in which they were started.</summary>
internal static class RoutineRunner
{
    private static readonly List<Routine> ROUTINES = [];

    public static int Count => ROUTINES.Count;

    public static void Start(Routine routine)
    {
        ROUTINES.Add(routine);
        routine.RunFirstStep();
    }

    public static void Run()
    {
        int count = ROUTINES.Count;
        for (int i = 0; i < count; i++)
            ROUTINES[i].Advance();
        ROUTINES.RemoveAll(static routine => routine.IsFinished);
    }

    public static void Reset() => ROUTINES.Clear();
}
