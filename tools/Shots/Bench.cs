using System.Diagnostics;
using System.Globalization;
using EmberAndOath.Client;
using EmberAndOath.Engine;

namespace EmberAndOath.Shots;

/// <summary>Measures how long a sample's frames take, drawn as the game draws them in its window.</summary>
internal static class Bench
{
    private const int WIDTH = 1920, HEIGHT = 1080, WARM_UP = 120;

    /// <summary>Milliseconds for updating and recording a frame. The flush is the work of the graphics chip.</summary>
    private const double BUDGET = 3, BUDGET_WITH_MAP = 6;

    /// <summary>Prints a line of medians for each sample.</summary>
    public static void Run(IEnumerable<Sample> samples, int frames)
    {
        using Window window = Window.Open(new WindowSettings { Width = WIDTH, Height = HEIGHT, Offscreen = true, Vsync = false });
        foreach (Sample sample in samples)
        {
            using var stage = new TestStage(WIDTH, HEIGHT);
            Screen.IsDrawnByProcessor = window.IsDrawnByProcessor;   // the new stage has reset it
            sample.Build(stage);
            Measure(sample.Name, stage, window, frames);
        }
    }

    private static void Measure(string title, TestStage stage, Window window, int frames)
    {
        (double update, double record, double flush, _) = Frame(stage, window);
        for (int i = 0; i < Math.Min(frames, WARM_UP); i++)
            Frame(stage, window);

        var measured = new (double Update, double Record, double Flush, long Bytes)[frames];
        for (int i = 0; i < frames; i++)
            measured[i] = Frame(stage, window);

        bool isTooSlow = Median(frame => frame.Update + frame.Record) > (Camera.Main is null ? BUDGET : BUDGET_WITH_MAP);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{title}: update {Median(frame => frame.Update):0.0} ms, record {Median(frame => frame.Record):0.0} ms, "
            + $"flush {Median(frame => frame.Flush):0.0} ms, alloc {Median(frame => frame.Bytes):0} bytes, "
            + $"first frame {update + record:0} + {flush:0} ms{(isTooSlow ? ", TOO SLOW" : "")}"));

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
