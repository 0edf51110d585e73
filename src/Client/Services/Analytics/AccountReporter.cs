/*
 * Runs each time an account has loaded while this component is enabled. The first Report sends the
 * user id and a snapshot of the player's data to the analytics, asks the platform for the
 * advertising id and passes on the push token. The answer about the advertising id comes later on
 * the main thread, and the second Report handles it after checking that the same player is still
 * signed in.
 */
using static EmberAndOath.Client.AnalyticsController;

namespace EmberAndOath.Client;

/// <summary>When an account has loaded, reports the player to the analytics, and this device's ids to the server.</summary>
public sealed class AccountReporter : Component
{
    private static AnalyticsController Analytics => AnalyticsController.Instance;

    protected override void OnEnable() => WhileEnabled.Listen(InformationController.Instance.OnAccountLoaded, Report);

    private static void Report(UserInfo user)
    {
        Analytics.SetUserId($"{user.accountInfo.userId}");
        Analytics.SetUserData(Describe(user));
        Analytics.SetUserDataOnce(REGISTRATION_DATE, user.activityInfo.creationDate);
        Analytics.SetUserDataOnce(TUTORIAL_VARIANT, user.accountInfo.GetTutorialVariant);

        Log.Info("request advertisingId");
        ServiceCall.Try(() => PlatformServices.Advertising.RequestAdvertisingId(answer => MainThread.Post(() => Report(user, answer))));
        // A token that is null or empty is not sent.
        if (NotificationManager.Instance.PushToken is { Length: > 0 } token)
            UserModule.SetPushToken(token);
    }

    private static void Report(UserInfo user, AdvertisingId answer)
    {
        Log.Info($"Tracking enabled: {answer.IsTrackingEnabled} {answer.Error}".TrimEnd());
        // By the time the answer arrives, the player may have signed out or changed accounts, and
        // the id must not be stored for the wrong one. A missing or empty id, or tracking turned
        // off, ends here too.
        if (answer is not { IsTrackingEnabled: true, Id: { Length: > 0 } id } || user != InformationController.SignedInUser)
            return;
        // The server is told only when the id differs from the one in the account. The analytics
        // get it either way.
        if (id != user.accountInfo.adid)
            UserModule.SetAdvertisingId(id);
        Analytics.SetUserData(new() { [ADID] = id });
    }

    /// <summary>
    /// Values are read once, at the time of the call. VIP has three states: FALSE without an active
    /// subscription, whatever the trial flag says, then TRIAL or PAYING.
    /// </summary>
    private static Dictionary<string, object?> Describe(UserInfo user) => new()
    {
        [GAME_VERSION] = Constants.GAME_VERSION.ToString().ToLowerInvariant(),
        [SOFT_CURRENCY] = user.economyInfo.softCurrency.Value,
        [HARD_CURRENCY] = user.economyInfo.hardCurrency.Value,
        [LEVEL] = user.statsInfo.level.Value,
        [LEAGUE] = user.statsInfo.league,
        [CARD_COUNT] = user.newDeckInfo.cards.Count,
        [NOTIFICATIONS_ENABLED] = NotificationManager.Instance.NotificationsEnabled,
        [VIP] = !user.economyInfo.vipSubscriptionActive.Value ? FALSE : user.economyInfo.vipSubscriptionInfo.inFreeTrial ? TRIAL : PAYING,
        [COUNTRY_CODE] = user.accountInfo.countryCode,
        [CLAN] = user.userClan.clanId.Value,
        [APP_VERSION] = user.accountInfo.appVersion,
        [START_APP_VERSION] = user.accountInfo.startAppVersion,
        [DEVICE_MEMORY] = DeviceUtils.DeviceMemory(),
        [DEVICE_SCREEN_WIDTH] = Screen.Width,
        [DEVICE_SCREEN_HEIGHT] = Screen.Height,
        [DEVICE_MODEL] = DeviceUtils.DeviceModel,
    };
}
