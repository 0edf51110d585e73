namespace EmberAndOath.Client;

/// <summary>Builds a command. <see cref="Argument"/> returns the argument's builder, so the command needs a variable to go on.</summary>
public sealed class CommandBuilder(string name, string description)
{
    private readonly Command command = new() { name = name, description = description };
    private readonly List<CommandArgumentBuilder> arguments = [];

    public CommandBuilder Name(string name)
    {
        command.name = name;
        return this;
    }

    public CommandBuilder Description(string description)
    {
        command.description = description;
        return this;
    }

    /// <inheritdoc cref="Command.readable"/>
    public CommandBuilder Readable()
    {
        command.readable = true;
        return this;
    }

    public CommandBuilder NotReadable()
    {
        command.readable = false;
        return this;
    }

    public CommandBuilder Callback(Action<Command, IReadOnlyList<string>> action)
    {
        command.callback = action;
        return this;
    }

    public CommandArgumentBuilder Argument(string name, string description)
    {
        var argument = new CommandArgumentBuilder(name, description);
        arguments.Add(argument);
        return argument;
    }

    /// <summary>May be called only once, because it adds the arguments to the command.</summary>
    public Command Build()
    {
        command.arguments.AddRange(arguments.Select(argument => argument.Build()));
        return command;
    }
}
