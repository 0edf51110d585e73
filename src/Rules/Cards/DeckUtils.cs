namespace EmberAndOath.Rules;

/// <summary>What is known of decks without the device's storage. The client's DeckUtils.Storage.cs adds the rest.</summary>
public static class DeckUtils
{
    /// <summary>Card types that are never part of a deck.</summary>
    public static readonly IReadOnlyList<CardType> UNSUPPORTED_CARDS =
        [CardType.NONE, CardType.UNSUPPORTED, CardType.TRANSFER_TERRITORY];
}
