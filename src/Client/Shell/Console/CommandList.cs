namespace EmberAndOath.Client;

/// <summary>The commands that are available at the moment. Upper and lower case make no difference in their names.</summary>
internal sealed class CommandList
{
    private readonly Dictionary<string, Command> commands = new(StringComparer.OrdinalIgnoreCase);

    public bool Add(Command command) => commands.TryAdd(command.name, command);

    public void Remove(string name) => commands.Remove(name);

    public Command? Find(string name) => commands.GetValueOrDefault(name);

    /// <summary>Finds the names that begin with the prefix, sorted, and their longest common beginning.</summary>
    public (List<string> Names, string Common) Complete(string prefix)
    {
        List<string> names =
        [
            .. commands.Keys.Where(name => name.StartsWith(prefix, StringComparison.OrdinalIgnoreCase)).Order(StringComparer.OrdinalIgnoreCase),
        ];
        string common = names.FirstOrDefault("");
        foreach (string name in names)
        {
            int same = 0;
            while (same < common.Length && same < name.Length && char.ToLowerInvariant(common[same]) == char.ToLowerInvariant(name[same]))
                same++;
            common = common[..same];
        }
        return (names, common);
    }

    /// <summary>Splits a line at its spaces, except between double quotes. The quotes stay in the words.</summary>
    public static List<string> Split(string line)
    {
        List<string> words = [""];
        bool isQuoted = false;
        foreach (char character in line)
        {
            if (character == ' ' && !isQuoted)
                words.Add("");
            else
                words[^1] += character;
            isQuoted ^= character == '"';
        }
        return words;
    }
}
