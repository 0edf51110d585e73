/*
 * Converts a price to US dollars by multiplying it with a rate from a table in the code, in float,
 * so the result is rounded and a new currency needs a new entry.
 */
namespace EmberAndOath.Client;

/// <summary>Fixed exchange rates, only exact enough for statistics about purchases.</summary>
public static class Finance
{
    /// <summary>
    /// Dollars for one unit of each currency, so 10 EUR give 10 * 1.18 = 11.8. Codes are compared
    /// exactly, so "eur" finds no rate.
    /// </summary>
    private static readonly Dictionary<string, float> DOLLARS = new()
    {
        ["USD"] = 1, ["DZD"] = 0.0078f, ["BOB"] = 0.14f, ["BRL"] = 0.19f, ["CLP"] = 0.0013f, ["COP"] = 0.00027f,
        ["CRC"] = 0.0017f, ["HRK"] = 0.16f, ["CZK"] = 0.043f, ["EGP"] = 0.064f, ["EUR"] = 1.18f, ["HUR"] = 0.0032f,
        ["INR"] = 0.014f, ["IDR"] = 0.000067f, ["IQD"] = 0.00084f, ["PKR"] = 0.006f, ["PYG"] = 0.00014f, ["PEN"] = 0.28f,
        ["PHP"] = 0.021f, ["RUB"] = 0.013f, ["VND"] = 0.000043f, ["SAR"] = 0.27f, ["HUF"] = 0.0032f, ["GBP"] = 1.28f,
        ["CAD"] = 0.75f, ["MXN"] = 0.047f, ["LBP"] = 0.00066f, ["AUD"] = 0.72f, ["CHF"] = 1.09f, ["SEK"] = 0.113f,
        ["NOK"] = 0.108f, ["JOD"] = 1.41f, ["UAH"] = 0.035f, ["AED"] = 0.27f, ["QAR"] = 0.27f, ["RON"] = 0.24f,
    };

    /// <summary>Null for a currency without a rate.</summary>
    public static float? ConvertToUSD(string isoCurrencyCode, decimal price) =>
        DOLLARS.TryGetValue(isoCurrencyCode, out float rate) ? (float)price * rate : null;
}
