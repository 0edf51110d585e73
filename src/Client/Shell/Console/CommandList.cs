namespace EmberAndOath.Client;

/// <summary>The commands that can be typed at the moment, whatever the case of their letters.</summary>
internal sealed class CommandList
{
    private readonly Dictionary<string, Command> commands = new(StringComparer.OrdinalIgnoreCase);

    public bool Add(Command command) => commands.TryAdd(command.name, command);

    public void Remove(string name) => commands.Remove(name);

    public Command? Find(string name) => commands.GetValueOrDefault(name);

    /// <summary>The names that begin so, sorted, and what they all begin with.</summary>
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

    /// <summary>Spaces part the words, except between double quotes, which stay.</summary>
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
