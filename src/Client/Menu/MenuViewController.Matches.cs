namespace EmberAndOath.Client;

// Joins queues and online matches from the menu.
public sealed partial class MenuViewController
{
    private const int MOST_UNANSWERED = 3;

    private long offeredMatchId;
    private bool isReturning;

    private static Whereabouts Whereabouts => Screens.Get<Whereabouts>();

    public void JoinQueue(JoinQueueParams wish) => Whereabouts.GoElsewhere(() =>
    {
        AnalyticsController.Instance.UpdateDeckUserData();
        Screens.Get<InQueueViewController>().JoinQueueParams = wish;
        CallServer(call => PlayerLobbyModule.JoinQueue(
            wish.queueType, wish.force, wish.mapType, DeckUtils.GetBattleDeckCards(),
            wish.clan, wish.teammateUserIds, wish.eliminationMatchId, wish.notify,
            (result, matchId) =>
            {
                if (!call.IsWanted || Whereabouts.Place is not null)
                {
                    call.End();   // the draft has begun already
                }
                else if (result == PlayerLobbyModuleResult.ALREADY_IN_MATCH)
                {
                    call.End();
                    OfferRejoin(matchId, wish);
                }
                else if (result == PlayerLobbyModuleResult.CONNECTION_FAILED)
                {
                    call.WhenConnected(() => FindOutWhetherQueued(wish));
                }
                else if (call.Succeeded(result))
                {
                    Present<InQueueViewController>();
                }
            }));
    });

    /// <param name="afterError">Called when the player has closed the error.</param>
    public void MatchRejoin(long matchId, Action? afterError = null)
    {
        offeredMatchId = matchId;
        int unanswered = 0;
        // Not a call of the menu, which would drop it while it waits for another answer.
        ServerCall.Start(Whereabouts, call => PlayerMatchModule.GetResync(matchId, spectator: false,
            (result, settings, gameJson, turnActionsJson, turnTime) =>
            {
                unanswered = WebSocketManager.Instance.IsLinkOpen ? unanswered + 1 : 0;   // without a link, there can't be an answer
                if (result == PlayerMatchModuleResult.CONNECTION_FAILED && call.IsWanted && unanswered < MOST_UNANSWERED)
                {
                    call.AskAgain();   // the match goes on without the player
                    return;
                }

                bool isOver = result is PlayerMatchModuleResult.INVALID_DATA or PlayerMatchModuleResult.NOT_IN_MATCH;
                InformationController.Instance.RejoinMatchId = isOver ? 0 : matchId;   // after an error, the play button offers it again
                if (call.Succeeded(result == PlayerMatchModuleResult.SUCCESS, LocKey.MATCH_REJOIN_ERROR, afterError) && call.IsWanted)
                    MatchLoader.LoadOnlineMatch(matchId, settings!, gameJson!, turnActionsJson, turnTime, queueStartTime: 0, queueMap: null);
            }).CancelWith(SceneObject));
    }

    /// <summary>
    /// Asks whether to return to a match that still runs, but only once: afterwards the play button offers it. The returned wait ends when
    /// the player stays in the menu.
    /// </summary>
    public IWait OfferRunningMatch()
    {
        long matchId = InformationController.Instance.RejoinMatchId;
        if (matchId != 0 && matchId != offeredMatchId && matchId != PersistentData.GetLong(Variables.DECLINED_MATCH, 0) && Whereabouts.Place is null)
        {
            offeredMatchId = matchId;
            isReturning = true;
            AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH, () => MatchRejoin(matchId, Stay), no: () =>
            {
                PersistentData.SetLong(Variables.DECLINED_MATCH, matchId);
                PersistentData.Save();
                Stay();
            });
        }

        return Wait.While(() => isReturning);

        void Stay() => isReturning = false;
    }

    // Called if the answer to JoinQueue is lost.
    private void FindOutWhetherQueued(JoinQueueParams wish) => InQueueViewController.AskIfQueued(this, wish.queueType, (call, isQueued) =>
    {
        if (!call.IsWanted || Whereabouts.Place is not null)
            return;

        if (isQueued)
            Present<InQueueViewController>();
        else
            AlertViewController.Instance.Show(LocKey.ERROR_CONNECTION_FAILED,
                [AlertButton.Cancel(null, closeAlert: true), AlertButton.Retry(() => JoinQueue(wish), closeAlert: true)], backButtonCloses: false);
    });

    private void OfferRejoin(long matchId, JoinQueueParams wish) =>
        AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH, () => MatchRejoin(matchId), no: () =>
        {
            InformationController.Instance.RejoinMatchId = 0;   // queueing now gives that match up
            wish.force = true;
            JoinQueue(wish);
        });
}
