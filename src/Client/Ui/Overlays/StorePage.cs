namespace EmberAndOath.Client;

/// <summary>The game's page in the store, where newer versions are available.</summary>
internal static class StorePage
{
    /// <summary>Creates a button that opens the page and leaves the alert open.</summary>
    public static AlertButton Button(LocKey text) =>
        new(text, () => PlatformServices.Browser.Open(Constants.GetStoreUrl()), closeAlert: false, positive: true);
}
