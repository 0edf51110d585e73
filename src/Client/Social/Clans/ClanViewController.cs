using System.Collections;
using static EmberAndOath.Client.ClanTab;

namespace EmberAndOath.Client;

/// <summary>The clan page of the menu. Players without a clan look for one here, members see their own.</summary>
public sealed class ClanViewController() : UIViewController<ClanView>(ClanLayout.Build)
{
    private const string INVITATIONS_KEY = "invitations";

    internal static readonly ClanTab[] GUEST_TABS = [RECOMMENDED_CLANS, REQUESTS, INVITATIONS, LIST];
    internal static readonly ClanTab[] MEMBER_TABS = [LIST, INFO, RECOMMENDED_PLAYERS, TRADES, MEMBERS, STATS, SEASON, LOG];

    /// <summary>1 for each invitation that the player hasn't seen yet, by its id.</summary>
    public readonly NewsCounts Alerts = new(INVITATIONS_KEY);

    public ClanTabBarController tabBarController = null!;

    private readonly ClanMembersSeasonViewController clanMembersSeasonViewController = new();

    // Counts how often the page was closed. Answers that arrive after a later closing are ignored.
    private int closings;
    private string? shownClanId;
    private bool isClosing, isOutdated;

    public Signal OnAlertsChanged => Alerts.OnChanged;

    private static InformationController Records => InformationController.Instance;
    private static UserClan Membership => Records.UserInfo.userClan;
    private static ClanTab[] TabsOfRole => [.. MEMBER_TABS.Where(tab => tab != RECOMMENDED_PLAYERS || OwnClan.May(ClanRole.ELDER))];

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

    /// <summary>Opens the page anew after the player has joined or left a clan, because the tabs are different then.</summary>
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
                view.ShowLoadingError(result == ClanServiceResult.SUCCESS ? LocKey.ERROR_UNKNOWN_ERROR : result.GetLocKey(), LoadClanInfo);
                return;
            }

            view.HideLoading();
            tabBarController.Open(TabsOfRole, INFO);
        });
    }

    public void CreateClan() => Present<CreateClanViewController>();

    public void UpdateAlerts() => OnAlertsChanged.Invoke();

    public void ClearInvitationAlerts()
    {
        Alerts.Clear(INVITATIONS_KEY);
        UpdateAlerts();
    }

    protected override void ShowRecords()
    {
        if (!isOutdated && Membership.clanId.Value != shownClanId)
            StartRoutine(ReopenWhenUncovered());
        else if (shownClanId is not null && tabBarController.OpenTab is not null)
            tabBarController.Offer(TabsOfRole);   // the player may have been promoted
    }

    protected override void Start()
    {
        WhileAlive.Listen(Records.OnInformationInitialized, RecordFetcher.Instance.FetchClan);
        WhileAlive.Listen(Records.OnRecordsChanged, CountInvitations);
        RecordFetcher.Instance.FetchClan();
        CountInvitations();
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

        tabBarController.OnChosen += RecordFetcher.Instance.FetchClan;   // the server doesn't tell what other members do
        PageTab invitationsTab = view.tabs.Tabs[(int)INVITATIONS];
        invitationsTab.SceneObject.Add(new ClanBadge(invitationsTab) { alertKey = INVITATIONS_KEY });
        view.createClanButton.onClick += CreateClan;
    }

    // The player may still look at something over this page, such as the card of the clan that he has joined.
    private IEnumerator ReopenWhenUncovered()
    {
        isOutdated = true;
        yield return Wait.While(() => IsPresentingModal() || tabBarController.OpenTab?.IsPresentingModal() == true);
        isOutdated = false;
        if (Membership.clanId.Value != shownClanId)
            Reopen();
    }

    private void CountInvitations()
    {
        if (InformationController.SignedInUser is not { } user)
            return;

        int before = Alerts[INVITATIONS_KEY];
        Alerts.Clear(INVITATIONS_KEY);
        foreach (UserClanRequest request in Membership.clanId.Value is null ? user.userClanRequests : [])   // members have no page that shows them
        {
            if (request.type == ClanRequestType.INVITATION && !PersistentData.GetBool(Variables.CLAN_INVITATION_SEEN + request.id, false))
                Alerts[$"{INVITATIONS_KEY}_{request.id}"] = 1;
        }

        if (Alerts[INVITATIONS_KEY] != before)
            UpdateAlerts();
    }
}
