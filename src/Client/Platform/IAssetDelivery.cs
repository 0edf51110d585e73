using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Brings bundles of pictures to this device.</summary>
public interface IAssetDelivery
{
    /// <summary>
    /// Steps at whose end the request holds a bundle or an error. It holds neither when this way has no such bundle, and
    /// the next one is asked.
    /// </summary>
    IEnumerator Load(string bundleName, BundleRequest request);
}

/// <summary>How a bundle on its way gets on.</summary>
public sealed class BundleRequest
{
    public float Progress { get; set; }

    public AssetBundle? Bundle { get; set; }

    /// <summary>Short: the player reads it in brackets behind the real message.</summary>
    public string? Error { get; set; }
}
