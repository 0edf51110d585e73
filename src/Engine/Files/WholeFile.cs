namespace EmberAndOath.Engine;

/// <summary>Writes a file under another name first, and then moves it to its place, so that a crash can't leave half a file.</summary>
public static class WholeFile
{
    public static void Write(string path, string text) => Write(path, unfinished => File.WriteAllText(unfinished, text));

    public static void Write(string path, byte[] bytes) => Write(path, unfinished => File.WriteAllBytes(unfinished, bytes));

    /// <summary>Moves a file to the place of another one.</summary>
    public static void Replace(string from, string to) => Insist(() => File.Move(from, to, overwrite: true));

    /// <summary>Moves a folder to where there is none yet.</summary>
    public static void MoveFolder(string from, string to) => Insist(() => Directory.Move(from, to));

    private static void Write(string path, Action<string> write)
    {
        string unfinished = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        write(unfinished);
        Replace(unfinished, path);
    }

    // Windows refuses to move what a virus scanner or a backup reads. That is soon over, so it is tried again for a third of a second.
    private static void Insist(Action move)
    {
        for (int pause = 10; ; pause *= 2)
        {
            try
            {
                move();
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && OperatingSystem.IsWindows() && pause < 200)
            {
                Thread.Sleep(pause);
            }
        }
    }
}
