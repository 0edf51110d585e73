using System.Globalization;
using System.Text.RegularExpressions;

namespace EmberAndOath.Client;

/// <summary>
/// Lets a text choose its words by one of its numbers: "Place {0:# troop|# troops} in {1}". The forms stand in the order
/// of <see cref="FormsOf"/>, and # is the value. A number is written as the language does, so hand in a year as text.
/// </summary>
public sealed partial class Plurals : IFormatProvider, ICustomFormatter
{
    /// <summary>The plural categories of Unicode's CLDR.</summary>
    public enum Form { ZERO, ONE, TWO, FEW, MANY, OTHER }

    private readonly Language language;

    private Plurals(Language language) => this.language = language;

    /// <summary>Like <c>string.Format</c>. A number may arrive as text, with separators, a sign or tags around it.</summary>
    public static string Format(Language language, string text, params ReadOnlySpan<object?> values) =>
        string.Format(new Plurals(language), text, values);

    public static Form[] FormsOf(Language language) => language switch
    {
        Language.AR => Enum.GetValues<Form>(),
        Language.RU => [Form.ONE, Form.FEW, Form.MANY],
        Language.TR or Language.FA or Language.KO or Language.ID => [Form.OTHER],
        _ => [Form.ONE, Form.OTHER],
    };

    object? IFormatProvider.GetFormat(Type? type) => type == typeof(ICustomFormatter) ? this : null;

    string ICustomFormatter.Format(string? format, object? value, IFormatProvider? provider)
    {
        if (format == null || !format.Contains('|'))
            return Write(value, format);

        // An English text that stands in for a missing one may have fewer forms than the language.
        string[] forms = format.Split('|');
        int chosen = ReadNumber(value) is { } number ? Array.IndexOf(FormsOf(language), Choose(number)) : forms.Length;
        return forms[int.Min(chosen, forms.Length - 1)].Replace("#", Write(value));
    }

    private string Write(object? value, string? format = null) =>
        value is IFormattable number ? number.ToString(format ?? UsualFormat(number), LanguageCultures.Of(language)) : $"{value}";

    private static string? UsualFormat(IFormattable value) => value switch
    {
        int or long => "#,##0",
        float or double => "#,##0.##",
        _ => null,
    };

    private Form Choose(double number) => language switch
    {
        Language.AR when !double.IsInteger(number) => Form.OTHER,
        Language.AR => (number, number % 100) switch
        {
            (0, _) => Form.ZERO,
            (1, _) => Form.ONE,
            (2, _) => Form.TWO,
            (_, >= 3 and <= 10) => Form.FEW,
            (_, >= 11) => Form.MANY,
            _ => Form.OTHER,
        },
        Language.RU when !double.IsInteger(number) => Form.FEW,
        Language.RU => (number % 100, number % 10) switch
        {
            (>= 11 and <= 14, _) => Form.MANY,
            (_, 1) => Form.ONE,
            (_, >= 2 and <= 4) => Form.FEW,
            _ => Form.MANY,
        },
        Language.FR or Language.PT => number < 2 ? Form.ONE : Form.OTHER,
        Language.EN or Language.DE or Language.ES or Language.IT => number == 1 ? Form.ONE : Form.OTHER,
        _ => Form.OTHER,
    };

    /// <summary>The number without its sign. Null when the value has no digit.</summary>
    private double? ReadNumber(object? value)
    {
        if (value is int or long or float or double)
            return double.Abs(Convert.ToDouble(value));
        string digits = Number().Match(Tag().Replace($"{value}", "")).Value.Replace("\u00A0", "");
        return double.TryParse(digits, NumberStyles.Number, LanguageCultures.Of(language), out double number) ? number : null;
    }

    [GeneratedRegex(@"[0-9]+([.,\u00A0][0-9]+)*")]
    private static partial Regex Number();

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex Tag();
}
