namespace EmberAndOath.Client;

/// <summary>
/// The outside services, each behind a small interface. What stands here at first works on this machine alone, so that the
/// game is complete without them; nobody reaches such a service in another way.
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

    public static IMobileBackend Backend { get; set; } = null!;

    public static IGamingServices GamingServices { get; set; } = null!;

    public static IAdvertising Advertising { get; set; } = null!;

    public static SignInProviders SignIn { get; set; } = null!;

    private static void Reset()
    {
        SignIn = new SignInProviders();
        Browser = new SystemBrowser();
        Watchdog = new LocalWatchdog();
        Links = new LocalLinks();
        Backend = new LocalBackend();
        GamingServices = new LocalGamingServices();
        Advertising = new NoAdvertising();
    }
}
