namespace EmberAndOath.Client;

/// <summary>A card that the player owns.</summary>
public sealed class CardInfo
{
    public int level = 1;

    /// <summary>Held towards the next level.</summary>
    public int quantity = 1;

    /// <summary>Nobody gives their last copy.</summary>
    public bool CanGive(int copies) => quantity > copies;
}
