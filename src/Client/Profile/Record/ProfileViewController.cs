namespace EmberAndOath.Client;

/// <summary>A player's profile, with three or four tabs. It also counts the awards that the signed-in player hasn't seen yet.</summary>
public sealed class ProfileViewController() : UIModalViewController<ProfileView>(ProfileView.Build)
{
    private const string AWARDS = "awards";

    public ProfileTabBarController tabBarController = null!;
    public ProfileStatsViewController profileStatsViewController = null!;
    public MatchHistoryViewController matchHistoryViewController = null!;
    public LegacySeasonsViewController legacySeasonsViewController = null!;

    private ProfileTab firstTab;

    /// <summary>The player whose profile is open, or was open last.</summary>
    public UserInfo UserInfo { get; private set; } = null!;

    /// <summary>1 for each award that the player hasn't seen yet.</summary>
    public NewsCounts Alerts { get; } = new(AWARDS);

    public Signal OnAlertsChanged => Alerts.OnChanged;

    public bool ShowsLocalUser => UserInfo?.accountInfo.userId == InformationController.LocalUserId;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    /// <summary>Opens a player's profile. If another one is open, it closes first.</summary>
    public void Show(UserInfo userInfo, UIViewController parent, ProfileTab tab = ProfileTab.STATS) => Close(() =>
    {
        firstTab = tab;
        // The player's own profile shows his own record and not the copy that the server sends of any player, so that it can be changed.
        UserInfo = userInfo.accountInfo.userId == Me.accountInfo.userId ? Me : userInfo;
        parent.PresentOverAll(this);
    });

    public override void Open()
    {
        base.Open();
        profileStatsViewController.ClearCache();
        matchHistoryViewController.ClearCache();
        legacySeasonsViewController.ClearCache();

        List<ProfileTab> enabledTabs = [ProfileTab.STATS, ProfileTab.AWARDS, ProfileTab.MATCH_HISTORY];
        if (Me.accountInfo.legacySeasons == FeatureFlag.ENABLED)
            enabledTabs.Add(ProfileTab.LEGACY_SEASONS);
        tabBarController.Open(enabledTabs, firstTab);
    }

    public bool IsProfileStatsOpen() => IsOpen() && tabBarController.IsTabOpen((int)ProfileTab.STATS);

    public void MarkAwardsAsSeen()
    {
        SeenAwards.Add(Me.userAwards);
        Alerts.Clear(AWARDS);
        UpdateAlerts();
    }

    public void UpdateAlerts() => OnAlertsChanged.Invoke();

    protected override void Start()
    {
        InformationController records = InformationController.Instance;
        WhileAlive.Listen(records.OnUserAwardUpdated, award => Announce([award]));
        WhileAlive.Listen(records.OnInformationInitialized, AnnounceUnseen);
        WhileAlive.Listen(records.OnRefetched, AnnounceUnseen);
        if (records.Initialized)
            AnnounceUnseen();
    }

    protected override void Connect()
    {
        profileStatsViewController = new ProfileStatsViewController(this);
        matchHistoryViewController = new MatchHistoryViewController(this);
        legacySeasonsViewController = new LegacySeasonsViewController(this);
        tabBarController = AddTabs<ProfileTabBarController>(view.tabs, view.room,
            profileStatsViewController, new AwardsViewController(this), matchHistoryViewController, legacySeasonsViewController);
        PageTab awards = view.tabs.Tabs[(int)ProfileTab.AWARDS];
        awards.SceneObject.Add(new ProfileBadge(count => awards.Count = count) { alertKey = AWARDS, inProfile = true });
    }

    private void AnnounceUnseen() => Announce(Me.userAwards.Where(award => !SeenAwards.Contains(award)));

    private void Announce(IEnumerable<UserAward> awards)
    {
        foreach (UserAward award in awards)
            Alerts[$"{AWARDS}_{award.awardType}_{award.identifier}"] = 1;
        UpdateAlerts();
    }
}
