namespace EmberAndOath.Client;

/// <summary>Diamonds or cards that are given away today.</summary>
public sealed class ShopDailyOffer
{
    public int hardCurrency;
    public CardType cardType;
    public int cardAmount;
    public bool claimed;

    public Sprite? GetSprite() => RewardPictures.Diamonds(hardCurrency);
}
