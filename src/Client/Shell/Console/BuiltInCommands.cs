/*
 * Supplies a console with its help, echo and toast commands and with two for the time offset. For
 * is an iterator, so a command is built only when the caller's enumeration reaches it, and the
 * callbacks hold on to the console that was passed in. Commands with one required text go through
 * WithText, while timeOffset is built separately because it may also run without an argument. Both
 * offset commands end in SetOffset, which keeps the running and the stored value equal.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>The commands that the console always has.</summary>
internal static partial class BuiltInCommands
{
    public static IEnumerable<Command> For(GameConsole console)
    {
        yield return WithText("help", "show the usage of the specified command", "command", "the command to explain", name =>
        {
            if (console.GetCommand(name) is { } command)
                console.LogNotice(command.GetUsage());
            else
                console.LogError($"Unknown command {name}");
        });
        yield return WithText("echo", "print a string to the console", "string", "the string to print", console.Log);
        yield return WithText("toast", "show a toast message", "string", "the string to print", text => ToastViewController.Instance.Show(text));

        var timeOffset = new CommandBuilder("timeOffset", "add a time offset").Readable().Callback((command, arguments) =>
        {
            // Readable lets the command run without arguments, so the count is checked before
            // arguments[0] is read. A given amount is added to the current offset: from zero, 1h
            // entered twice leads to 7,200,000 milliseconds.
            if (arguments.Count == 0)
                console.Log($"Time offset is {TimeUtils.Offset}");
            else if (TryReadOffset(arguments[0], out long milliseconds))
                console.Log($"Time offset set to {SetOffset(TimeUtils.Offset + milliseconds)}");
            else
                console.LogNotice(command.GetUsage());
        });
        timeOffset.Argument("string", "the time offset (1d, 1h, -5d, etc)").StringType();
        yield return timeOffset.Build();

        yield return new CommandBuilder("resetTimeOffset", "reset the time offset").Readable().Callback((_, _) =>
        {
            SetOffset(0);
            console.Log("Time offset reset");
        }).Build();
    }

    private static Command WithText(string name, string description, string argument, string argumentDescription, Action<string> run)
    {
        // This command isn't readable, so Command.Accepts allows exactly one argument. The
        // callback relies on that check when it reads arguments[0].
        CommandBuilder builder = new CommandBuilder(name, description).Callback((_, arguments) => run(arguments[0]));
        builder.Argument(argument, argumentDescription).StringType();
        return builder.Build();
    }

    private static long SetOffset(long offset)
    {
        // Sets the value for the running game and saves it for later ones. The offset is returned
        // so that a caller can put it straight into its message.
        TimeUtils.Offset = offset;
        PersistentData.SetLong(Variables.TIME_OFFSET, offset);
        PersistentData.Save();
        return offset;
    }

    private static bool TryReadOffset(string text, out long milliseconds)
    {
        // Without a match the groups are empty, so TryParse fails, number is 0 and the method
        // returns false. Digits beyond the range of int fail in the same way.
        Match found = OffsetPattern().Match(text);
        bool isNumber = int.TryParse(found.Groups[2].Value, NumberStyles.None, CultureInfo.InvariantCulture, out int number);
        // The last arm stands for days. The unit is a long, so the product is one too: 30d gives
        // 2,592,000,000, which an int couldn't hold, and -5d gives -432,000,000.
        long unit = found.Groups[3].Value switch { "s" => 1000, "m" => 60_000, "h" => 3_600_000, _ => 86_400_000 };
        milliseconds = found.Groups[1].Value == "-" ? -number * unit : number * unit;
        return isNumber;
    }

    [GeneratedRegex("([+-]?)([0-9]+)([smhd])")]
    private static partial Regex OffsetPattern();
}
