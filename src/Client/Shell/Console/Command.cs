namespace EmberAndOath.Client;

public sealed class Command
{
    public string name = "";
    public string description = "";
    public List<CommandArgument> arguments = [];

    /// <summary>Whether the command may be used without its arguments, to show the current value.</summary>
    public bool readable;

    public Action<Command, IReadOnlyList<string>>? callback;

    /// <summary>Whether the arguments are as expected, or left out where the command allows that.</summary>
    public bool Accepts(IReadOnlyList<string> texts) => texts.Count == 0
        ? arguments.Count == 0 || readable
        : texts.Count == arguments.Count && arguments.Zip(texts).All(pair => pair.First.IsValid(pair.Second));

    public string GetUsage() => $"{name}: {description}\n" + (arguments.Count == 0
        ? "No arguments"
        : "Arguments:\n" + string.Concat(arguments.Select(argument => argument.GetUsage() + "\n")));
}
