namespace EmberAndOath.Playthrough;

/// <summary>Starts the real game where nobody looks, plays it by hand chapter by chapter, and tells what worked.</summary>
public static class Program
{
    private static readonly Chapter[] CHAPTERS = [new FirstStart()];

    /// <summary>Pictures go to the given folder, or to a new one among the temporary files.</summary>
    public static int Main(string[] args)
    {
        string pictures = args is [var folder, ..] && !folder.StartsWith('-') ? folder : Path.Combine(Path.GetTempPath(), "ember-and-oath-pictures");
        DirectoryInfo files = Directory.CreateTempSubdirectory("playthrough");   // a new player on a new machine
        Folders.Persistent = Path.Combine(files.FullName, "persistent");
        Folders.Cache = Path.Combine(files.FullName, "cache");

        var reader = new Reader(CHAPTERS, pictures);
        Scenes.Loaded += scene =>
        {
            if (scene == StartScene.NAME)
                Scenes.Active.Root.AddChild(new SceneObject("Player", reader));
        };
        try
        {
            Client.Program.Main(["-offscreen"]);
        }
        catch (Exception error)
        {
            Console.Error.WriteLine(error);
        }

        files.Delete(recursive: true);
        Console.WriteLine($"{reader.Passed} passed, {CHAPTERS.Length - reader.Passed} failed");
        return reader.Passed == CHAPTERS.Length ? 0 : 1;
    }
}
