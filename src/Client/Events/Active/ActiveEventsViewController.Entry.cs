/*
 * Turns a click on a page's main button into the deed that fits the player's state in that serie.
 * PlayJoinOrRewards checks the ban and the gate, then branches. Joining may first pass through a
 * warning, a purchase or a team invitation; playing ends in the menu's queue. After a successful
 * join the answer is written to the records and EventUpdated refreshes the page.
 */
namespace EmberAndOath.Client;

// Handles the main button of a page, which joins the event, starts a match or opens the rewards.
public sealed partial class ActiveEventsViewController
{
    private static UserInfo User => Records.UserInfo;

    public void PlayJoinOrRewards(GameEvent gameEvent, int serie)
    {
        EventDeed deed = gameEvent.DeedIn(serie);
        // Rewards can be opened despite an online ban, since that starts no match.
        if (deed != EventDeed.OPEN_REWARDS && !PolicyController.CheckOnlineBan())
            return;
        if (!PassesGate(gameEvent, serie))
            return;

        switch (deed)
        {
            case EventDeed.JOIN_TOURNAMENT:
                JoinTournament(gameEvent, serie);
                break;
            case EventDeed.JOIN_CUP:
                JoinElimination(gameEvent, serie);
                break;
            case EventDeed.PLAY_TOURNAMENT:
                PlayTournament(gameEvent, serie);
                break;
            case EventDeed.PLAY_CUP:
                PlayElimination(gameEvent, serie);
                break;
            case EventDeed.OPEN_REWARDS:
                // This deed needs an entry of the player in the serie; the lookup is not checked
                // for null.
                Screens.Get<GameEventRewardsViewController>().ShowUserGameEvent(gameEvent.EntryIn(serie)!, this);
                break;
        }
    }

    private void JoinTournament(GameEvent gameEvent, int serie)
    {
        // The warning runs Join when it closes, so both ways continue at the same point.
        if (GameEventWarningViewController.WasSeen)
            Join();
        else
            Screens.Get<GameEventWarningViewController>().Show(Join, this);

        void Join()
        {
            if (page is null)
                return;   // leaving the page has closed the warning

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

            // The records must hold the new entry and its phase 0 before EventUpdated, which draws
            // the page from them.
            Records.SetUserGameEvent(gameEvent.type, serie, userGameEventJson);
            Records.SetUserGameEventPhase(gameEvent.type, serie, 0, userGameEventPhaseJson);
            EventUpdated();
        }));

    private void ShowInvitationPanel(GameEvent gameEvent, int serie) =>
        Screens.Get<GameEventInvitationViewController>().Show(gameEvent, serie, this, teamEntered: EventUpdated);

    private void PlayTournament(GameEvent gameEvent, int serie)
    {
        // An active VIP subscription replaces the ticket. Otherwise the queue is joined from the
        // purchase screen's callback, without another look at the tickets.
        if (gameEvent.EntryIn(serie)!.OwnTickets > 0 || User.economyInfo.vipSubscriptionActive.Value)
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
        // A balance equal to the fee is enough: with a fee of 50, only 49 or less leads to the
        // purchase. Its callback starts again at PlayJoinOrRewards, so the deed, the ban, the gate
        // and the balance are all checked anew.
        if (gameEvent.EntryFee > 0 && User.economyInfo.hardCurrency.Value < gameEvent.EntryFee)
            Screens.Get<PurchaseHardCurrencyViewController>().Show(this, () => PlayJoinOrRewards(gameEvent, serie));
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
            // Lowers the local balance by the fee only after the server has accepted. A failed
            // join has returned above and leaves the balance as it was.
            User.economyInfo.hardCurrency.Value -= gameEvent.EntryFee;
            EventUpdated();
        }));

    private static void PlayElimination(GameEvent gameEvent, int serie)
    {
        // Requires a match of the player in the current round. Its id goes into the queue
        // parameters, which a tournament leaves out.
        GameEventEliminationMatch match = User.GetGameEventEliminationMatch(gameEvent.CurrentRoundOf(serie))!;
        Menu.JoinQueue(new JoinQueueParams
        {
            queueType = gameEvent.type.GetQueueType(), teammateUserIds = match.GetTeammateUserIds(), eliminationMatchId = match.id,
        });
    }

    /// <summary>Whether the main button can be used now. If not, a tooltip tells the player why.</summary>
    private bool PassesGate(GameEvent gameEvent, int serie)
    {
        if (gameEvent.ObstacleIn(serie) is not { } obstacle)
            return true;

        // The hint needs the button of an open page to point at. A purchase callback may arrive
        // after the page was left; then the click is refused silently.
        if (page is not null)
            LockHint.Show(obstacle, page.playButton, TooltipSide.BOTTOM_LEFT);
        return false;
    }
}
