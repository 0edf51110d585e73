namespace EmberAndOath.Client;

/// <summary>
/// The keys of <see cref="PersistentData"/>. A key that ends in an underscore is completed by a name or id. Values are
/// integers unless another type is named.
/// </summary>
public static class Variables
{
    // Decks and links
    public const string SELECTED_DECK = "seledtedDeck";
    public const string DECK_CHANGE_TIME = "deckChangeTime";   // long
    public const string REFERRER_ID = "referrerId";   // long
    public const string REFERRER_TIMESTAMP = "referrerTimestamp";   // long
    public const string REPLAY_ID = "replayId";   // long
    public const string LINK_USER_ID = "linkUserId";   // long

    // Start, language and sound
    public const string LANGUAGE = "LocalizationSelectedLanguageStr";   // text
    public const string MUSIC_OPTION = "MusicOption";
    public const string EFFECTS_OPTION = "EffectsOption";
    public const string COUNTRY_CODE = "countryCode";   // text
    public const string ASSET_BUNDLE_VERSION = "assetBundleVersion_";
    public const string LOADING_TIP_INDEX = "loadingTipIndex";
    public const string PLAYER_LEAGUE = "playerLeague";
    public const string TIME_OFFSET = "timeOffset";   // long

    // Matches
    public const string OFFLINE_SAVEGAME_KEY = "offlineSavegame";   // JSON
    public const string FIXED_SAVEGAME_KEY = "offlineSavegamefixed";   // JSON
    public const string TUTORIAL_MATCH_PLAYED = "TutorialMatchPlayed";
    public const string CHALLENGE_PASSED = "challengePassed";   // boolean
    public const string CHOOSE_MAP_FROM_AD = "chooseMapFromAd";   // boolean
    public const string FREE_TOKENS_FLAG = "freeTokensFlag";   // boolean
    public const string PREVIOUS_MAX_TROPHIES = "previousMaxTrophies";
    public const string MATCH_RESULT_DATA = "matchResultData";   // JSON
    public const string DECLINED_MATCH = "declinedMatch";   // long, a running match to which the player doesn't want to return

    // Planning
    public const string WARNED_LOW_CHANCE_OF_SUCCESS = "warnedLowChanceOfSuccess";   // boolean

    // Chat in a match
    public const string CHAT_MUTED = "chatMuted";   // boolean
    public const string SPECTATOR_CHAT_MUTED = "spectatorChatMuted";   // boolean

    // Tutorial
    public const string TUTORIAL_CHECKPOINT = "tutorialCheckpoint";   // JSON
    public const string IN_GAME_TUTORIAL_STEP = "tutorialStep_";

    // Accounts
    public const string OWNER = "deckOwner";   // long: the account to which everything belongs that isn't the device's
    public const string SET_ASIDE = "setAside_";   // all values of another account, by its user id
    public const string QUILLON_COOKIE = "quillonCookie";
    public const string SESSION = Constants.ENVIRONMENT + QUILLON_COOKIE;   // text
    public const string PREFERRED_COLOR_TYPE = "PREFERRED_COLOR_TYPE";   // text
    public const string PREFERRED_SKIN_TYPE = "PREFERRED_SKIN_TYPE";   // text

    // The player's name and looks in practice matches
    public const string PRACTICE_NAME = "practiceName";   // text
    public const string PRACTICE_AVATAR = "practiceAvatar";
    public const string PRACTICE_COLOR = "practiceColor";
    public const string PRACTICE_SKIN = "practiceSkin";
    public const string PRACTICE_SKIN_VARIANT = "practiceSkinVariant";   // text
    public const string PRACTICE_FLAG = "practiceFlag";

    // Menu and its pop-ups
    public const string NEXT_RATE_ME = "nextRateMeV3";   // long
    public const string LAST_RATE_ME_PATCH = "lastRateMePatch";   // text
    public const string RATE_ME_FINISHED = "rateMeFinished";   // only its presence counts
    public const string NEXT_ASK_FOR_NOTIFICATION = "askForNotificationV2";   // long
    public const string NOTIFICATION_KEY_PREFIX = "NOTIFICATIONS_";
    public const string LAST_PATCH_NOTES_SHOWN = "LAST_PATCH_NOTES_SHOWN";   // text
    public const string LINK_ACCOUNT_SHOW_TIME = "LinkAccountShowTimeV2";   // text
    public const string SEASON_SEEN = "seasonSeen_";   // boolean
    public const string REWARDED_NEXT_SHOW_DATE = "rewardedNextShowDate";   // long
    public const string LAST_CHEST_REWARD = "lastChestReward";   // JSON
    public const string SKIP_AD = "skipAd_";   // boolean
    public const string SPINNED_WHEEL = "spinnedWheel";   // boolean
    public const string NEXT_PC_VERSION_POPUP = "nextPcVersionPopUp";   // text
    public const string PC_VERSION_POPUP_COUNT = "PcVersionPopUpCount";

    // Options of the next match
    public const string GAME_NAME = "gameName";   // text
    public const string GAME_OPTIONS_MAP = "gameOptionsMap";
    public const string GAME_OPTIONS_CUSTOM_MAP_ID = "gameOptionsCustomMapId";   // text
    public const string GAME_OPTIONS_CUSTOM_MAP_VERSION = "gameOptionsCustomMapVersion";
    public const string GAME_OPTIONS_FAST_MATCH = "gameOptionsFastMatch";   // boolean
    public const string GAME_OPTIONS_DIFFICULTY = "gameOptionsDifficulty";
    public const string GAME_OPTIONS_TEAM_GAME = "gameOptionsTeamGame";   // boolean
    public const string GAME_OPTIONS_OBJECTIVES = "gameOptionsObjectives";   // boolean
    public const string GAME_OPTIONS_COMMAND_CENTER = "gameOptionsCommandCenter";   // boolean
    public const string GAME_OPTIONS_SELECT_TERRITORIES = "gameOptionsSelectTerritories";   // boolean
    public const string GAME_OPTIONS_FOG = "gameOptionsFog";   // boolean
    public const string GAME_OPTIONS_INITIAL_TERRITORIES = "gameOptionsInitialTerritories";
    public const string GAME_OPTIONS_MIN_TROOPS = "gameOptionsMinTroops";
    public const string GAME_OPTIONS_SLOT_STATE = "gameOptionsSlotState_";
    public const string GAME_OPTIONS_TURN_DURATION = "gameOptionsTurnDuration";
    public const string GAME_OPTIONS_HANDICAP = "gameOptionsHandicapn";   // boolean
    public const string GAME_OPTIONS_INITIAL_ENERGY = "gameOptionsInitialEnergy";
    public const string GAME_OPTIONS_SELECT_CARDS = "gameOptionsSelectCards";   // boolean
    public const string GAME_OPTIONS_LUCK = "gameOptionsLuck";   // float
    public const string GAMEMODE_AVAILABLE_SHOWN = "gameModeAvailableShow";   // boolean
    public const string NEW_CARD = "newCard_";   // boolean

    // Shop
    public const string OFFER_SEEN = "offerSeen_";   // boolean
    public const string BUNDLE_ACTIVATION_TIME = "bundleActivationTime_";   // long
    public const string BUNDLE_DISABLED = "bundleDisabled_";   // boolean
    public const string STARTER_BUNDLE_PARAMS = "starterBundleParams";   // JSON
    public const string GIFT_TO_USER_ID = "giftToUserId";   // long
    public const string PURCHASE_DATA = "purchaseData";   // JSON
    public const string XSOLLA_PENDING_PURCHASES = "xsollaPendingPurchases";   // JSON

    // Friends and clans
    public const string FRIEND_INVITE = "friendInvite_";   // boolean
    public const string NON_FRIEND_MESSAGE_NOTICE_SEEN = "nonFriendMessageNoticeSeen";   // boolean
    public const string LAST_READ_DATE = "lastReadDate_";   // long
    public const string LAST_FEEDBACK_REPLY_SEEN = "lastFeedbackReplySeen";   // long
    public const string CLAN_INVITATION_SEEN = "clanInvitationSeen_";   // boolean

    // Events
    public const string GAME_EVENT_SEEN = "gameEventSeen_";   // boolean
    public const string GAME_EVENT_WARNING_SEEN = "gameEventWarningSeen";   // boolean
    public const string BATTLE_PASS_EXPLAINED = "battlePassExplained";   // boolean

    // Profile
    public const string AWARD_SEEN = "awardSeen_";   // boolean

    // Tasks and missions
    public const string DAILY_REWARD_SHOWN = "dailyRewardShown";   // boolean
    public const string SHOWN_ONBOARDING_FINISHED = "shownOnboardingFinished";   // boolean
    public const string MATCH_IN_MISSIONS = "matchInMissions";   // long

    // Advertising, statistics and where the player came from
    public const string NEXT_INTERSTITIAL_UTC = "nextInterstitialV3";   // long
    public const string STARTED_MATCHES = "startedMatchesV2";   // JSON
    public const string LEADERBOARD_BASE_POSITION = "leaderboardBasePosition_";   // long
    public const string LAST_SESSION_TIME = "lastSessionTime";   // long
    public const string INSTALL_DATA = "installDataV3";   // JSON
    public const string INSTALL_DATA_SENT = "installDataSentV3";   // boolean

    /// <summary>What belongs to this device, whoever plays on it. Everything else belongs to an account.</summary>
    private static readonly string[] OF_THE_DEVICE =
    [
        "WINDOW_WIDTH", "WINDOW_HEIGHT", "DRAGGED_WIDTH", "DRAGGED_HEIGHT", "FULL_SCREEN", "BORDERLESS_WINDOW", "TARGET_FRAMERATE", "SHORTCUT_",
        LANGUAGE, MUSIC_OPTION, EFFECTS_OPTION, "NEW_MAP_STYLE", "FOLLOW_CAM", "START_TURN_ANIMATION", "GAME_ASSISTANCE",
        COUNTRY_CODE, ASSET_BUNDLE_VERSION, INSTALL_DATA, INSTALL_DATA_SENT, TIME_OFFSET, SESSION, OWNER, SET_ASIDE,
    ];

    public static bool IsOfTheDevice(string key) =>
        OF_THE_DEVICE.Any(known => known.EndsWith('_') ? key.StartsWith(known, StringComparison.Ordinal) : key == known);
}
