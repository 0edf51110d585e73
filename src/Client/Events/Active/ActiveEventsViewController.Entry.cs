namespace EmberAndOath.Client;

// The main button of a page. The order of the gates decides what a player is told who is stopped by several.
public sealed partial class ActiveEventsViewController
{
    private static UserInfo User => Records.UserInfo;

    public void PlayJoinOrRewards(GameEvent gameEvent, int serie)
    {
        bool isTournament = gameEvent.type.IsTournamentEvent(), hasJoined = gameEvent.EntryIn(serie) is not null;
        Action<GameEvent, int> step = gameEvent.type.IsCollectionEvent() || (hasJoined && !gameEvent.IsRunning) ? ShowRewards
            : isTournament ? hasJoined ? PlayTournament : JoinTournament
            : hasJoined ? PlayElimination : JoinElimination;
        step(gameEvent, serie);
    }

    private void ShowRewards(GameEvent gameEvent, int serie)
    {
        if (gameEvent.EntryIn(serie) is { OwnRewards.Count: > 0 } entry)
            Screens.Get<GameEventRewardsViewController>().ShowUserGameEvent(entry, this);
        else
            Refuse(LocKey.NO_REWARDS);
    }

    private void JoinTournament(GameEvent gameEvent, int serie)
    {
        if (!MayJoin(gameEvent, gameEvent is { state: GameEventState.ACTIVE, currentPhase: <= 0 }, LocKey.CANNOT_JOIN_GAME_EVENT))
            return;

        if (GameEventWarningViewController.WasSeen)
            Join();
        else
            Screens.Get<GameEventWarningViewController>().Show(Join, this);

        void Join()
        {
            if (page is null)
                return;   // the warning was closed by leaving the page

            if (gameEvent.IsForTeams)
                ShowInvitationPanel(gameEvent, serie);
            else
                DoJoinEvent(gameEvent, serie);
        }
    }

    private void DoJoinEvent(GameEvent gameEvent, int serie) =>
        CallServer(call => GameEventModule.JoinGameEvent(gameEvent.type, (result, userGameEventJson, userGameEventPhaseJson) =>
        {
            if (!call.Succeeded(result))
                return;

            Records.SetUserGameEvent(gameEvent.type, serie, userGameEventJson);
            Records.SetUserGameEventPhase(gameEvent.type, serie, 0, userGameEventPhaseJson);
            EventUpdated();
        }));

    private void ShowInvitationPanel(GameEvent gameEvent, int serie) =>
        Screens.Get<GameEventInvitationViewController>().Show(gameEvent, serie, this, teamEntered: EventUpdated);

    private void PlayTournament(GameEvent gameEvent, int serie)
    {
        if (!PolicyController.CheckOnlineBan())
            return;

        if (gameEvent.StandingIn(serie, gameEvent.currentPhase) is null)
            Refuse(LocKey.CANNOT_BATTLE_NOT_QUALIFIED);
        else if (gameEvent.state != GameEventState.ACTIVE)
            Refuse(LocKey.CANNOT_BATTLE_IN_GAME_EVENT);
        else if (gameEvent.EntryIn(serie)!.OwnTickets > 0 || User.economyInfo.vipSubscriptionActive.Value)
            JoinTournamentQueue(gameEvent, serie);
        else
            Screens.Get<PurchaseEventTicketsViewController>().Show(gameEvent, this, () => JoinTournamentQueue(gameEvent, serie));
    }

    private static void JoinTournamentQueue(GameEvent gameEvent, int serie) => Menu.JoinQueue(new JoinQueueParams
    {
        queueType = gameEvent.type.GetQueueType(), teammateUserIds = gameEvent.EntryIn(serie)!.GetTeammateUserIds(),
    });

    private void JoinElimination(GameEvent gameEvent, int serie)
    {
        if (!MayJoin(gameEvent, gameEvent.state == GameEventState.ELIMINATION_JOIN, LocKey.CANNOT_JOIN_GAME_EVENT_ELIMINATION))
            return;

        if (gameEvent.EntryFee > 0 && User.economyInfo.hardCurrency.Value < gameEvent.EntryFee)
            Screens.Get<PurchaseHardCurrencyViewController>().Show(this, () => JoinElimination(gameEvent, serie));
        else if (gameEvent.IsForTeams)
            ShowInvitationPanel(gameEvent, serie);
        else
            DoJoinEliminationEvent(gameEvent, serie);
    }

    private void DoJoinEliminationEvent(GameEvent gameEvent, int serie) =>
        CallServer(call => GameEventModule.JoinEliminationEvent(gameEvent.type, (result, userGameEventJson) =>
        {
            if (!call.Succeeded(result))
                return;

            Records.SetUserGameEvent(gameEvent.type, serie, userGameEventJson);
            User.economyInfo.hardCurrency.Value -= gameEvent.EntryFee;
            EventUpdated();
        }));

    private void PlayElimination(GameEvent gameEvent, int serie)
    {
        if (!PolicyController.CheckOnlineBan() || gameEvent.GetSecondsToEndOfEliminationStartMatch() == 0)
            return;

        if (gameEvent.state == GameEventState.ELIMINATION_JOIN)
            Refuse(LocKey.ROUND_NOT_STARTED);
        else if (User.GetGameEventEliminationMatch(gameEvent.CurrentRoundOf(serie)) is not { } match)
            Refuse(LocKey.NO_ELIMINATION_MATCH_FOUND);
        else if (match.state != GameEventEliminationMatchState.PENDING)
            Refuse(LocKey.ELIMINATION_MATCH_ALREADY_HAS_RESULT);
        else
            JoinEliminationQueue(gameEvent, match);
    }

    private static void JoinEliminationQueue(GameEvent gameEvent, GameEventEliminationMatch match) => Menu.JoinQueue(new JoinQueueParams
    {
        queueType = gameEvent.type.GetQueueType(), teammateUserIds = match.GetTeammateUserIds(), eliminationMatchId = match.id,
    });

    private bool MayJoin(GameEvent gameEvent, bool isOpen, LocKey closed)
    {
        if (!PolicyController.CheckOnlineBan())
            return false;

        if (isOpen && gameEvent.CanAccess(User.statsInfo.league))
            return true;

        Refuse(isOpen ? LocKey.INVALID_LEAGUE_FOR_TOURNAMENT : closed);
        return false;
    }

    private void Refuse(LocKey reason)
    {
        if (page is not null)
            LockHint.Show(reason, page.playButton, TooltipSide.BOTTOM_LEFT);
    }
}
