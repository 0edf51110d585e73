/*
 * Switches the tab between the list and one event page, and keeps late callbacks from an earlier
 * visit away from the current one. ShowGameEvent leads through LoadGameEvent, which hides the
 * list, and FetchOwnRecords, which asks the server, to OpenGameEvent, which shows the page and
 * subscribes to its channel. ClosePage goes the other way: LeavePage ends the subscription at
 * once, and the list or the next serie follows when the page has faded. Every asynchronous step
 * remembers visit and gives up if it has changed.
 */
namespace EmberAndOath.Client;

/// <summary>The tab of the running events: their list, or the page of the event that the player has opened.</summary>
public sealed partial class ActiveEventsViewController() : UIViewController<ActiveEventsView>(ActiveEventsView.Build)
{
    /// <summary>
    /// Holds the listeners and clean-up of one page. It ends with the page, while WhileOpen lasts
    /// as long as the tab.
    /// </summary>
    private readonly Lifetime whilePageIsOpen = new();

    /// <summary>Changes whenever the player opens or leaves a page. Answers to requests from an earlier visit are ignored.</summary>
    private int visit;
    /// <summary>
    /// Null while the list is shown, while a page is loading, and from the moment a page starts to
    /// close.
    /// </summary>
    private EventPageView? page;

    /// <summary>Null while the list is shown.</summary>
    public GameEvent? currentGameEvent { get; private set; }

    public int currentSerie { get; private set; }

    private static InformationController Records => InformationController.Instance;

    private static MenuViewController Menu => MenuViewController.Current!;

    public override void Open()
    {
        base.Open();
        // LeavePage doesn't clear this, so a tab that was closed with a page open would still hold
        // the old event.
        currentGameEvent = null;
        // If the tab was closed during a request, the answer was dropped before it could hide the
        // spinner.
        view.HideLoading();
        WhileOpen.Listen(Records.OnGameEventUpdated, EventUpdated);
        WhileOpen.Listen(Records.OnUserGameEventUpdated, EventUpdated);
        WhileOpen.Listen(Records.OnGameEventEliminationMatchUpdated, OnGameEventEliminationMatchUpdated);
        WhileOpen.AtEnd(LeavePage);

        // Returns the player to the event of the last game, provided it is still in the map and
        // has a page. Without game settings NONE is looked up.
        GameEventType lastPlayed = Data.Instance.gameSettings?.gameEventType ?? GameEventType.NONE;
        if (Records.GameData.gameEventsMap.GetValueOrDefault(lastPlayed) is { HasPage: true } gameEvent)
            ShowGameEvent(gameEvent);
        else
            view.activeEventListView.Show();
    }

    public void ShowGameEvent(GameEvent gameEvent)
    {
        int serie = gameEvent.LastSerie;
        if (gameEvent.HasPage)
            LoadGameEvent(gameEvent, serie);
        else
            Menu.tabBarController.Open(MenuTab.BATTLE);

        // Marked as seen even if the event has no page and only the battle tab was opened. The
        // icon is updated afterwards, so that it can take this into account.
        PersistentData.SetBool(ActiveGameEventItem.SeenKey(gameEvent.type, serie), true);
        PersistentData.Save();
        Menu.tabBarController.UpdateEventsNotificationIcon();
    }

    public void LoadGameEvent(GameEvent gameEvent, int serie)
    {
        // Raised before the list fades out. If the player picks another event or leaves the tab
        // meanwhile, the number differs and nothing is fetched.
        visit++;
        int asked = visit;
        view.activeEventListView.Hide(() =>
        {
            if (asked == visit)
                FetchOwnRecords(gameEvent, serie);
        });
    }

    public void OpenGameEvent(GameEvent gameEvent, int serie)
    {
        currentGameEvent = gameEvent;
        currentSerie = serie;
        page = view.PageFor(gameEvent.type);
        // Comes before the leaderboard is requested, because the phase to load is read from the
        // page.
        page.Show(gameEvent, serie);
        if (page is TournamentEventView tournament)
            ChangeLeaderboardPhase(gameEvent, serie, tournament.CurrentLeaderboardPhase);
        Subscribe($"gameEvent_{gameEvent.type}_{serie}");
        // Asks again when a refetch has left the event records missing. No callback is passed, so
        // a failure doesn't cover the open page.
        whilePageIsOpen.Listen(Records.OnRefetched, () =>
        {
            if (Records.LacksEventRecords)
                AskForOwnRecords(gameEvent, serie);
        });

        // Kept in a variable so that the clean-up clears the same menu, whatever Menu returns by
        // then.
        MenuViewController menu = Menu;
        menu.LeavePage = CloseGameEvent;
        whilePageIsOpen.AtEnd(() => menu.LeavePage = null);
    }

    public void CloseGameEvent() => ClosePage(view.activeEventListView.Show);

    public void EventUpdated()
    {
        // If serie 3 is open and LastSerie has become 4, the page is closed and the event is
        // opened anew with serie 4.
        if (page is not null && currentGameEvent!.LastSerie != currentSerie)
        {
            // Copied because ClosePage sets currentGameEvent to null before it runs the callback.
            GameEvent gameEvent = currentGameEvent;
            ClosePage(() => ShowGameEvent(gameEvent));   // the next one has begun
            return;
        }

        page?.EventUpdated();
        if (page is TournamentEventView tournament)
            ChangeLeaderboardPhase(currentGameEvent!, currentSerie, tournament.CurrentLeaderboardPhase);
        else if (page is EliminationEventView)
            LoadEliminationMatches(currentGameEvent!, currentSerie);
    }

    protected override void ShowRecords()
    {
        page?.UpdateUI();
        // During the fade-out currentGameEvent is still set, so the list isn't updated until the
        // page has gone.
        if (currentGameEvent is null)
            view.activeEventListView.UpdateUI();
    }

    protected override void Connect()
    {
        view.activeEventListView.OnShowGameEvent += ShowGameEvent;
        view.tournamentEventView.OnChangeLeaderboardPhase += ChangeLeaderboardPhase;
        view.eliminationEventView.OnShowRules += ShowEliminationRules;
        view.eliminationEventView.OnShowBracket += ShowEliminationBracket;
        view.eliminationEventView.OnSpectateMatch += SpectateMatch;
        foreach (EventPageView each in view.Pages)
        {
            each.OnPlayJoinOrRewards += PlayJoinOrRewards;
            each.OnClose += CloseGameEvent;
        }
    }

    private void ClosePage(Action then)
    {
        if (page is not { } closing)
            return;   // it is being closed already

        LeavePage();
        // Read after LeavePage, which raises the number itself. If visit goes from 5 to 6 here and
        // another event is opened during the fade, it becomes 7 and the callback is skipped.
        int asked = visit;
        closing.Hide(() =>
        {
            currentGameEvent = null;
            if (asked == visit)
                then();
        });
    }

    private void FetchOwnRecords(GameEvent gameEvent, int serie)
    {
        view.ShowLoading();
        AskForOwnRecords(gameEvent, serie, result =>
        {
            if (result != GameEventModuleResult.SUCCESS)
            {
                // The retry stays in the same visit, so leaving the page still cancels it.
                view.ShowLoadingError(result.GetLocKey(), () => FetchOwnRecords(gameEvent, serie));
                return;
            }

            view.HideLoading();
            OpenGameEvent(gameEvent, serie);
        });
    }

    /// <summary>
    /// Stores the answer on success and passes every result of the current visit on, failures
    /// included. An answer from an earlier visit doesn't reach the callback at all.
    /// </summary>
    private void AskForOwnRecords(GameEvent gameEvent, int serie, Action<GameEventModuleResult>? then = null)
    {
        int asked = visit;
        GameEventModule.GetActiveGameEvent(gameEvent.type, serie, (result, phases, invitations, autoMatch, matches) =>
        {
            if (asked != visit)
                return;

            if (result == GameEventModuleResult.SUCCESS)
            {
                // Phases and invitations are expected to be there on success, whereas the auto
                // match and the matches are handed on as they come.
                Records.SetUserGameEventPhases(phases!);
                Records.SetUserGameEventInvitations(invitations!);
                Records.SetUserGameEventAutoMatch(autoMatch);
                Records.SetGameEventEliminationMatches(matches);
            }

            then?.Invoke(result);
        });
    }

    private void Subscribe(string channel)
    {
        PubSubModule.Subscribe(channel);
        // Subscribes again each time the connection becomes ready while the page is open.
        whilePageIsOpen.Listen(ConnectionManager.Instance.connectionReadyEvent, () => PubSubModule.Subscribe(channel));
        whilePageIsOpen.AtEnd(() =>
        {
            // The lifetime may end when the socket manager is already gone, and then there is
            // nothing to unsubscribe from.
            if (WebSocketManager.HasInstance)
                PubSubModule.Unsubscribe(channel);
        });
    }

    /// <summary>Ends the subscription, and lets pending answers be ignored. The page itself may still be fading out.</summary>
    private void LeavePage()
    {
        visit++;
        page = null;
        shownBoard = null;
        // Runs the clean-up that OpenGameEvent and Subscribe have registered. The tab also gets
        // here on closing with only the list open.
        whilePageIsOpen.End();
    }
}
