/*
 * Hangs groups of components below the given root, one scene object per concern. Many of them are
 * singletons that other code reaches through Instance, so Build should run once.
 * NotificationManager waits for FirebaseManager when it starts, and that one isn't built here, so
 * it must exist by then.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the components that work in the background as long as the game runs.</summary>
public static class GameServices
{
    public static void Build(SceneObject root)
    {
        SceneObject analytics = new("Analytics", new AnalyticsController(), new AttributionHandler(), new AccountReporter());
        // Kept in a variable because the error handler must report to the same collector that sits
        // beside it in the scene.
        var collector = new QuillonAnalyticsProvider { sendToServer = true };
        analytics.AddChild(new SceneObject("Collector", collector, new QuillonAnalyticsErrorHandler { Provider = collector }));
        analytics.AddChild(new SceneObject("Outside", new FirebaseAnalyticsProvider(), new AdjustAnalyticsProvider(),
            new DTDAnalyticsProvider(), new ByteBrewAnalyticsProvider(), new FacebookAnalyticsProvider()));
        root.AddChild(analytics);

        root.AddChild(new SceneObject("Advertisements", new AdController(), new X3MAdProvider(), new RewardedAdController(),
            new InterstitialAdController(), new BannerAdController(), new PollfishController()));
        root.AddChild(new SceneObject("Notifications", new NotificationManager(), new FirebaseCrashlytics()));
        root.AddChild(new SceneObject("Conduct", new PresenceManager(), new FilterManager()));
        root.AddChild(new SceneObject("Caches", new CacheManager(), new MapThumbnailManager(), new LeaderboardPositionManager(),
            new AchievementManager(), new AttackStatsManager()));
    }
}
