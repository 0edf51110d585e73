using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Brings sealed plans to the server, however often it takes, and asks for the player's own back.</summary>
internal sealed class RoundCommits(GameViewController match, OnlineMatch online) : Component
{
    /// <summary>With less time left a turn isn't offered back.</summary>
    private const float CANCEL_ACTIONS_MIN_TIME = 3;

    private const float SEND_AFTER = 0.5f, PATIENCE = 3;

    /// <summary>By user id: the player's own, and those of the computers that plan here.</summary>
    private readonly Dictionary<long, Routine> commitRoundActionsRoutines = [];

    private readonly MatchNotice commitActionsAnimation = MatchNotice.Build(match.hud.SceneObject, MatchNotice.AT_THE_SEAL, isBusy: true);
    private readonly WithdrawButton cancelTurnButton = WithdrawButton.Build(match.hud.SceneObject, match.ButtonClick_CancelRoundActions);
    private bool isCommitted, cancelingActions;

    private static long MatchId => Data.Instance.matchId;

    private static long LocalUserId => InformationController.LocalUserId;

    private static WaitingForPlayersViewController Waiting => Screens.Get<WaitingForPlayersViewController>();

    public void Commit(long userId) => commitRoundActionsRoutines[userId] =
        StartRoutine(_CommitRoundActions(userId, match.Plans[userId], online.PlannedRound, showSpinner: userId == LocalUserId));

    /// <summary>For a plan that the server has already, unless it is on its way there again.</summary>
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
                StopOwn();   // or a retry would commit the plan that is open again
                online.OnTurnWithdrawn();
            }
            else if (result == PlayerMatchModuleResult.CONNECTION_FAILED)
            {
                // Perhaps only the answer was lost. Then the server no longer has the plan that is still sealed here.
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
        && match.OnlineTimer > CANCEL_ACTIONS_MIN_TIME && !match.ObjectiveInfoMode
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
            yield return Wait.While(() => showSpinner && cancelingActions);   // it would arrive after the wish to have it back
            PlayerMatchModuleResult? answer = null;
            PlayerMatchModule.CommitRoundActions(MatchId, roundNumber, userId, RulesJson.Write(actions), (result, gameJson, turnActionsJson) =>
            {
                if (result == PlayerMatchModuleResult.NEED_RESYNC)
                    online.Connection.Resync(gameJson!, turnActionsJson);   // which stops this routine
                else
                    answer = result;
            }).CancelWith(SceneObject);
            yield return Wait.Until(() => answer != null);

            if (answer == PlayerMatchModuleResult.SUCCESS)
                break;
            if (answer == PlayerMatchModuleResult.NOT_IN_MATCH)
            {
                AlertViewController.Instance.Tell(LocKey.MATCH_ALREADY_FINISHED, match.Quit);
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
            yield return Wait.While(() => match.OnlineTimer > 0);
            yield return Wait.Seconds(PATIENCE);
        }
        while (match.OnlineTimer > 0);   // after a rejoin it may not have been running yet

        if (match.Game.GetLocalPlayer() is { Surrendered: false } && !match.Exit.IsLeaving)
            Waiting.Show(match, online);
    }
}
