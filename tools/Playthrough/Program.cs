namespace EmberAndOath.Playthrough;

/// <summary>Starts the real game where nobody looks, plays it by hand chapter by chapter, and tells what worked.</summary>
public static class Program
{
    private static readonly Sitting[] SITTINGS =
    [
        new(new FirstStart(), new ChosenRules(), new FirstRounds(), new WayOut()),
        new(new NextStart(), new SealedTurn()) { IsCutOff = true },
        new(new NextStart(), new WayOut()),
    ];

    /// <summary>Pictures go to the given folder, or to a new one among the temporary files.</summary>
    public static int Main(string[] args)
    {
        if (args is [var number, var files, var folder])
        {
            Play(SITTINGS[int.Parse(number)], files, folder);
            return 0;
        }

        string pictures = args is [var wanted, ..] && !wanted.StartsWith('-') ? wanted : Path.Combine(Path.GetTempPath(), "ember-and-oath-pictures");
        DirectoryInfo player = Directory.CreateTempSubdirectory("playthrough");   // somebody new on a new machine
        int all = SITTINGS.Sum(sitting => sitting.Count), passed = 0;
        for (int i = 0, expected = 0; i < SITTINGS.Length && passed == expected; i++)
        {
            expected += SITTINGS[i].Count;
            passed += Sitting.Start(i.ToString(), player.FullName, pictures);
        }

        player.Delete(recursive: true);
        Console.WriteLine($"{passed} passed, {all - passed} failed");
        return passed == all ? 0 : 1;
    }

    private static void Play(Sitting sitting, string files, string pictures)
    {
        Folders.Persistent = Path.Combine(files, "persistent");
        Folders.Cache = Path.Combine(files, "cache");
        Desktop.Player = () => sitting.Play(new LiveGame(pictures, Path.Combine(files, "note")));
        Client.Program.Main(["-offscreen"]);
    }
}
