namespace EmberAndOath.Playthrough;

/// <summary>
/// Runs and draws each frame, and measures the longest one. Only the processor time of the main thread counts, so that a busy
/// machine makes little difference.
/// </summary>
internal sealed class FrameTimes
{
    private static double Worked => ThreadClock.Milliseconds - EmptyDriver.SpentOnMemory;

    /// <summary>Milliseconds of the longest frame since this was last set to 0.</summary>
    public double Longest { get; set; }

    public bool Run(double seconds)
    {
        double start = Worked;
        bool goesOn = Desktop.Step(seconds);
        if (GameLoop.NeedsDrawing)
            Desktop.Draw();
        Longest = Math.Max(Longest, Worked - start);
        return goesOn;
    }
}
