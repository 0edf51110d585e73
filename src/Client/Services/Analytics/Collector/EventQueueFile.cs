using System.Text;

namespace EmberAndOath.Client;

/// <summary>
/// A queue of lines on disk, oldest first. Each change writes a new file and moves it over the old one, so that a crash leaves
/// one of the two whole. May be used from several threads.
/// </summary>
internal sealed class EventQueueFile(string path)
{
    /// <summary>
    /// Bytes. When the file is full, new lines are dropped and not the oldest ones: after an upload, as many lines as were sent
    /// are removed from the beginning.
    /// </summary>
    public const int LARGEST = 512 << 10;

    private readonly Lock fileLock = new();

    public static string Join(IEnumerable<string> lines) => string.Concat(lines.Select(line => line + '\n'));

    /// <summary>Gives no lines when the file can't be read.</summary>
    public string[] Read()
    {
        string[] lines = [];
        Try(() => lines = ReadLines());
        return lines;
    }

    public bool TryAppend(IEnumerable<string> lines) => Try(() =>
    {
        long size = 0;
        Replace(ReadLines().Concat(lines).TakeWhile(line =>
        {
            size += Encoding.UTF8.GetByteCount(line) + 1;
            return size <= LARGEST;
        }));
    });

    public bool TryRemoveFirst(int count) => Try(() => Replace(ReadLines().Skip(count)));

    private string[] ReadLines() => File.Exists(path) ? File.ReadAllLines(path) : [];

    private void Replace(IEnumerable<string> lines) => WholeFile.Write(path, Join(lines));

    private bool Try(Action access)
    {
        try
        {
            lock (fileLock)
                access();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The file of events can't be used: {error.Message}");
            return false;
        }
    }
}
