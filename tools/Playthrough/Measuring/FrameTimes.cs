namespace EmberAndOath.Playthrough;

/// <summary>
/// Runs and draws each frame as a person's game does, and knows how long the main thread worked at the longest one. Only
/// its own processor time counts, so that it matters little how busy the machine is.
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
