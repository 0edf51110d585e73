namespace EmberAndOath.Client;

/// <summary>What the desktop store charges in the player's country.</summary>
public sealed class ClientPriceMatrix
{
    public string country = "";
    public string currency = "";

    /// <summary>By reference price.</summary>
    public Dictionary<decimal, decimal> prices = [];
}
