namespace EmberAndOath.Engine;

/// <summary>Writes a file under another name first, and then moves it to its place, so that a crash can't leave half a file.</summary>
public static class WholeFile
{
    public static void Write(string path, string text) => Write(path, unfinished => File.WriteAllText(unfinished, text));

    public static void Write(string path, byte[] bytes) => Write(path, unfinished => File.WriteAllBytes(unfinished, bytes));

    private static void Write(string path, Action<string> write)
    {
        string unfinished = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        write(unfinished);
        File.Move(unfinished, path, overwrite: true);
    }
}
