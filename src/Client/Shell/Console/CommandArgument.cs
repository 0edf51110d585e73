/*
 * Describes one argument of a command, checks typed texts against its limits and writes these
 * limits into the usage. The type decides which fields count: the value bounds for numbers, the
 * lengths for strings, the word list for enums. IsValid doesn't hand on what it parsed, so a
 * command's callback gets the text and has to convert it itself. GetLimits words the same rules
 * that IsValid applies, so the two have to change together.
 */
using System.Globalization;

namespace EmberAndOath.Client;

/// <summary>An argument of a command: decides which texts are valid, and describes itself in the command's usage.</summary>
public sealed class CommandArgument
{
    public string name = "";
    public string description = "";
    public CommandArgumentType type = CommandArgumentType.INTEGER;

    /// <summary>The valid words of an <see cref="CommandArgumentType.ENUM"/>.</summary>
    public List<string> enumValues = [];

    /// <summary>
    /// A bound counts only while its flag is set, which lets 0 be a real bound.
    /// </summary>
    public bool hasMinValue, minValueExclusive;
    public float minValue;
    public bool hasMaxValue, maxValueExclusive;
    public float maxValue;

    // Characters of a text
    public int minLength;
    public int maxLength = int.MaxValue;

    /// <summary>
    /// A number that can't be parsed fails before its bounds are looked at. The invariant culture
    /// makes 0.5 valid in every language. Enum words have to match in case, whereas bool.TryParse
    /// also takes TRUE.
    /// </summary>
    public bool IsValid(string text) => type switch
    {
        CommandArgumentType.INTEGER => int.TryParse(text, CultureInfo.InvariantCulture, out int number) && IsWithinBounds(number),
        CommandArgumentType.FLOAT => float.TryParse(text, CultureInfo.InvariantCulture, out float number) && IsWithinBounds(number),
        CommandArgumentType.STRING => text.Length >= minLength && text.Length <= maxLength,
        CommandArgumentType.ENUM => enumValues.Contains(text),
        CommandArgumentType.BOOLEAN => bool.TryParse(text, out _),
        _ => false,
    };

    public string GetUsage() => $"{name} ({type}): {description}{GetLimits()}";

    // Compares doubles, because a float can't hold every int exactly.
    private bool IsWithinBounds(double number) =>
        (!hasMinValue || (minValueExclusive ? number > minValue : number >= minValue))
        && (!hasMaxValue || (maxValueExclusive ? number < maxValue : number <= maxValue));

    /// <summary>
    /// Bounds of 1 inclusive and 10 exclusive give (&gt;= 1 and &lt; 10). For strings, the word
    /// length stands only before the first limit: (length &gt;= 2 and &lt;= 8), or (length &lt;= 8)
    /// without a minimum.
    /// </summary>
    private string GetLimits() => type switch
    {
        CommandArgumentType.INTEGER or CommandArgumentType.FLOAT => InBrackets(
            hasMinValue ? $"{(minValueExclusive ? ">" : ">=")} {Format(minValue)}" : null,
            hasMaxValue ? $"{(maxValueExclusive ? "<" : "<=")} {Format(maxValue)}" : null),
        CommandArgumentType.STRING => InBrackets(
            minLength >= 1 ? $"length >= {minLength}" : null,
            maxLength < int.MaxValue ? $"{(minLength >= 1 ? "" : "length ")}<= {maxLength}" : null),
        CommandArgumentType.ENUM => $" [{string.Join(", ", enumValues)}]",
        CommandArgumentType.BOOLEAN => " [true, false]",
        _ => "",
    };

    /// <summary>
    /// As a float, a bound of 1,000,000,000 would print as 1E+09, so integers are cast first. The
    /// cast is to long because int.MaxValue becomes 2147483648 as a float.
    /// </summary>
    private string Format(float bound) =>
        type == CommandArgumentType.INTEGER ? $"{(long)bound}" : bound.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// A missing bound is null, which adds nothing to the text.
    /// </summary>
    private static string InBrackets(string? min, string? max) =>
        min == null && max == null ? "" : $" ({min}{(min != null && max != null ? " and " : "")}{max})";
}
