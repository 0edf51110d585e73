namespace EmberAndOath.Client;

/// <summary>Where a newer version is to be had.</summary>
internal static class StorePage
{
    /// <summary>Opens the game's page in the store and leaves its alert open.</summary>
    public static AlertButton Button(LocKey text) =>
        new(text, () => PlatformServices.Browser.Open(Constants.GetStoreUrl()), closeAlert: false, positive: true);
}
