/*
 * Runs the given chapters one at a time as routines inside the live game and prints a passed or
 * FAILED line for each. Awake points the log at Listen, which collects error lines, and starts
 * PlayAll, which passes a chapter only if it ran to its end with no error collected. The first
 * failure leaves the loop, and the game quits either way.
 */
using System.Collections;
using System.Diagnostics;

namespace EmberAndOath.Playthrough;

/// <summary>Plays the chapters one after the other, then closes the game as its player would.</summary>
public sealed class Reader(IReadOnlyList<Chapter> chapters, string pictures) : Component
{
    private readonly List<string> errors = [];

    public int Passed { get; private set; }

    protected override void Awake()
    {
        Log.Write = Listen;
        StartRoutine(PlayAll());
    }

    private IEnumerator PlayAll()
    {
        foreach (Chapter chapter in chapters)
        {
            chapter.PictureFolder = pictures;
            errors.Clear();
            long start = Stopwatch.GetTimestamp();
            bool isDone = false;
            Routine playing = StartRoutine(ToTheEnd());
            yield return Wait.Until(() => playing.IsFinished || Stopwatch.GetElapsedTime(start).TotalSeconds > chapter.Patience);
            playing.Stop();

            bool isPassed = isDone && errors.Count == 0;
            Console.WriteLine($"{(isPassed ? "passed" : "FAILED")}: {chapter.Title} ({Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s)");
            if (!isPassed)
            {
                yield return chapter.TakePicture("Failed");
                break;   // the next one would begin in the wrong place
            }
            Passed++;

            // Sets isDone only after Play has run through, so a chapter stopped for exceeding its
            // patience fails even if it logged no error.
            IEnumerator ToTheEnd()
            {
                yield return chapter.Play();
                isDone = true;
            }
        }
        Desktop.Quit();
    }

    private void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.ERROR)
            errors.Add(line);
        Log.WriteToConsole(level, line);
    }
}
