/*
 * Launches the story's first sitting as a child process, then works through one queue of output
 * lines until no process is left. The output handlers only add to that queue, so the collections
 * of games and the failure flag are touched by the thread in Run alone. Follow turns a cue into
 * another process, a noted sequel or a finished player, while HandleEnd judges how a game ended
 * and starts its sequel.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace EmberAndOath.Playthrough;

/// <summary>Runs a story: starts a process for each of its games, follows their cues, and ends all of them when one fails.</summary>
internal sealed class Performance(Story story, string pictures, Action<string> print)
{
    private readonly BlockingCollection<(Process Game, string? Line)> news = [];
    private readonly Dictionary<Process, Sitting> running = [];
    /// <summary>
    /// What to start after a process has ended: a cue sets the entry, and HandleEnd takes it out.
    /// </summary>
    private readonly Dictionary<Process, (string Method, bool IsKilled)> sequels = [];
    private readonly HashSet<Process> done = [];
    private bool hasFailed;

    public bool Run()
    {
        long start = Stopwatch.GetTimestamp();
        DirectoryInfo folder = Directory.CreateTempSubdirectory("playthrough");   // the story begins without any files
        try
        {
            using IDisposable? surroundings = story.SetUp(new Notes(folder.FullName));
            Start(new Sitting(story.Name, nameof(Story.Play), 1, folder.FullName, pictures));
            while (running.Count > 0)
                Follow(news.Take());
        }
        catch (Exception error)
        {
            print($"  {error}");
            hasFailed = true;
        }

        folder.Delete(recursive: true);
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        print(FormattableString.Invariant($"{(hasFailed ? "FAILED" : "passed")} {story.Name}: {story.Title} ({seconds:0.0} s)"));
        return !hasFailed;
    }

    private void Start(Sitting sitting)
    {
        ProcessStartInfo start = story.Start(sitting.Arguments);
        start.RedirectStandardInput = true;
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";   // no sound
        var game = new Process { StartInfo = start };
        // The data is null once the output has ended, so that entry comes after the game's last
        // cue.
        game.OutputDataReceived += (_, output) => news.Add((game, output.Data));
        game.Start();
        game.BeginOutputReadLine();
        running[game] = sitting;
    }

    private void Follow((Process Game, string? Line) latest)
    {
        (Process game, string? line) = latest;
        switch (line?.Split(' '))
        {
            case null:
                HandleEnd(game);
                break;
            case [Cue.JOIN, var player, var method]:
                Start(running[game] with { Player = int.Parse(player), Method = method });
                break;
            case [Cue.RESTART, var method]:
                sequels[game] = (method, false);
                break;
            case [Cue.CUT_POWER, var method]:
                sequels[game] = (method, true);
                game.Kill();
                break;
            case [Cue.DONE]:
                done.Add(game);
                break;
            default:
                print(line!);
                return;
        }

        // A game that is done stays until its input closes. With two players, a cue from the first
        // alone closes nothing; after a failure, the others no longer need to be done.
        if (hasFailed || running.Keys.All(done.Contains))
        {
            foreach (Process dismissed in running.Keys)
                dismissed.StandardInput.Close();
        }
    }

    private void HandleEnd(Process game)
    {
        game.WaitForExit();
        running.Remove(game, out Sitting? sitting);
        bool goesOn = sequels.Remove(game, out (string Method, bool IsKilled) sequel);
        // A killed game is exempt, as its exit code says nothing. Any other must return 0 and have
        // announced either a sequel or that it is done, so a silent exit with 0 fails, too.
        if (!hasFailed && !sequel.IsKilled && (game.ExitCode != 0 || !(goesOn || done.Contains(game))))
        {
            print($"  {sitting!.Method} of player {sitting.Player} ended with {game.ExitCode}");
            hasFailed = true;
        }

        game.Dispose();
        if (goesOn && !hasFailed)
            Start(sitting! with { Method = sequel.Method });
    }
}
