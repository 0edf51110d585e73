/*
 * Leads from the end of one round into the planning of the next. OnRoundDidStart announces the
 * round, takes the snapshot and saves, then starts AnimateRoundStart if animation is wanted. That
 * routine waits in turn for the introduction of the match, the new player order and the news panel
 * before it gives advice. Receive holds a panel back until nothing else demands attention, and
 * returns once it is closed. RoundStartAnimating marks the time in which the routine runs.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>What happens between two rounds: the new order, news and advice, one after the other.</summary>
public sealed partial class GameViewController
{
    private const float PAUSE = 0.5f, HINT_TIME = 3;

    /// <summary>
    /// Kept so that the next round can stop an introduction that is still waiting for a panel or a
    /// pause.
    /// </summary>
    private Routine? roundStart;

    public bool RoundStartAnimating { get; private set; }

    public bool MatchStartAnimationDone { get; private set; }

    private static GeneralViewController General => Scenes.FindFirst<GeneralViewController>()!;

    public void OnRoundDidStart(bool animateRoundStart)
    {
        Log.Info("OnRoundDidStart");
        EventsManager.Instance.OnRoundStarted.Invoke(Game);
        // Must come before saving, because SerializeGame writes this text and not the live game;
        // otherwise the save would hold the previous round.
        GameJsonAtBeginningOfTurn = Game.Write();
        UpdateSavefile();
        if (!animateRoundStart)
            return;

        // A stopped routine never reaches the line that clears RoundStartAnimating; its successor
        // sets the flag again and clears it at its own end.
        roundStart?.Stop();
        roundStart = StartRoutine(AnimateRoundStart());
    }

    public string GetRoundTitle() => RoundTitle.Write(Game.AttackRoundNumber, Game.gameSettings.maxAttackRounds);

    private IEnumerator AnimateRoundStart()
    {
        RoundStartAnimating = true;
        headerPlayerListViewController?.SetHighlightedPlayer(0);
        gameMusicController?.QueuePlanningMusic();
        Player? player = Game.GetLocalPlayer();
        if (player != null && Game.RoundNumber == Game.FIRST_ROUND)
            yield return AnimateMatchStart(player);
        yield return null;
        UpdateUserInterface();
        // A missing player fails the first pattern, so there is no news for him and the player!
        // below is never used as null. Attack round 1 brings no news, attack round 2 does.
        bool isReceived = player is { Lost: false, Surrendered: false } && Game is { RoundType: RoundType.ATTACK, AttackRoundNumber: > 1 };
        IStartPanel? news = isReceived && SettingsController.StartTurnAnimation ? startTurnViewController : null;
        news?.Announce(player!);
        yield return Wait.Seconds(PAUSE);

        if (headerPlayerListViewController != null)
            yield return headerPlayerListViewController._UpdateOrderAnimation(Game.GetPlayersInRoundOrder());
        yield return Wait.Seconds(PAUSE);

        if (player is { Lost: false, CommandCenter: { } center } && center.Owner != player)
            AlertViewController.Instance.Show(LocKey.LOST_COMMAND_CENTER_MESSAGE, [AlertButton.Ok(null, closeAlert: true)], backButtonCloses: true);
        // Runs beside this routine, so the map is made ready while the panel still waits; the
        // later yield joins the two before any advice appears. An alert opened just above delays
        // the panel until it is closed.
        Routine reading = StartRoutine(Receive(news, player!));
        if (!IsSimulating)   // where only computers are left, the next round may play already
            MakeRoomForPlans();
        warnedNoAttackActions = false;
        yield return reading;

        if (player is { Lost: false } && !Game.Finished && RoundLimit.GetAdvice(Context, Game.gameSettings.maxAttackRounds, Game.AttackRoundNumber) is { } advice)
            General.ShowGeneral(advice, hideOnClick: true, catchClicks: true);
        RoundStartAnimating = false;
    }

    private void MakeRoomForPlans()
    {
        roundSimulationView?.Hide();
        // With one order already planned, the camera stays where it is.
        if (SettingsController.SelectionAutofocus && GetTurnActionsForLocalPlayer().Count == 0)   // who is planning already looks at something
            cameraController.ResetPositionAndZoom(animated: true);
    }

    private IEnumerator AnimateMatchStart(Player player)
    {
        yield return Receive(startMatchAnimation, player);
        yield return null;
        // Also reached with the animation switched off, since Receive then ends at once.
        MatchStartAnimationDone = true;
        UpdateUserInterface();
        if (Context == GameContext.CHALLENGE)
        {
            // The challenge waits until this is closed, however long that takes; other matches,
            // except the tutorial, give their hints a fixed three seconds.
            General.ShowGeneral(Localization.Say(LocKey.CHALLENGE_STALINGRAD_OBJECTIVE), hideOnClick: true, catchClicks: true);
            yield return Wait.While(General.IsVisible);
        }
        else if (Context != GameContext.TUTORIAL)
        {
            ShowObjectiveHint();
            ShowYourTeamHint();
            yield return Wait.Seconds(HINT_TIME);
        }
    }

    // Good news come last: whoever has just read who has fallen, or that his headquarters is lost, sees them alone.
    private IEnumerator Receive(IStartPanel? panel, Player player)
    {
        if (panel == null || !SettingsController.StartTurnAnimation)
            yield break;

        yield return Wait.While(() => IsPresentingModal() || fallen.Count > 0 || AlertViewController.Instance.IsOpen());
        panel.Player = player;
        panel.Show();
        yield return Wait.While(() => panel.IsOpen);
    }
}
