/*
 * Initialize collects the providers, starts them, subscribes to unlocked cards and then tries to
 * begin a session. The public methods send their data through Tell, which makes the same call on
 * one provider after another. Events, user data and revenue first pass through WithAccountAge,
 * which adds the days since the installation if a player is signed in. Sessions follow the focus
 * of the game: losing it or quitting stores the time, and SessionStart compares that time with the
 * present one.
 */
namespace EmberAndOath.Client;

/// <summary>
/// Hands each call on to all analytics providers, whose exceptions don't reach the caller. Calls before <see cref="Initialize"/>
/// are lost.
/// </summary>
public sealed partial class AnalyticsController : Singleton<AnalyticsController>
{
    /// <summary>A player who returns after a longer time begins a new session.</summary>
    private const long SESSION_GAP = 5 * ServerClock.MINUTE;

    private AnalyticsProvider[]? providers;

    /// <summary>Null before the first connection and after signing out.</summary>
    public string? UserId { get; private set; }

    public AnalyticsProvider[]? GetProviders() => providers;

    public void Initialize()
    {
        Log.Info("Initialize AnalyticsController");
        providers = [.. SceneObject.GetAllBelow<AnalyticsProvider>(includeInactive: true)];
        // Providers start before SessionStart is called below, because one that isn't ready yet
        // drops the session's first event.
        Tell(provider => provider.Initialize());
        // Removing the handler first keeps it subscribed only once when Initialize runs again.
        // Otherwise one unlocked card would be logged twice.
        EventsManager.Instance.OnCardUnlocked -= OnCardUnlocked;
        EventsManager.Instance.OnCardUnlocked += OnCardUnlocked;
        SessionStart();
    }

    public void LogEvent(string eventName, Dictionary<string, object?>? parameters = null)
    {
        // Built once and outside Tell, so that the providers share one dictionary, which they
        // receive as read-only.
        Dictionary<string, object?>? all = WithAccountAge(parameters);
        Tell(provider => provider.LogEvent(eventName, all));
    }

    public void SetUserId(string? userId)
    {
        UserId = userId;
        Tell(provider => provider.SetUserId(userId));
    }

    public void SetUserData(Dictionary<string, object?> data)
    {
        // WithAccountAge gives null only for a null argument, so the result can't be null here.
        Dictionary<string, object?> all = WithAccountAge(data)!;
        Tell(provider => provider.SetUserData(all));
    }

    /// <summary>For data whose first value counts. Services that can't keep the first value store the latest.</summary>
    public void SetUserDataOnce(string key, object? value) => Tell(provider => provider.SetUserDataOnce(key, value));

    public void SetInstallData(Dictionary<string, object?> data) => Tell(provider => provider.SetInstallData(data));

    public void UpdateDeckUserData() => SetUserData(new() { [DECK] = DeckUtils.GetBattleDeckCards() });

    public void LogRevenue(string transactionId, StoreProduct product, float revenue, string currency, string? receipt)
    {
        // Holds the account age alone, or stays null when nobody is signed in.
        Dictionary<string, object?>? parameters = WithAccountAge(null);
        Tell(provider => provider.LogRevenue(transactionId, product, revenue, currency, receipt, parameters));
    }

    public void LogPurchase(string transactionId, StoreProduct product, float revenue, string currency, string? receipt) =>
        LogRevenue(transactionId, product, revenue, currency, receipt);

    public void LogPurchase(VirtualCurrencyProductType productType) => LogEvent(PURCHASE_WITH_VIRTUAL_CURRENCY,
        new() { [PRODUCT] = productType.ToString().ToLowerInvariant(), [PURCHASED_WITH] = VIRTUAL_CURRENCY });

    public void LogAdRevenue(double revenue, string network, string placementType) =>
        Tell(provider => provider.LogAdRevenue(revenue, network, placementType));

    public void LogSubscription(PurchaseEvent purchaseEvent) => Tell(provider => provider.LogSubscription(purchaseEvent));

    public void SessionStart()
    {
        // Without a stored time the default of 0 makes the gap huge, so the first start counts as
        // a session. A player who was away for 4 minutes, or for exactly 5, continues the old
        // session; after 6 minutes the event is logged.
        if (TimeUtils.GetTimestamp(withOffset: true) - PersistentData.GetLong(Variables.LAST_SESSION_TIME, 0) <= SESSION_GAP)
            return;
        Log.Info("SESSION_START_EVENT");
        LogEvent(SESSION_START_EVENT);
    }

    public void SessionEnd()
    {
        PersistentData.SetLong(Variables.LAST_SESSION_TIME, TimeUtils.GetTimestamp(withOffset: true));
        PersistentData.Save();
    }

    protected override void OnEnable()
    {
        WhileEnabled.Listen(GameLoop.FocusChanged, OnFocusChanged);
        WhileEnabled.Listen(GameLoop.Quitting, SessionEnd);   // a window may be closed while it has the focus
    }

    protected override void OnDestroy()
    {
        // The events manager may be gone before this object, so its instance is only asked for
        // while there is one.
        if (EventsManager.HasInstance)
            EventsManager.Instance.OnCardUnlocked -= OnCardUnlocked;
        base.OnDestroy();
    }

    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
            SessionStart();
        else
            SessionEnd();
    }

    private void OnCardUnlocked(CardType cardType) => LogEvent(UNLOCK_CARD, new() { [CARD_TYPE] = cardType });

    private void Tell(Action<AnalyticsProvider> call)
    {
        // Each provider gets its own ServiceCall.Try, so one that throws doesn't keep the call
        // from those after it. Before Initialize the list is empty and nothing happens.
        foreach (AnalyticsProvider provider in providers ?? [])
            ServiceCall.Try(() => call(provider));
    }

    /// <summary>Adds to a copy, so that the caller can use its parameters again.</summary>
    private static Dictionary<string, object?>? WithAccountAge(Dictionary<string, object?>? parameters) =>
        InformationController.SignedInUser is { } user
            ? new(parameters ?? []) { [DAYS_AFTER_INSTALL] = user.activityInfo.GetDaysAfterInstall() }
            : parameters;
}
