namespace EmberAndOath.Client;

/// <summary>Something that the console can do.</summary>
public sealed class Command
{
    public string name = "";
    public string description = "";
    public List<CommandArgument> arguments = [];

    /// <summary>Without arguments it tells the present value.</summary>
    public bool readable;

    public Action<Command, IReadOnlyList<string>>? callback;

    /// <summary>Either none, where the command allows that, or exactly what it expects.</summary>
    public bool Accepts(IReadOnlyList<string> texts) => texts.Count == 0
        ? arguments.Count == 0 || readable
        : texts.Count == arguments.Count && arguments.Zip(texts).All(pair => pair.First.IsValid(pair.Second));

    public string GetUsage() => $"{name}: {description}\n" + (arguments.Count == 0
        ? "No arguments"
        : "Arguments:\n" + string.Concat(arguments.Select(argument => argument.GetUsage() + "\n")));
}
