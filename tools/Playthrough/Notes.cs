namespace EmberAndOath.Playthrough;

/// <summary>Texts by name that all processes of one story share: a server's address, a lobby's code, the state before a restart.</summary>
internal sealed class Notes(string folder)
{
    /// <summary>Null until it was written.</summary>
    public string? this[string name]
    {
        get => File.Exists(FileOf(name)) ? File.ReadAllText(FileOf(name)) : null;
        set
        {
            // Written under another name first, so that no other process reads a part of it.
            string unfinished = $"{FileOf(name)}.{Environment.ProcessId}";
            File.WriteAllText(unfinished, value);
            WholeFile.Replace(unfinished, FileOf(name));
        }
    }

    private string FileOf(string name) => Path.Combine(folder, name + ".note");
}
