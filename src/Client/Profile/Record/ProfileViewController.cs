namespace EmberAndOath.Client;

/// <summary>One player's record under four tabs. It also counts the signed-in player's awards that are still unseen.</summary>
public sealed class ProfileViewController() : UIModalViewController<ProfileView>(ProfileView.Build)
{
    private const string AWARDS = "awards";

    public ProfileTabBarController tabBarController = null!;
    public ProfileStatsViewController profileStatsViewController = null!;
    public MatchHistoryViewController matchHistoryViewController = null!;
    public LegacySeasonsViewController legacySeasonsViewController = null!;

    /// <summary>Whose profile was shown last.</summary>
    public UserInfo UserInfo { get; private set; } = null!;

    /// <summary>1 for each award that the player hasn't seen yet.</summary>
    public NewsCounts Alerts { get; } = new(AWARDS);

    public Signal OnAlertsChanged => Alerts.OnChanged;

    public bool ShowsLocalUser => UserInfo?.accountInfo.userId == InformationController.LocalUserId;

    private static UserInfo Me => InformationController.Instance.UserInfo;

    /// <summary>A profile that is open makes way first.</summary>
    public void Show(UserInfo userInfo, UIViewController parent) => Close(() =>
    {
        // What the server tells strangers is only a copy, and changes of the looks must reach the live record.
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
        tabBarController.Open(enabledTabs, ProfileTab.STATS);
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
        if (records.Initialized)
            AnnounceUnseen();
    }

    protected override void Connect()
    {
        tabBarController = AddTabs<ProfileTabBarController>(view.tabs, view.room,
            profileStatsViewController = new(this), new AwardsViewController(this), matchHistoryViewController = new(this),
            legacySeasonsViewController = new(this));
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
