namespace EmberAndOath.Client;

/// <summary>
/// Who the player is and how they look. Some rules differ between accounts. They depend on the protocol and the game version with
/// which the account was made, and on whether its id is odd, since some experiments gave half of the accounts another rule.
/// </summary>
public sealed class AccountInfo
{
    public long userId;
    public ObservableString alias = new();
    public ObservableAvatarType avatarType = new();
    public ObservableColorType colorType = new();
    public ObservableColorType secondaryColorType = new();
    public ObservableSkinType skinType = new();

    /// <summary>The variant of a skin that exists for several countries: "CB_AR".</summary>
    public ObservableString skinTypeVariant = new();
    public ObservableFrameType frameType = new();
    public ObservableCountry displayCountry = new();

    // Null for services that the account isn't linked to
    public string? facebookId, googlePlayId, gameCenterId, appleUserId;
    public string? appleEmail, email, xsollaEmail;

    public string? protocolVersion;
    public string? appVersion;
    public string? startAppVersion;
    public string? countryCode;

    // The advertising identifiers that the server knows
    public string? idfa, adid;

    public bool admin;
    public bool linkRewardGiven;
    public FeatureFlag legacySeasons;
    public FeatureFlag spinWheel;

    /// <summary>Who invited this player; 0 for nobody.</summary>
    public long referrerId;

    /// <summary>The version of the tutorial and training matches. For the guidance in the menu, use <see cref="Onboarding"/>.</summary>
    public int GetTutorialVariant =>
        StartedWith("5.64.2") ? (HasOddId ? 12 : 13)
        : Protocol >= 72 ? 12
        : StartedWith("5.63.2") && HasOddId ? 12
        : 11;

    public OnboardingKind Onboarding =>
        GetTutorialVariant >= 12 ? OnboardingKind.TRAINING
        : Protocol is >= 44 and <= 71 ? OnboardingKind.TASKS
        : OnboardingKind.MENU_TOUR;

    public bool HasTasks => Onboarding == OnboardingKind.TASKS;
    public bool HasShortTaskList => Protocol >= 54;
    public int GetTutorialChestId => 1;

    /// <summary>Which of the two calendars the account has.</summary>
    public int GetDailyRewardsId => Protocol > 62 ? 2 : 1;
    public int DailyRewardCount => Protocol >= 32 ? 30 : 7;

    public int GetMinLeagueBattlePass =>
        Protocol > 64 || (Protocol == 64 && HasOddId) ? Constants.MIN_LEAGUE_BATTLE_PASS_ALT : Constants.MIN_LEAGUE_BATTLE_PASS;

    public bool IsAfterMetaGameChange => Protocol > 11;
    public bool IsNewUserForXpRemoveAndDailyRewards => Protocol > 21;
    public bool IsNewUserForNewMissions => Protocol > 21;
    public bool HasGameAssistance => Protocol > 46;
    public bool HasNewInGameUI => Protocol > 70;
    public bool HasSpinWheel => spinWheel == FeatureFlag.ENABLED;

    // Experiments that are over: these rules are the same for all accounts now.
    public bool IsNewUserForPlayAtTheSameTime => true;
    public bool HasFreeDailyRewards => true;
    public bool HasUnlimitedBattleMode => false;

    /// <summary>Null if it isn't a number; every comparison with it is false then.</summary>
    private int? Protocol => int.TryParse(protocolVersion, out int protocol) ? protocol : null;
    private bool HasOddId => long.IsOddInteger(userId);

    public bool GetFixedMatchHints() => true;

    private bool StartedWith(string version) => VersionUtils.IsRequiredVersion(startAppVersion ?? "", version);
}
