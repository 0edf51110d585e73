using System.Collections;

namespace EmberAndOath.Client;

/// <summary>What happens between two rounds: the new order, news and advice, one after the other.</summary>
internal sealed class RoundOpening(GameViewController match)
{
    private const float PAUSE = 0.5f;

    private Routine? opening, reading;

    public bool IsRunning { get; private set; }

    /// <summary>The player has been shown who he is in this match.</summary>
    public bool IsMatchIntroduced { get; private set; }

    private Game Game => match.Game;

    public void Play()
    {
        opening?.Stop();
        opening = match.StartRoutine(Open());
    }

    /// <summary>Ends where it stands, because its players belong to a state of the match that is gone.</summary>
    public void Stop()
    {
        opening?.Stop();
        reading?.Stop();
        match.startTurnViewController.ButtonClick_Dismiss();
        match.startTurnViewController.Player = match.startMatchAnimation.Player = null;
        IsRunning = false;
        IsMatchIntroduced = true;
    }

    private IEnumerator Open()
    {
        IsRunning = true;
        match.headerPlayerListViewController.SetHighlightedPlayer(0);
        match.gameMusicController.QueuePlanningMusic();
        if (match.cardDraftViewController.IsOpen())
            match.cardDraftViewController.ShowDismiss();
        Player? player = Game.GetLocalPlayer();
        if (player != null && Game.RoundNumber == Game.FIRST_ROUND)
            yield return IntroduceMatch(player);
        yield return null;
        match.UpdateUserInterface();
        bool isReceived = player is { Lost: false, Surrendered: false } && Game is { RoundType: RoundType.ATTACK, AttackRoundNumber: > 1 };
        IStartPanel? news = isReceived && SettingsController.StartTurnAnimation ? match.startTurnViewController : null;
        news?.Announce(player!);
        yield return Wait.Seconds(PAUSE);

        yield return match.headerPlayerListViewController._UpdateOrderAnimation(Game.GetPlayersInRoundOrder());
        yield return Wait.Seconds(PAUSE);

        if (player is { Lost: false, CommandCenter: { } center } && center.Owner != player)
            AlertViewController.Instance.Tell(LocKey.LOST_COMMAND_CENTER_MESSAGE);
        match.Mode.OnPlanningBegins();
        reading = match.StartRoutine(Receive(news, player!));
        if (!match.IsSimulating)   // where only computers are left, the next round may play already
            MakeRoomForPlans();
        match.warnedNoAttackActions = false;
        yield return reading;

        match.CardDeckView.UpdateEnergy();   // the panel that was to bring it may have been switched off meanwhile
        if (player is { Lost: false, Surrendered: false } && !Game.Finished)
        {
            match.Mode.Advise();
            match.onboardingHintViewController.PrepareHints();
        }

        IsRunning = false;
    }

    private void MakeRoomForPlans()
    {
        match.roundSimulationView.Hide();
        if (SettingsController.SelectionAutofocus && match.GetTurnActionsForLocalPlayer().Count == 0)   // who is planning looks at something
            match.cameraController.ResetPositionAndZoom(animated: true);
    }

    private IEnumerator IntroduceMatch(Player player)
    {
        yield return Receive(match.startMatchAnimation, player);
        yield return null;
        IsMatchIntroduced = true;
        match.UpdateUserInterface();
        yield return match.Mode.Introduce();
    }

    // Good news come last: whoever has just read who has fallen, or that his headquarters is lost, sees them alone.
    private IEnumerator Receive(IStartPanel? panel, Player player)
    {
        if (panel == null || !SettingsController.StartTurnAnimation)
            yield break;

        yield return Wait.While(() => match.IsPresentingModal() || match.Ending.HasNotices || AlertViewController.Instance.IsOpen());
        if (player.Lost || player.Surrendered || Game.Finished)
            yield break;   // meanwhile, behind what he was reading

        panel.Player = player;
        panel.Show();
        yield return Wait.While(() => panel.IsOpen);
    }
}
