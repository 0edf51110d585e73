using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Sends the plans of ended turns to the server until it has them, and takes back the player's own when he asks for it.</summary>
internal sealed class RoundCommits(GameViewController match, OnlineMatch online) : Component
{
    /// <summary>The seconds of planning that must be left so that the player can take back his turn.</summary>
    private const float CANCEL_ACTIONS_MIN_TIME = 3;

    private const float SEND_AFTER = 0.5f, PATIENCE = 3;

    /// <summary>By user id: for the player's own plan, and for those of the computer players for whom this client plans.</summary>
    private readonly Dictionary<long, Routine> commitRoundActionsRoutines = [];

    private readonly MatchNotice commitActionsAnimation =
        MatchNotice.Build(match.modePanels.SceneObject, MatchNotice.AT_THE_SEAL, isBusy: true);
    private readonly WithdrawButton cancelTurnButton =
        WithdrawButton.Build(match.modePanels.SceneObject, match.ButtonClick_CancelRoundActions);
    private bool isCommitted, cancelingActions;

    private static long MatchId => Data.Instance.matchId;

    private static long LocalUserId => InformationController.LocalUserId;

    private static WaitingForPlayersViewController Waiting => Screens.Get<WaitingForPlayersViewController>();

    public void Commit(long userId) => commitRoundActionsRoutines[userId] =
        StartRoutine(_CommitRoundActions(userId, match.Plans[userId], online.PlannedRound, showSpinner: userId == LocalUserId));

    /// <summary>Waits for the round after a plan that the server already has, unless that plan is being sent again.</summary>
    public void AwaitOthers()
    {
        if (!commitRoundActionsRoutines.ContainsKey(LocalUserId))
            commitRoundActionsRoutines[LocalUserId] = StartRoutine(WaitForRound());
    }

    public void CancelRoundActions(Action<PlayerMatchModuleResult>? onFailure)
    {
        if (cancelingActions)
            return;

        cancelingActions = true;
        List<PlayerAction> sealedPlan = match.Plans[LocalUserId];
        PlayerMatchModule.CancelRoundActions(MatchId, LocalUserId, match.Game.RoundNumber, result =>
        {
            cancelingActions = false;
            if (IsDestroyed || match.Exit.IsLeaving)
                return;

            if (result != PlayerMatchModuleResult.SUCCESS)
                onFailure?.Invoke(result);
            if (match.Plans[LocalUserId] != sealedPlan)
                return;

            if (result == PlayerMatchModuleResult.SUCCESS)
            {
                StopOwn();   // or a retry would send the plan that the player can change again
                online.OnTurnWithdrawn();
            }
            else if (result == PlayerMatchModuleResult.CONNECTION_FAILED)
            {
                // Perhaps only the answer was lost, and the server has dropped the plan. So it is sent once more.
                StopOwn();
                Commit(LocalUserId);
            }
        });
    }

    public void Stop()
    {
        StopOwn();
        StopAllRoutines();
        commitRoundActionsRoutines.Clear();
    }

    protected override void Update() => cancelTurnButton.IsOffered = isCommitted && !cancelingActions
        && match.Mode.OnlineTimer > CANCEL_ACTIONS_MIN_TIME && !match.ObjectiveInfoMode
        && match.Game.GetLocalPlayer() is { Surrendered: false } player && match.CanCancelActions(player);

    private void StopOwn()
    {
        if (commitRoundActionsRoutines.Remove(LocalUserId, out Routine? own))
            own.Stop();
        isCommitted = false;
        commitActionsAnimation.Hide(null);
        if (Waiting.IsOpen())
            Waiting.Close();
    }

    private IEnumerator _CommitRoundActions(long userId, List<PlayerAction> actions, int roundNumber, bool showSpinner)
    {
        if (showSpinner)
            commitActionsAnimation.Show(LocKey.SENDING_ACTIONS);
        while (true)
        {
            yield return Wait.Seconds(SEND_AFTER);
            yield return Wait.While(() => showSpinner && cancelingActions);   // or the plan would arrive after the request to take it back
            PlayerMatchModuleResult? answer = null;
            online.Connection.ExpectState();
            PlayerMatchModule.CommitRoundActions(MatchId, roundNumber, userId, RulesJson.Write(actions), (result, gameJson, turnActionsJson) =>
            {
                if (!online.Connection.TakeState(result, gameJson, turnActionsJson))   // otherwise this routine has been stopped
                    answer = result;
            }).CancelWith(SceneObject);
            yield return Wait.Until(() => answer != null);

            if (answer == PlayerMatchModuleResult.SUCCESS)
                break;
            if (answer == PlayerMatchModuleResult.NOT_IN_MATCH)
            {
                AlertViewController.Instance.Tell(LocKey.MATCH_ALREADY_FINISHED, match.Exit.Quit);
                yield break;
            }

            if (showSpinner)
                commitActionsAnimation.Show(LocKey.SENDING_ACTIONS_ERROR);
        }

        if (!showSpinner)
            yield break;

        commitActionsAnimation.Hide(null);
        yield return WaitForRound();
    }

    private IEnumerator WaitForRound()
    {
        isCommitted = true;
        do
        {
            yield return Wait.While(() => match.Mode.OnlineTimer > 0);
            yield return Wait.Seconds(PATIENCE);
        }
        while (match.Mode.OnlineTimer > 0);   // after the player has rejoined, the timer may have started only meanwhile

        if (match.Game.GetLocalPlayer() is { Surrendered: false } && !match.Exit.IsLeaving)
            Waiting.Show(match, online);
    }
}
