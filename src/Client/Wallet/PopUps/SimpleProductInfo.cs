namespace EmberAndOath.Client;

/// <summary>A thing for sale that isn't in the catalog of products, such as an event ticket.</summary>
public sealed record SimpleProductInfo(Sprite? sprite, int priceSoft, int priceHard);
