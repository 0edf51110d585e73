namespace EmberAndOath.Client;

/// <summary>Something to be paid for that isn't in the catalog.</summary>
public sealed record SimpleProductInfo(Sprite? sprite, int priceSoft, int priceHard);
