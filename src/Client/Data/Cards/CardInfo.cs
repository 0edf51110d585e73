namespace EmberAndOath.Client;

/// <summary>A card that the player owns.</summary>
public sealed class CardInfo
{
    public int level = 1;

    /// <summary>Copies held for the next upgrade.</summary>
    public int quantity = 1;

    /// <summary>A player can't give away the last copy.</summary>
    public bool CanGive(int copies) => quantity > copies;
}
