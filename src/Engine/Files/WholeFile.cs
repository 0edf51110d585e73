namespace EmberAndOath.Engine;

/// <summary>Writes a file under another name first, and then moves it to its place, so that a crash can't leave half a file.</summary>
public static class WholeFile
{
    public static void Write(string path, string text) => Write(path, unfinished => File.WriteAllText(unfinished, text));

    public static void Write(string path, byte[] bytes) => Write(path, unfinished => File.WriteAllBytes(unfinished, bytes));

    /// <summary>
    /// Moves a file to the place of another one. Windows refuses to while a virus scanner or a backup reads either of them. That is soon
    /// over, so it is tried again for a third of a second.
    /// </summary>
    public static void Replace(string from, string to)
    {
        for (int pause = 10; ; pause *= 2)
        {
            try
            {
                File.Move(from, to, overwrite: true);
                return;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException && OperatingSystem.IsWindows() && pause < 200)
            {
                Thread.Sleep(pause);
            }
        }
    }

    private static void Write(string path, Action<string> write)
    {
        string unfinished = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        write(unfinished);
        Replace(unfinished, path);
    }
}
