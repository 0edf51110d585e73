namespace EmberAndOath.Client;

public static class ASAAttribution
{
    /// <summary>Of advertisements in a store's search.</summary>
    public static string GetAttributionToken() => ServiceSettings.Current.SEARCH_ADS_TOKEN;
}
