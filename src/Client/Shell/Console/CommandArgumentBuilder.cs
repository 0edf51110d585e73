/*
 * Sets up one CommandArgument through chained calls. The setters pass their change to With, which
 * runs it at once and returns this same builder. Build hands out the argument itself and not a
 * copy, so a setter called later still changes it. CommandBuilder.Argument creates such builders
 * and CommandBuilder.Build finishes them, so code that defines a command doesn't call Build here.
 */
namespace EmberAndOath.Client;

/// <summary>Builds an argument in one expression: <c>.Argument("amount", "how many").IntType().Min(1)</c>.</summary>
public sealed class CommandArgumentBuilder(string name, string description)
{
    /// <summary>
    /// Starts with the defaults of CommandArgument, an INTEGER without bounds, so only other types
    /// have to be chosen.
    /// </summary>
    private readonly CommandArgument argument = new() { name = name, description = description };

    public CommandArgumentBuilder Name(string name) => With(() => argument.name = name);

    public CommandArgumentBuilder Description(string description) => With(() => argument.description = description);

    public CommandArgumentBuilder IntType() => With(() => argument.type = CommandArgumentType.INTEGER);

    public CommandArgumentBuilder FloatType() => With(() => argument.type = CommandArgumentType.FLOAT);

    public CommandArgumentBuilder StringType() => With(() => argument.type = CommandArgumentType.STRING);

    public CommandArgumentBuilder EnumType(List<string> values) =>
        With(() =>
        {
            argument.type = CommandArgumentType.ENUM;
            // Keeps the caller's list itself, so words added to it later become valid and show up
            // in the usage.
            argument.enumValues = values;
        });

    public CommandArgumentBuilder BooleanType() => With(() => argument.type = CommandArgumentType.BOOLEAN);

    public CommandArgumentBuilder Min(float value) => Min(value, isExclusive: false);

    public CommandArgumentBuilder MinExclusive(float value) => Min(value, isExclusive: true);

    public CommandArgumentBuilder Max(float value) => Max(value, isExclusive: false);

    public CommandArgumentBuilder MaxExclusive(float value) => Max(value, isExclusive: true);

    /// <summary>
    /// Lengths are checked for STRING only; choosing another type leaves them without effect.
    /// </summary>
    public CommandArgumentBuilder MinLength(int length) => With(() => argument.minLength = length);

    public CommandArgumentBuilder MaxLength(int length) => With(() => argument.maxLength = length);

    public CommandArgument Build() => argument;

    /// <summary>
    /// A later call replaces the bound together with its kind: Min(1) followed by MinExclusive(3)
    /// leaves only number &gt; 3. The type stays as it is, and only INTEGER and FLOAT look at the
    /// bound.
    /// </summary>
    private CommandArgumentBuilder Min(float value, bool isExclusive) =>
        With(() =>
        {
            argument.hasMinValue = true;
            argument.minValue = value;
            argument.minValueExclusive = isExclusive;
        });

    private CommandArgumentBuilder Max(float value, bool isExclusive) =>
        With(() =>
        {
            argument.hasMaxValue = true;
            argument.maxValue = value;
            argument.maxValueExclusive = isExclusive;
        });

    private CommandArgumentBuilder With(Action change)
    {
        change();
        return this;
    }
}
