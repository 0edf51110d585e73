/*
 * Show stores the match and presents the screen; Open then starts the vote and confirms the match
 * to the server. After that, HandleMessage moves the draft on: an update shows the votes and ends
 * the vote once a map is chosen, and other messages start or cancel the match. If a step lasts
 * longer than planned, Check asks the server for the state instead of waiting on. Both ways share
 * mapChosen, which tells the step, and stepEnd, its planned end in server time.
 */
namespace EmberAndOath.Client;

/// <summary>After enough players were found, they vote for a map and choose their decks until the server starts the match.</summary>
public sealed class DraftViewController() : UIModalViewController<DraftView>(DraftLayout.Build), IWaitingPlace
{
    private long matchId, queueStartTime, stepEnd;
    private GameSettings gameSettings = null!;
    private List<MapType> mapTypes = [];
    private QueueType queueType;
    private bool mapChosen;

    /// <summary>For the others, the draft is a part of the queue.</summary>
    public PresenceState Presence => PresenceState.QUEUE;

    private static Whereabouts Whereabouts => Screens.Get<Whereabouts>();

    private static GameData GameData => InformationController.Instance.GameData;

    private static UserInfo User => InformationController.Instance.UserInfo;

    public void Show(
        long matchId, GameSettings gameSettings, List<MapType> mapTypes, long queueStartTime, QueueType queueType, UIViewController parent)
    {
        // Presenting the same draft again would run Open and set the vote back to its start.
        if (IsOpen() && this.matchId == matchId)
            return;

        this.matchId = matchId;
        this.gameSettings = gameSettings;
        this.mapTypes = mapTypes;
        this.queueStartTime = queueStartTime;
        this.queueType = queueType;
        // Comes last, because Open reads the fields set above.
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        // The same controller can show a later match, and a flag left over from the last one would
        // block its votes.
        mapChosen = false;
        view.BeginVote(GameData.draftMapVoteTimeInSeconds, choosesDeck: !gameSettings.skipDeckSelection);
        // No votes are known yet, so the maps appear with empty lists until the first update
        // arrives.
        ShowMaps([], null);
        if (!gameSettings.skipDeckSelection)
            ShowDeck();
        Whereabouts.Enter(this);
        // Ends the wait started by BeginStep, so that no Check runs for a draft that is closed.
        WhileOpen.AtEnd(StopAllRoutines);
        BeginStep(GameData.draftMapVoteTimeInSeconds);
        PlayerDraftModule.MatchConfirm(matchId);
        SoundController.Instance.PlayClip(SFX.DRAFT_START);
        BannerAdController.Instance.ShowBanner();
    }

    public override void Close(Action? OnFinish)
    {
        base.Close(OnFinish);
        BannerAdController.Instance.HideBanner();
        Whereabouts.Leave(this);
    }

    /// <summary>The player can't leave any more, since the match starts with all players of the draft.</summary>
    public override void HandleNavigationBack() { }

    /// <summary>
    /// Sends the vote without changing the view; the map is highlighted when an update brings the
    /// vote back. Once a map is chosen, clicks send nothing.
    /// </summary>
    public void MapVote(MapType mapType)
    {
        if (!mapChosen)
            PlayerDraftModule.MapVote(matchId, mapType);
    }

    public void ChangeDeck(int deck)
    {
        // Decks with an index below FREE_DECKS are open to all players, the others need an active
        // VIP subscription.
        if (deck >= Constants.FREE_DECKS && !User.economyInfo.vipSubscriptionActive.Value)
        {
            AlertViewController.Instance.Tell(LocKey.NEED_VIP_FOR_EXTRA_DECKS);
            return;
        }

        // The deck has to be selected first, since GetBattleDeckCards takes no index and its cards
        // are sent to the server below.
        DeckUtils.SetSelectedDeck(deck);
        List<CardType> cards = DeckUtils.GetBattleDeckCards();
        PlayerDraftModule.ChangeMatchDeck(matchId, cards, cards.ConvertAll(LevelOf), result =>
        {
            // The answer may arrive after the screen is gone, when there is no view left to
            // update.
            if (result == PlayerDraftModuleResult.SUCCESS && !IsDestroyed)
                ShowDeck();
        });
    }

    /// <summary>
    /// Called when a step has lasted longer than planned by Whereabouts.PATIENCE. If the state is
    /// null, the result decides: an error is shown and ends the draft, while SUCCESS falls through
    /// to the default case and counts as still drafting.
    /// </summary>
    public void Check() => Whereabouts.AskForState(this, matchId, (result, state) =>
    {
        switch (state)
        {
            case MatchState.RUNNING:
                // The match runs although this screen is still waiting for its start, so the
                // ticket is paid here before rejoining.
                UseTicket(gameSettings);
                Whereabouts.Leave(this);
                Whereabouts.Rejoin(matchId, Close);
                break;
            case MatchState.FINISHED:
                Whereabouts.TellWhyItEnds(LocKey.MATCH_ALREADY_FINISHED, Close);
                break;
            case MatchState.CANCELED:
                OnMatchCanceled();
                break;
            case null when result != PlayerMatchModuleResult.SUCCESS:
                Whereabouts.TellWhyItEnds(result.GetLocKey(), Close);
                break;
            default:
                OnStillDrafting();
                break;
        }
    });

    /// <summary>The match starts with all players of the draft, so nobody can leave.</summary>
    public void LeaveFor(Action deed) { }

    /// <summary>
    /// These types belong to the three branches of HandleMessage, so a new branch needs its type
    /// here too.
    /// </summary>
    public bool CanHandleMessage(GameMessageType type) =>
        type is GameMessageType.MATCH_STARTED or GameMessageType.MATCH_CANCELED or GameMessageType.UPDATE_DRAFT;

    public void HandleMessage(Message message)
    {
        if (!InformationController.Instance.Initialized)
            return;

        // Each branch compares the match, so a late message about an earlier draft has no effect.
        if (message is UpdateDraftMessage update && update.matchId == matchId)
            OnUpdateDraft(update);
        else if (message is MatchStartedMessage start && start.matchId == matchId)
            Whereabouts.BeginMatch(start, queueStartTime);
        else if (message is MatchCanceledMessage canceled && canceled.matchId == matchId)
            OnMatchCanceled();
    }

    protected override void Connect()
    {
        view.OnMapVote += MapVote;
        view.deckSelectorView.OnChangeDeck += ChangeDeck;
    }

    /// <summary>Pays for a match of an event. Does nothing for other matches.</summary>
    internal static void UseTicket(GameSettings settings)
    {
        // The pattern also fails on null, so an event that isn't in the map ends here just like
        // the type NONE.
        if (GameData.gameEventsMap.GetValueOrDefault(settings.gameEventType) is not { type: not GameEventType.NONE } gameEvent)
            return;

        // Without ServerCall, since the menu is already closed when the answer arrives.
        GameEventModule.UseGameEventTicket(gameEvent.type, result =>
        {
            // The two lists run in parallel: with userIds [7, 12] and the own ID 12, own is 1 and
            // tickets[1] goes down by one. If the ID is missing, IndexOf gives -1 and nothing is
            // changed.
            if (result == GameEventModuleResult.SUCCESS && User.GetUserGameEvent(gameEvent.type, gameEvent.currentSerie) is { } entry
                && entry.userIds.IndexOf(User.accountInfo.userId) is >= 0 and var own && own < entry.tickets.Count)
                entry.tickets[own]--;
        });
    }

    /// <summary>
    /// In the queue of a MAX_CARDS_EVENT, cards have their highest level, whatever the player owns;
    /// elsewhere the player's own level counts. A card without an entry gets level 1.
    /// </summary>
    private int LevelOf(CardType card) => (queueType == QueueType.MAX_CARDS_EVENT
        ? GameData.cardStatsMap.GetValueOrDefault(card)?.GetMaxLevel()
        : User.newDeckInfo.cards.GetValueOrDefault(card)?.level) ?? 1;

    private void ShowDeck()
    {
        List<CardType> cards = DeckUtils.GetBattleDeckCards();
        view.deckSelectorView.UpdateUI(DeckUtils.GetSelectedDeck());
        view.smallDeckView.UpdateUI(cards, cards.ConvertAll(LevelOf));
    }

    /// <summary>
    /// Goes through mapTypes instead of the votes, so that maps without votes are shown too and the
    /// order stays the same from update to update.
    /// </summary>
    private void ShowMaps(Dictionary<MapType, List<UserMapVote>> votes, MapType? chosen) =>
        view.ShowMaps([.. mapTypes.Select(map => new MapVoteItemData(map, votes.GetValueOrDefault(map) ?? [], chosen))]);

    private void OnUpdateDraft(UpdateDraftMessage update)
    {
        ShowMaps(update.mapVotes ?? [], update.chosenMapType);
        // Later updates can name the chosen map again. Without the check of mapChosen, each of
        // them would restart the time for the deck.
        if (update.chosenMapType != null && !mapChosen)
            EndVote(GameData.draftChooseDeckTimeInSeconds);
    }

    private void EndVote(int secondsForDeck)
    {
        mapChosen = true;
        view.EndVote(secondsForDeck);
        BeginStep(secondsForDeck);
        SoundController.Instance.PlayClip(SFX.COMMAND_CENTER);
    }

    private void BeginStep(int seconds)
    {
        stepEnd = ServerClock.Now + seconds * ServerClock.SECOND;
        ExpectNews();
    }

    private void ExpectNews()
    {
        // Replaces the former wait, so that one Check is pending at a time. This stops all
        // routines of the controller, so any other routine started here would end with the next
        // step.
        StopAllRoutines();
        StartRoutine(Routines.After(ServerClock.SecondsUntil(stepEnd) + Whereabouts.PATIENCE, Check));
    }

    private void OnStillDrafting()
    {
        PlayerDraftModule.MatchConfirm(matchId);   // the first one may have been lost with the connection
        // The vote should be over, but no update has named a map. The deck step then begins with
        // the time that is left: if it lasts 15 seconds and this runs 5 seconds after stepEnd,
        // about 10 remain.
        if (ServerClock.Now > stepEnd && !mapChosen)
            EndVote(ServerClock.SecondsUntil(stepEnd + GameData.draftChooseDeckTimeInSeconds * ServerClock.SECOND));
        else
            ExpectNews();
    }

    private void OnMatchCanceled()
    {
        // Keeps a pending Check from asking about the cancelled match while the player reads the
        // message. The player rejoins the queue through the callback of Close.
        StopAllRoutines();
        Whereabouts.TellWhyItEnds(LocKey.MATCH_CANCELED, () => Close(Screens.Get<InQueueViewController>().RejoinQueue));
    }
}
