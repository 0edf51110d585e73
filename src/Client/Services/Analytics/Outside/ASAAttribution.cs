namespace EmberAndOath.Client;

public static class ASAAttribution
{
    /// <summary>The token for installations that came from an advertisement in the app store's search.</summary>
    public static string GetAttributionToken() => ServiceSettings.Current.SEARCH_ADS_TOKEN;
}
