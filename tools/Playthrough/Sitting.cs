using System.Diagnostics;

namespace EmberAndOath.Playthrough;

/// <summary>What is played between one start of the program and its end.</summary>
internal sealed class Sitting(params Chapter[] chapters)
{
    private const string PASSED = "passed: ", CUT = "the power fails";

    private readonly List<string> log = [];
    private bool hasErrors;

    /// <summary>The program is killed in the middle of a round.</summary>
    public bool IsCutOff { get; init; }

    public int Count => chapters.Length;

    /// <summary>Starts the program by itself.</summary>
    /// <returns>How many chapters worked.</returns>
    public static int Start(params string[] args)
    {
        using var program = new Process { StartInfo = new ProcessStartInfo(Environment.ProcessPath!, args) { RedirectStandardOutput = true } };
        program.Start();
        int passed = 0;
        while (program.StandardOutput.ReadLine() is { } line)
        {
            Console.WriteLine(line);
            if (line.StartsWith(PASSED))
                passed++;
            if (line == CUT)
                program.Kill();
        }

        program.WaitForExit();
        return passed;
    }

    /// <summary>Plays all chapters in the running game.</summary>
    public void Play(LiveGame game)
    {
        Log.Write = Listen;
        foreach (Chapter chapter in chapters)
        {
            if (!Play(chapter, game))
            {
                Desktop.Quit();   // the next one would begin in the wrong place
                return;
            }
        }

        if (!IsCutOff)
            return;

        Console.WriteLine(CUT);
        LiveGame.WaitForEnd();   // which comes without a warning
    }

    private bool Play(Chapter chapter, LiveGame game)
    {
        log.Clear();
        hasErrors = false;
        long start = Stopwatch.GetTimestamp();
        try
        {
            chapter.Play(game);
        }
        catch (Exception error)
        {
            Listen(LogLevel.ERROR, error.ToString());
        }

        Console.WriteLine(FormattableString.Invariant($"{(hasErrors ? "FAILED: " : PASSED)}{chapter.Title} ({Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s)"));
        if (!hasErrors)
            return true;

        log.ForEach(Console.WriteLine);
        game.TakePicture("Failed");
        return false;
    }

    // What went well is nothing to read; what led to an error is.
    private void Listen(LogLevel level, string line)
    {
        log.Add(line);
        hasErrors |= level == LogLevel.ERROR;
    }
}
