namespace EmberAndOath.Client;

/// <summary>The variants of the skin COUNTRYBALL: the names of their sprites, each with the code of a country.</summary>
public static class CountryballVariants
{
    private const string PREFIX = "CB_";

    public static readonly IReadOnlyList<string> variants =
    [
        "CB_AR", "CB_AT", "CB_BR", "CB_CA", "CB_CH", "CB_CL", "CB_CO", "CB_DE", "CB_ES", "CB_FR", "CB_GB", "CB_IN", "CB_IQ", "CB_IR",
        "CB_IT", "CB_JP", "CB_KR", "CB_KW", "CB_MX", "CB_NL", "CB_OM", "CB_PL", "CB_QA", "CB_RU", "CB_SA", "CB_TR", "CB_UA", "CB_US",
    ];

    public static string GetName(int variantIdx) => Localization.GetCountryName(variants[variantIdx][PREFIX.Length..]);
}
