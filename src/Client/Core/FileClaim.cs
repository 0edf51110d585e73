namespace EmberAndOath.Client;

/// <summary>
/// Lets only one running program use a file. It claims a second file beside it, as the first one is replaced whenever it is saved. The
/// system ends the claim with the program, even if that was killed.
/// </summary>
internal sealed class FileClaim(string path) : IDisposable
{
    private readonly string mark = path + ".open";
    private FileStream? claim;

    /// <summary>Returns false if another program has the file. A folder in which nothing can be written is nobody's.</summary>
    public bool TryTake()
    {
        try
        {
            claim = new FileStream(mark, new FileStreamOptions
            {
                Mode = FileMode.OpenOrCreate, Access = FileAccess.ReadWrite, Share = FileShare.None, Options = FileOptions.DeleteOnClose,
            });
            return true;
        }
        catch (UnauthorizedAccessException)
        {
            return true;
        }
        catch (IOException)
        {
            return !File.Exists(mark);
        }
    }

    public void Dispose() => claim?.Dispose();
}
