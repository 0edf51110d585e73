/*
 * Holds the shop's sections and the counts of unseen offers. Connect ties sections, tab buttons
 * and badges together by the numbers of ShopTab, and Open then shows the enabled tabs, starting
 * with the offers. Start counts the news as soon as the user's data is there and again after each
 * refetch. Counts go back to 0 through ClearAlerts, when a section marks its offers as seen, or
 * through SetBundleAlert.
 */
namespace EmberAndOath.Client;

/// <summary>The shop and its tabs. It also counts the offers that the player hasn't seen yet, even while the shop is closed.</summary>
public sealed class ShopViewController() : UIModalViewController<ShopView>(ShopLayout.Build)
{
    /// <summary>The sums among the <see cref="Alerts"/>.</summary>
    public const string OFFERS = "offers", COSMETICS = "cosmetics";

    public readonly ShopTabBarController tabBarController = new();

    /// <summary>1 for each offer that the player hasn't seen yet.</summary>
    public NewsCounts Alerts { get; } = new(OFFERS, COSMETICS);

    public Signal OnAlertsChanged => Alerts.OnChanged;

    /// <summary>
    /// Worked out anew at each use, because cosmetic offers and promo codes depend on data that can
    /// change.
    /// </summary>
    private static List<ShopTab> EnabledTabs => [.. Enum.GetValues<ShopTab>().Where(IsEnabled)];

    public override void Open()
    {
        base.Open();
        tabBarController.Open(EnabledTabs, ShopTab.OFFERS);
    }

    /// <summary>
    /// The tab bar closes first, and OnFinish is handed on to the base after that.
    /// </summary>
    public override void Close(Action? OnFinish) => tabBarController.Close(() => base.Close(OnFinish));

    public void RestorePurchases() => PurchaseManager.Instance.RestorePurchases();

    public void UpdateAlerts() => OnAlertsChanged.Invoke();

    public void SetBundleAlert(StoreProductType bundle, bool isNew)
    {
        if (!isNew)
            ShopNews.Of(bundle).MarkSeen();   // so that it stays out when the news are counted again
        // The same key as in ShopNews.Of, such as offers_BUNDLE_STARTER, so that both ways of
        // counting set one entry and don't count a bundle twice.
        Alerts[$"{OFFERS}_{bundle}"] = isNew ? 1 : 0;
        UpdateAlerts();
    }

    /// <param name="sum"><see cref="OFFERS"/> or <see cref="COSMETICS"/>.</param>
    public void ClearAlerts(string sum)
    {
        Alerts.Clear(sum);
        UpdateAlerts();
    }

    protected override void ShowRecords() => tabBarController.Offer(EnabledTabs);

    protected override void Start()
    {
        // If the data is already there, the event may not come again, so the news are counted at
        // once.
        if (InformationController.Instance.Initialized)
            CountNews();
        else
            WhileAlive.Listen(InformationController.Instance.OnInformationInitialized, CountNews);
        WhileAlive.Listen(InformationController.Instance.OnRefetched, CountNews);
    }

    protected override void Connect()
    {
        // Disabled sections are listed too; leaving one out would shift those after it to the
        // wrong tabs.
        tabBarController.viewControllers =
        [
            Screens.Get<ShopOffersSectionViewController>(), Screens.Get<ShopCardsSectionViewController>(),
            Screens.Get<ShopCosmeticsSectionViewController>(), Screens.Get<ShopChestSectionViewController>(),
            Screens.Get<ShopResourcesSectionViewController>(), Screens.Get<ShopSubscriptionSectionViewController>(),
            Screens.Get<ShopPromoCodeSectionViewController>(), Screens.Get<ShopSendGiftSectionViewController>(),
        ];
        // Gives the sections their place inside the shop's frame, before the tab bar is put to
        // use.
        tabBarController.viewControllers.ForEach(section => section.Room = view.room.SceneObject);
        SceneObject.Add(tabBarController).UseTabs(view.tabs.Tabs);
        AddBadge(ShopTab.OFFERS, OFFERS);
        AddBadge(ShopTab.COSMETICS, COSMETICS);
        view.restoreButton.onClick += RestorePurchases;
    }

    /// <summary>
    /// The cosmetics tab needs at least one offer among its four kinds; a missing set of offers
    /// disables it as well.
    /// </summary>
    private static bool IsEnabled(ShopTab tab) => tab switch
    {
        ShopTab.CARDS => false,
        ShopTab.COSMETICS => InformationController.Instance.UserInfo.userOffer.cosmeticOffers is { } looks
            && looks.skinOffers.Count + looks.colorOffers.Count + looks.avatarOffers.Count + looks.frameOffers.Count > 0,
        ShopTab.PROMO_CODES => InformationController.Instance.GameData.HasPromoCodes(),
        _ => true,
    };

    private void AddBadge(ShopTab tab, string alertKey)
    {
        PageTab button = view.tabs.Tabs[(int)tab];
        button.SceneObject.Add(new ShopBadge(button) { alertKey = alertKey });
    }

    private void CountNews()
    {
        // Sets entries to 1 instead of adding, so counting again changes nothing. Offers already
        // seen are skipped, not set to 0.
        foreach (ShopNews news in ShopNews.Offers().Concat(ShopNews.Cosmetics()).Where(news => !news.IsSeen))
            Alerts[news.AlertKey] = 1;
        UpdateAlerts();
    }
}
