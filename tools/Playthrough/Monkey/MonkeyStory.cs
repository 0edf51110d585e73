/*
 * Plays random steps until the wanted number is done, the game ends or the findings call it stuck.
 * SetUp writes the options to the notes and Prepare reads them back, because the processes of a
 * story share only those. Play keeps its step count there too, so that after a restart it goes on
 * counting instead of beginning again.
 */
using System.Text.Json;

namespace EmberAndOath.Playthrough;

/// <summary>Lets a <see cref="Monkey"/> play the game. It goes on after a fault, so that one run reports all that it finds.</summary>
internal sealed class MonkeyStory : OnlineStory
{
    private const string OPTIONS = "options", STEPS_DONE = "steps";

    public MonkeyOptions Options { get; set; } = new();

    public override string Title => $"Nothing breaks or sticks, whatever is clicked ({Options})";

    protected override string? Account => Options.Account;

    public override IDisposable SetUp(Notes notes)
    {
        notes[OPTIONS] = JsonSerializer.Serialize(Options);
        return base.SetUp(notes);
    }

    public override string[] Prepare(LiveGame game)
    {
        Options = JsonSerializer.Deserialize<MonkeyOptions>(game.Notes[OPTIONS]!)!;
        string[] arguments = base.Prepare(game);
        if (Options.Mischief)
            game.Clock.StandsStillWhile = () => false;   // a lost answer would stop it for ever
        PlatformServices.Browser = new ClosedBrowser();
        return arguments;
    }

    public override void Play(LiveGame game)
    {
        int done = int.Parse(game.Notes[STEPS_DONE] ?? "0");
        if (Options.Mischief && done == 0)
            Server.StartMischief(Options.Seed);

        var findings = new Findings(game, Options.Mischief);
        // Seeded by the steps done as well, so a restarted game gets other clicks than the first,
        // yet the same options give the same seeds. Seed 1 restarted after 120 steps gives
        // 100,123.
        var monkey = new Monkey(game, new Random(HashOf(Options.Seed, done)));
        bool isRunning = true;
        while (isRunning && done < Options.Steps && !findings.IsStuck)
        {
            done++;
            // The step is counted before it runs, so its actions are remembered under its own
            // number.
            isRunning = monkey.TryStep(action => findings.Remember($"{done}: {action}"));
            findings.Look();
        }

        Check(findings.Count == 0, $"{findings.Count} findings by step {done} of: monkey {Options}");
        game.Notes[STEPS_DONE] = done.ToString();
        if (done < Options.Steps)
            game.ThenRestart(Play);   // the monkey has quit the game
    }

    private static int HashOf(int seed, int step) => seed * 100_003 + step;

    private sealed class ClosedBrowser : IBrowser
    {
        public void Open(string address) { }

        public void WriteMail(string address, string body) { }
    }
}
