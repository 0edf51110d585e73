using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A source of asset bundles.</summary>
public interface IAssetDelivery
{
    /// <summary>
    /// Loads a bundle into the request, or sets its error. Leaves both null when this source doesn't have the bundle; then the
    /// next source is asked.
    /// </summary>
    IEnumerator Load(string bundleName, BundleRequest request);
}

/// <summary>The state of a bundle that is being loaded.</summary>
public sealed class BundleRequest
{
    public float Progress { get; set; }

    public AssetBundle? Bundle { get; set; }

    /// <summary>A few words only, because an alert shows them in brackets after its own message.</summary>
    public string? Error { get; set; }
}
