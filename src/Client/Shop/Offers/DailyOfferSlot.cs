namespace EmberAndOath.Client;

/// <summary>
/// A place among one day's offers. The offers' own objects are replaced whenever the server sends the player's record, so an
/// offer is remembered by this, and looked up when it is needed.
/// </summary>
public readonly record struct DailyOfferSlot(long SetId, int Index)
{
    /// <summary>None once the day's offers have changed.</summary>
    public ShopDailyOffer? FreeOffer => Set?.dailyOffers.ElementAtOrDefault(Index);

    /// <inheritdoc cref="FreeOffer"/>
    public ShopSoftCurrencyOffer? CoinOffer => Set?.softCurrencyOffers.ElementAtOrDefault(Index);

    private ShopDailyOffers? Set =>
        InformationController.Instance.UserInfo.userOffer.dailyOffers is { } today && today.id == SetId ? today : null;
}
