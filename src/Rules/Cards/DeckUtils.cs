namespace EmberAndOath.Rules;

/// <summary>The client adds what the device stores, in DeckUtils.Storage.cs.</summary>
public static class DeckUtils
{
    /// <summary>Card types that are never part of a deck.</summary>
    public static readonly IReadOnlyList<CardType> UNSUPPORTED_CARDS =
        [CardType.NONE, CardType.UNSUPPORTED, CardType.TRANSFER_TERRITORY];
}
