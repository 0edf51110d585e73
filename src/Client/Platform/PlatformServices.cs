namespace EmberAndOath.Client;

/// <summary>
/// The services of other companies and of the operating system, each behind a small interface. <see cref="Reset"/> sets implementations
/// that work on this machine alone. To use another company's service, implement its interface and set it there instead.
/// </summary>
public static class PlatformServices
{
    static PlatformServices()
    {
        SharedState.Register(Reset);
        Reset();
    }

    public static IBrowser Browser { get; set; } = null!;

    public static IWatchdog Watchdog { get; set; } = null!;

    public static ILinkService Links { get; set; } = null!;

    public static IShareSheet ShareSheet { get; set; } = null!;

    public static IMobileBackend Backend { get; set; } = null!;

    public static IGamingServices GamingServices { get; set; } = null!;

    public static IAdvertising Advertising { get; set; } = null!;

    public static IAdConsent AdConsent { get; set; } = null!;

    public static IAnalyticsService Analytics { get; set; } = null!;

    /// <summary>Gets the same events as <see cref="Analytics"/>. Null if there is no second service.</summary>
    public static IAnalyticsService? SecondAnalytics { get; set; }

    public static IAttributionService Attribution { get; set; } = null!;

    public static ICrashReports CrashReports { get; set; } = null!;

    public static INotifications Notifications { get; set; } = null!;

    public static IStoreReview Review { get; set; } = null!;

    public static IVoiceClient Voice { get; set; } = null!;

    public static IPermissions Permissions { get; set; } = null!;

    /// <summary>Null where nothing can be bought for money.</summary>
    public static IStore? Store { get; set; }

    public static SignInProviders SignIn { get; set; } = null!;

    private static void Reset()
    {
        SignIn = new SignInProviders();
        Browser = new SystemBrowser();
        Watchdog = new LocalWatchdog();
        Review = new SilentStoreReview();
        Voice = new NoVoice();
        Permissions = new EverythingPermitted();
        Links = new LocalLinks();
        ShareSheet = new ClipboardSharing();
        Backend = new LocalBackend();
        GamingServices = new LocalGamingServices();
        Advertising = new NoAdvertising();
        AdConsent = new NoConsentNeeded();
        Analytics = new NoAnalytics();
        SecondAnalytics = null;
        Store = null;
        Attribution = new NoAttribution();
        CrashReports = new NoCrashReports();
        Notifications = new SilentNotifications();
    }
}
