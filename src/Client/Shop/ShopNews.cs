namespace EmberAndOath.Client;

/// <summary>An offer that counts as new until the player has seen it on this device.</summary>
/// <param name="AlertKey">Its key in <see cref="ShopViewController.Alerts"/>.</param>
/// <param name="Mark">The key under which it is stored as seen. An offer that comes again has another key, so it counts as new again.</param>
internal readonly record struct ShopNews(string AlertKey, string Mark)
{
    public bool IsSeen => PersistentData.GetBool(Variables.OFFER_SEEN + Mark, false);

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    public static ShopNews Of(Offer storeProductOffer) => new($"offers_{storeProductOffer.id}", storeProductOffer.id);

    public static ShopNews Of(StoreProductType bundle) =>
        new($"offers_{bundle}", $"{bundle}_{PersistentData.GetLong(Variables.BUNDLE_ACTIVATION_TIME + bundle, 0)}");

    public static IEnumerable<ShopNews> Offers()
    {
        foreach (StoreProductType bundle in Enum.GetValues<StoreProductType>())
        {
            if (bundle.IsBundle() && User.economyInfo.IsBundleAvailable(bundle))
                yield return Of(bundle);
        }
        foreach (Offer offer in GameData.GetStoreProductOffers())
            yield return Of(offer);
        if (User.userOffer.dailyOffers is { } daily)
            yield return new("offers_daily", $"daily_{daily.id}");
    }

    public static IEnumerable<ShopNews> Cosmetics()
    {
        if (User.userOffer.cosmeticOffers is { } rotating)
            yield return new("cosmetics_new", $"cosmetics_{rotating.id}");
        foreach (Offer offer in GameData.GetGlobalCosmeticOffersNotOwned())
            yield return new($"cosmetics_offers_{offer.id}", $"cosmetics_{offer.id}");
    }

    /// <summary>Stores that the player has seen these offers, and sets the badge of the sum back to 0.</summary>
    public static void MarkSeen(IEnumerable<ShopNews> shown, string sum)
    {
        foreach (ShopNews news in shown)
            news.MarkSeen();
        PersistentData.Save();
        Screens.Get<ShopViewController>().ClearAlerts(sum);
    }

    public void MarkSeen() => PersistentData.SetBool(Variables.OFFER_SEEN + Mark, true);
}
