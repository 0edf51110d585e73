namespace EmberAndOath.Client;

/// <summary>The shop and its tabs. Open or not, it counts what the player hasn't seen in it yet.</summary>
public sealed class ShopViewController() : UIModalViewController<ShopView>(ShopLayout.Build)
{
    /// <summary>The sums among the <see cref="Alerts"/>. What counts towards one begins with its name and "_".</summary>
    public const string OFFERS = "offers", COSMETICS = "cosmetics", TOTAL = "total";

    public readonly ShopTabBarController tabBarController = new();
    public Signal OnAlertsChanged = new();

    /// <summary>1 for each thing that is new, and the sums.</summary>
    public Dictionary<string, int> Alerts { get; } = [];

    private static List<ShopTab> EnabledTabs => [.. Enum.GetValues<ShopTab>().Where(IsEnabled)];

    public override void Open()
    {
        base.Open();
        tabBarController.Open(EnabledTabs, ShopTab.OFFERS);
    }

    public override void Close(Action? OnFinish) => tabBarController.Close(() => base.Close(OnFinish));

    public void RestorePurchases() => PurchaseManager.Instance.RestorePurchases();

    public void UpdateAlerts()
    {
        foreach (string sum in (string[])[OFFERS, COSMETICS])
            Alerts[sum] = PartsOf(sum).Sum(key => Alerts[key]);
        Alerts[TOTAL] = Alerts[OFFERS] + Alerts[COSMETICS];
        OnAlertsChanged.Invoke();
    }

    public void SetBundleAlert(StoreProductType bundle, bool isNew)
    {
        Alerts[$"{OFFERS}_{bundle}"] = isNew ? 1 : 0;
        UpdateAlerts();
    }

    /// <param name="sum"><see cref="OFFERS"/> or <see cref="COSMETICS"/>.</param>
    public void ClearAlerts(string sum)
    {
        PartsOf(sum).ForEach(key => Alerts[key] = 0);
        UpdateAlerts();
    }

    protected override void ShowRecords() => tabBarController.Offer(EnabledTabs);

    protected override void Start()
    {
        if (InformationController.Instance.Initialized)
            OnInformationInitialized();
        else
            WhileAlive.Listen(InformationController.Instance.OnInformationInitialized, OnInformationInitialized);
    }

    protected override void Connect()
    {
        tabBarController.viewControllers =
        [
            Screens.Get<ShopOffersSectionViewController>(), Screens.Get<ShopCardsSectionViewController>(),
            Screens.Get<ShopCosmeticsSectionViewController>(), Screens.Get<ShopChestSectionViewController>(),
            Screens.Get<ShopResourcesSectionViewController>(), Screens.Get<ShopSubscriptionSectionViewController>(),
            Screens.Get<ShopPromoCodeSectionViewController>(), Screens.Get<ShopSendGiftSectionViewController>(),
        ];
        tabBarController.viewControllers.ForEach(section => section.Room = view.room.SceneObject);
        SceneObject.Add(tabBarController).UseTabs(view.tabs.Tabs);
        ShopBadge.Attach(view.tabs.Tabs[(int)ShopTab.OFFERS], OFFERS);
        ShopBadge.Attach(view.tabs.Tabs[(int)ShopTab.COSMETICS], COSMETICS);
        view.restoreButton.onClick += RestorePurchases;
    }

    private static bool IsEnabled(ShopTab tab) => tab switch
    {
        ShopTab.CARDS => false,
        ShopTab.COSMETICS => InformationController.Instance.UserInfo.userOffer.cosmeticOffers is { } looks
            && looks.skinOffers.Count + looks.colorOffers.Count + looks.avatarOffers.Count + looks.frameOffers.Count > 0,
        ShopTab.PROMO_CODES => InformationController.Instance.GameData.HasPromoCodes(),
        _ => true,
    };

    private List<string> PartsOf(string sum) => [.. Alerts.Keys.Where(key => key.StartsWith(sum + "_", StringComparison.Ordinal))];

    private void OnInformationInitialized()
    {
        foreach (ShopNews news in ShopNews.Offers().Concat(ShopNews.Cosmetics()).Where(news => !news.IsSeen))
            Alerts[news.AlertKey] = 1;
        UpdateAlerts();
    }
}
