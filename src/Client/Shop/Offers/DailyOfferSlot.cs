namespace EmberAndOath.Client;

/// <summary>
/// Identifies one of the day's offers. Whenever the server sends the player's record, it replaces the objects of the offers. So tiles
/// keep this in place of the offer, and look the offer up when they need it.
/// </summary>
public readonly record struct DailyOfferSlot(long SetId, int Index)
{
    /// <summary>Null if the day's offers have changed since.</summary>
    public ShopDailyOffer? FreeOffer => Set?.dailyOffers.ElementAtOrDefault(Index);

    /// <inheritdoc cref="FreeOffer"/>
    public ShopSoftCurrencyOffer? CoinOffer => Set?.softCurrencyOffers.ElementAtOrDefault(Index);

    private ShopDailyOffers? Set =>
        InformationController.Instance.UserInfo.userOffer.dailyOffers is { } today && today.id == SetId ? today : null;
}
