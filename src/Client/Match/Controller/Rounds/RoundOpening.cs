using System.Collections;

namespace EmberAndOath.Client;

/// <summary>What happens between two rounds: the new order, news and advice, one after the other.</summary>
internal sealed class RoundOpening(GameViewController match)
{
    private const float PAUSE = 0.5f;

    private Routine? opening;
    private bool isIntroduced;

    public bool IsRunning => opening is { IsFinished: false };

    /// <summary>The player has been shown who he is in this match, or has missed it.</summary>
    public bool IsMatchIntroduced => isIntroduced || opening is { IsFinished: true };

    private Game Game => match.Game;

    /// <summary>Ends where it stands when another state of the match takes over, like all that the line of panels tells.</summary>
    public void Play()
    {
        opening?.Stop();
        opening = match.Panels.StartRoutine(Open());
    }

    private IEnumerator Open()
    {
        match.headerPlayerListViewController.SetHighlightedPlayer(0);
        match.gameMusicController.QueuePlanningMusic();
        if (match.cardDraftViewController.IsOpen())
            match.cardDraftViewController.ShowDismiss();
        Player? player = Game.GetLocalPlayer();
        bool isFirst = player != null && Game.RoundNumber == Game.FIRST_ROUND;
        if (isFirst)
            yield return Receive(match.startMatchAnimation, player!);
        yield return null;
        isIntroduced = true;
        match.UpdateUserInterface();
        if (isFirst)
            yield return match.Mode.Introduce();

        bool isReceived = player is { Lost: false, Surrendered: false } && Game is { RoundType: RoundType.ATTACK, AttackRoundNumber: > 1 };
        if (isReceived && SettingsController.StartTurnAnimation)
            match.startTurnViewController.Announce(player!);
        yield return Wait.Seconds(PAUSE);

        yield return match.headerPlayerListViewController._UpdateOrderAnimation(Game.GetPlayersInRoundOrder());
        yield return Wait.Seconds(PAUSE);

        if (player is { Lost: false, CommandCenter: { } center } && center.Owner != player)
            AlertViewController.Instance.Tell(LocKey.LOST_COMMAND_CENTER_MESSAGE);
        match.Mode.OnPlanningBegins();
        IWait? reading = isReceived ? Receive(match.startTurnViewController, player!) : null;
        if (!match.IsSimulating)   // where only computers are left, the next round may play already
            MakeRoomForPlans();
        match.warnedNoAttackActions = false;
        yield return reading;

        match.CardDeckView.UpdateEnergy();   // the panel that was to bring it may have missed its time
        if (player is { Lost: false, Surrendered: false } && !Game.Finished)
        {
            match.Mode.Advise();
            match.onboardingHintViewController.PrepareHints();
        }
    }

    private void MakeRoomForPlans()
    {
        match.roundSimulationView.Hide();
        if (SettingsController.SelectionAutofocus && match.GetTurnActionsForLocalPlayer().Count == 0)   // who is planning looks at something
            match.cameraController.ResetPositionAndZoom(animated: true);
    }

    /// <summary>The panel means something only to who can still plan this round, and hasn't begun with a card already.</summary>
    private IWait? Receive(IStartPanel panel, Player player)
    {
        if (!SettingsController.StartTurnAnimation)
            return null;

        int round = Game.RoundNumber;
        return match.Panels.Add(new MatchPanel
        {
            IsDue = () => Game.RoundNumber == round && match.CanMakeActions(player) && match.ActiveTool is not CardTool,
            Open = () => panel.Show(player),
            IsOpen = () => panel.IsOpen,
            Close = panel.Dismiss,
        });
    }
}
