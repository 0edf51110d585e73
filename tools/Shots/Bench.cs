using System.Diagnostics;
using EmberAndOath.Client;
using EmberAndOath.Engine;

namespace EmberAndOath.Shots;

/// <summary>Measures how long a sample's frames take, drawn as the game draws them in its window.</summary>
internal static class Bench
{
    private const int WIDTH = 1920, HEIGHT = 1080, WARM_UP = 120;

    /// <summary>Prints medians in one line; the first frame counts from the start of the process.</summary>
    public static void Run(Sample sample, string title, int frames)
    {
        using Window window = Window.Open(new WindowSettings { Width = WIDTH, Height = HEIGHT, Offscreen = true, Vsync = false });
        bool isDrawnByProcessor = Screen.IsDrawnByProcessor;
        using var stage = new TestStage(WIDTH, HEIGHT);
        Screen.IsDrawnByProcessor = isDrawnByProcessor;   // a stage starts with everything as new
        sample.Build(stage);

        Frame(stage, window);
        double first = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        for (int i = 0; i < WARM_UP; i++)
            Frame(stage, window);

        var measured = new (double Update, double Record, double Flush, long Bytes)[frames];
        for (int i = 0; i < frames; i++)
            measured[i] = Frame(stage, window);

        Console.WriteLine(FormattableString.Invariant($"{title}: update {Median(frame => frame.Update):0.0} ms, record {Median(frame => frame.Record):0.0} ms, ")
            + FormattableString.Invariant($"flush {Median(frame => frame.Flush):0.0} ms, alloc {Median(frame => frame.Bytes):0} bytes, first frame {first:0} ms"));

        double Median(Func<(double Update, double Record, double Flush, long Bytes), double> part) =>
            measured.Select(part).Order().ElementAt(frames / 2);
    }

    private static (double Update, double Record, double Flush, long Bytes) Frame(TestStage stage, Window window)
    {
        long bytes = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        stage.Step();
        long updated = Stopwatch.GetTimestamp();
        GameLoop.Draw(window.BeginFrame());
        long recorded = Stopwatch.GetTimestamp();
        window.EndFrame();
        return (Stopwatch.GetElapsedTime(start, updated).TotalMilliseconds, Stopwatch.GetElapsedTime(updated, recorded).TotalMilliseconds,
            Stopwatch.GetElapsedTime(recorded).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }
}
