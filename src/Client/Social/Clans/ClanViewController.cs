using static EmberAndOath.Client.ClanTab;

namespace EmberAndOath.Client;

/// <summary>The clan page of the menu: a player without a clan looks for one here, and a member sees their own.</summary>
public sealed class ClanViewController() : UIViewController<ClanView>(ClanLayout.Build)
{
    /// <summary>The keys of <see cref="Alerts"/>. Each invitation that wasn't seen yet has one of its own, which ends in its id.</summary>
    public const string TOTAL = "total", ALL_INVITATIONS = "invitations", INVITATION = "invitations_";

    internal static readonly ClanTab[] GUEST_TABS = [RECOMMENDED_CLANS, REQUESTS, INVITATIONS, LIST];
    internal static readonly ClanTab[] MEMBER_TABS = [LIST, INFO, RECOMMENDED_PLAYERS, TRADES, MEMBERS, STATS, SEASON, LOG];

    public readonly Dictionary<string, int> Alerts = [];
    public Signal OnAlertsChanged = new();
    public ClanTabBarController tabBarController = null!;

    private readonly ClanMembersSeasonViewController clanMembersSeasonViewController = new();

    // Whoever waits for something compares this: the player may have gone elsewhere meanwhile.
    private int closings;
    private string? shownClanId;
    private bool isClosing;

    private static InformationController Records => InformationController.Instance;
    private static UserClan Membership => Records.UserInfo.userClan;

    public override void Open()
    {
        base.Open();
        isClosing = false;
        clanMembersSeasonViewController.ClearCache();
        shownClanId = Membership.clanId.Value;
        bool isMember = shownClanId is not null;
        view.createClanButtonGo.Active = !isMember;
        if (isMember)
        {
            ClearInvitationAlerts();   // a member has no page on which they could be seen
            LoadClanInfo();
            return;
        }

        Records.SetClanInfo(null);   // the player may have been expelled
        view.HideLoading();
        tabBarController.Open(GUEST_TABS, RECOMMENDED_CLANS);
    }

    public override void Close(Action? OnFinish)
    {
        closings++;
        isClosing = true;
        PrepareView();
        tabBarController.Close(() => base.Close(OnFinish));
    }

    /// <summary>For when the player has joined or left a clan, so that the tabs follow.</summary>
    public void Reopen()
    {
        if (!IsOpen() || isClosing)
            return;

        int closing = closings + 1;
        Close(() =>
        {
            if (closing == closings)
                Open();
        });
    }

    public void LoadClanInfo()
    {
        int closing = closings;
        tabBarController.Offer([]);
        view.ShowLoading();
        ClanService.GetUserClan((result, clanJson, presences) =>
        {
            if (closing != closings || IsDestroyed)
                return;

            if (result != ClanServiceResult.SUCCESS || !OwnClan.Store(clanJson, presences))
            {
                view.ShowLoadingError(result == ClanServiceResult.SUCCESS ? LocKey.ERROR_UNKNOWN_ERROR : result.GetLocKey());
                return;
            }

            view.HideLoading();
            tabBarController.Open([.. MEMBER_TABS.Where(tab => tab != RECOMMENDED_PLAYERS || OwnClan.May(ClanRole.ELDER))], INFO);
        });
    }

    public void CreateClan() => Present<CreateClanViewController>();

    public void UpdateAlerts()
    {
        Alerts[TOTAL] = Alerts[ALL_INVITATIONS] = InvitationKeys().Sum(key => Alerts[key]);
        OnAlertsChanged.Invoke();
    }

    public void ClearInvitationAlerts()
    {
        InvitationKeys().ForEach(key => Alerts[key] = 0);
        UpdateAlerts();
    }

    // Whoever has just joined from a clan's card still reads it. The page follows when that closes.
    protected override void ShowRecords()
    {
        bool isCovered = IsPresentingModal() || tabBarController.OpenTab?.IsPresentingModal() == true;
        if (Membership.clanId.Value != shownClanId && !isCovered)
            Reopen();
    }

    protected override void Start()
    {
        WhileAlive.Listen(Records.OnInformationInitialized, LookForNews);
        if (Records.Initialized)
            LookForNews();
    }

    protected override void Connect()
    {
        tabBarController = AddTabs<ClanTabBarController>(view.tabs, view.room,
            new RecommendedClansViewController(),
            new SimpleClanListViewController { requests = true },
            new SimpleClanListViewController { invitations = true },
            new ClanListViewController(),
            new ClanInfoViewController(),
            new RecommendedUsersViewController(),
            new ClanTradesViewController(),
            new ClanMembersInfoViewController(),
            new ClanMembersStatsViewController(),
            clanMembersSeasonViewController,
            new ClanLogViewController());

        PageTab invitationsTab = view.tabs.Tabs[(int)INVITATIONS];
        invitationsTab.SceneObject.Add(new ClanBadge { alertKey = ALL_INVITATIONS, tab = invitationsTab });
        view.createClanButton.onClick += CreateClan;
    }

    private List<string> InvitationKeys() => [.. Alerts.Keys.Where(key => key.StartsWith(INVITATION, StringComparison.Ordinal))];

    private void LookForNews()
    {
        if (Membership.clanId.Value is { } clanId)
        {
            ClanService.GetUserClan((result, clanJson, presences) =>
            {
                // An open page has a newer answer, unless a new connection has just dropped it.
                bool isNeeded = !IsDestroyed && (!IsOpen() || Records.ClanInfo is null);
                if (result == ClanServiceResult.SUCCESS && isNeeded && Membership.clanId.Value == clanId)
                    OwnClan.Store(clanJson, presences);
            });
            return;
        }

        foreach (UserClanRequest request in Records.UserInfo.userClanRequests)
        {
            if (request.type == ClanRequestType.INVITATION && !PersistentData.GetBool(Variables.CLAN_INVITATION_SEEN + request.id, false))
                Alerts[INVITATION + request.id] = 1;
        }

        UpdateAlerts();
    }
}
