using HashidsNet;

namespace EmberAndOath.Client;

/// <summary>Values that don't change while the game runs. Many of them must agree with the server.</summary>
public static class Constants
{
    public const string PROTOCOL_VERSION = "72";

    /// <summary>Also a prefix of the key of the stored session, so that each server environment has its own.</summary>
    public const string ENVIRONMENT = "prod";
    public const int REPLAY_VERSION = 7;
    public const GameVersion GAME_VERSION = Edition.GAME_VERSION;
    public const string PLATFORM = "android";
    public const StoreType STORE = Edition.STORE;
    public const bool Standalone = Edition.STANDALONE;
    public const string APP_ID = "com.corvanei.emberoath";
    public const long OFFLINE_USER_ID = 1;

    public const float DEFAULT_MUSIC_VOLUME = 0.5f;
    public const float DEFAULT_SFX_VOLUME = 0.5f;

    public const int ALIAS_LENGTH_MIN = 4;
    public const int ALIAS_LENGTH_MAX = 15;
    public const int CLAN_NAME_LENGTH_MIN = 4;
    public const int CLAN_NAME_LENGTH_MAX = 25;
    public const int CLAN_DESCRIPTION_LENGTH_MAX = 255;

    // Days
    public const int RATE_ME_INITIAL_DELAY_D = 3;
    public const int RATE_ME_REMIND_ME_DELAY_D = 7;
    public const int PC_VERSION_POPUP_DELAY_D = 3;
    public const int ASK_FOR_NOTIFICATION_DELAY_D = 1;

    /// <summary>Minutes.</summary>
    public const int FREE_TOKENS_COOLDOWN_M = 5;
    public const int MAX_PC_VERSION_POPUPS = 3;
    public const int CASUAL_GAME_COOLDOWN_IN_SECONDS = 86400;

    // The lowest league in which a feature is available
    public const int MIN_LEAGUE_MISSIONS = 1;
    public const int MIN_LEAGUE_CLANS = 1;
    public const int MIN_LEAGUE_2V2 = 1;
    public const int MIN_LEAGUE_1V1 = 1;
    public const int MIN_LEAGUE_BATTLE_UNLIMITED = 1;
    public const int MIN_LEAGUE_BATTLE_PASS = 1;
    public const int MIN_LEAGUE_BATTLE_PASS_ALT = 0;

    public const int MAX_DECKS = 5;
    public const int FREE_DECKS = 2;
    public const int FREE_EMOTES_SLOTS = 5;
    public const int VIP_EMOTES_SLOTS = 8;
    public const int LEAGUE_COUNT = 12;
    public const int TROPHY_BOOST_FOR_OBJECTIVE = 15;

    /// <summary>The number of training matches for a new player, by the variant of the tutorial.</summary>
    public const int VARIANT_2_AND_4_FIXED_MATCH_COUNT = 1;
    public const int VARIANT_1_AND_3_FIXED_MATCH_COUNT = 2;

    /// <summary>The numbers of trophies that a clan can require of new members.</summary>
    public static readonly IReadOnlyList<int> REQUIRED_TROPHIES = [0, 100, 250, 500, 1000, 2000, 4000, 10000, 20000];

    public const string MENU_SCENE = "Menu";
    public const string MENU_OFFLINE_SCENE = "MenuOffline";
    public const string GAME_SCENE = "InGame";
    public const string CASUAL_GAME_SCENE = "CasualGame";
    public const string MAP_PREVIEW = "MapPreview";

    private const string CODE_ALPHABET = "ABCDEFGHIJKLMNOPQRSTUVWXYZ1234567890";
    private const string CODE_SEPARATORS = "cfhistuCFHISTU";
    private const int CODE_LENGTH = 6;

    /// <summary>Turns ids into short codes that players can tell each other. The server uses the same salts.</summary>
    public static readonly Hashids matchIdHash = new("Pk7mYe2QvBr9TnLx4GhC", CODE_LENGTH, CODE_ALPHABET, CODE_SEPARATORS);

    /// <inheritdoc cref="matchIdHash"/>
    public static readonly Hashids userIdHash = new("Jc5wHn8RtVq3MzKd6SpA", CODE_LENGTH, CODE_ALPHABET, CODE_SEPARATORS);

    public static string FEEDBACK_FORM => ServiceSettings.Current.FEEDBACK_FORM;

    public static string MAP_REPOSITORY_URL => ServiceSettings.Current.MAP_REPOSITORY_URL;

    /// <summary>The game's page in the store; empty without a store.</summary>
    public static string GetStoreUrl() => ServiceSettings.Current.STORE_URL is { Length: > 0 } store
        ? $"{store}/store/apps/details?id={APP_ID}&hl=en"
        : "";
}
