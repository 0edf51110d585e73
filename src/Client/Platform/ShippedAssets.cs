/*
 * Opens bundles from the game's own resources, at once and without a download.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The bundles that came with the game.</summary>
public sealed class ShippedAssets : IAssetDelivery
{
    public IEnumerator Load(string bundleName, BundleRequest request)
    {
        // Stays null if Open finds no bundle, so callers must check it.
        request.Bundle = Open(bundleName);
        yield break;
    }

    public static AssetBundle? Open(string bundleName) => AssetBundle.OpenFolder(bundleName, Resources.PathOf($"Bundles/{bundleName}"));
}
