namespace EmberAndOath.Client;

[Flags]
public enum DistributionFlag { GLOBAL = 1, CAFE_BAZAAR = 2 }

[Flags]
public enum EnvironmentFlag { DEVELOPMENT = 1, STAGE = 2, PROD = 4 }

[Flags]
public enum Platform { EDITOR = 1, ANDROID = 2, IOS = 4, STANDALONE = 8 }

/// <summary>
/// Which edition of the game this is: the one for phones, in a window. Features that differ between editions depend on these
/// constants, and not on the operating system.
/// </summary>
public static class Edition
{
    public const DistributionFlag DISTRIBUTION = DistributionFlag.GLOBAL;
    public const EnvironmentFlag ENVIRONMENT = EnvironmentFlag.PROD;
    public const Platform PLATFORM = Platform.ANDROID;
    public const GameVersion GAME_VERSION = GameVersion.ANDROID;
    public const StoreType STORE = StoreType.GOOGLE_PLAY;

    /// <summary>Whether this is an edition for desktops.</summary>
    public const bool STANDALONE = false;
}
