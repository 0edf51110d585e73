using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Opens a round: shows the new order of players, then the panel with the new troops and energy, then advice.</summary>
internal sealed class RoundOpening(GameViewController match)
{
    private const float PAUSE = 0.5f;

    private Routine? opening;
    private bool isIntroduced;

    public bool IsRunning => opening is { IsFinished: false };

    /// <summary>The panel that introduces the player at the start of a match has closed, or wasn't shown.</summary>
    public bool IsMatchIntroduced => isIntroduced || opening is { IsFinished: true };

    /// <summary>The player has been told in this round that he has planned no attack.</summary>
    public bool HasWarnedOfNoAttack { get; set; }

    private Game Game => match.Game;

    public void Play()
    {
        opening?.Stop();
        opening = match.Panels.StartRoutine(Open());
    }

    /// <summary>Lets the player plan at once, because a resync has brought him into the middle of the round.</summary>
    /// <param name="generalSpeaks">False if the player has had the advice for this round already.</param>
    public void Skip(bool generalSpeaks)
    {
        isIntroduced = true;
        if (Game.Finished)
            return;

        match.cameraController.ShowsFights = match.IsOnlyWatched;   // the new state may have arrived while the last round was still played
        match.gameMusicController.QueuePlanningMusic();
        match.Mode.OnPlanningBegins();
        Advise(generalSpeaks);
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
            yield return QueuePanel(match.startMatchAnimation, player!);
        yield return null;
        isIntroduced = true;
        HasWarnedOfNoAttack = false;
        if (!match.IsSimulating)   // the next round may play already if only computer players are left
            MakeRoomForPlans();
        match.UpdateUserInterface();
        if (isFirst)
            yield return match.Mode.Introduce();

        bool hasStartPanel = player is { Lost: false, Surrendered: false } && Game is { RoundType: RoundType.ATTACK, AttackRoundNumber: > 1 };
        if (hasStartPanel && SettingsController.StartTurnAnimation)
            match.startTurnViewController.Announce(player!);
        yield return Wait.Seconds(PAUSE);

        yield return match.headerPlayerListViewController._UpdateOrderAnimation(Game.GetPlayersInRoundOrder());
        yield return Wait.Seconds(PAUSE);

        if (player is { Lost: false, CommandCenter: { } center } && center.Owner != player)
            AlertViewController.Instance.Tell(LocKey.LOST_COMMAND_CENTER_MESSAGE);
        match.Mode.OnPlanningBegins();
        IWait? startPanel = hasStartPanel ? QueuePanel(match.startTurnViewController, player!) : null;
        yield return startPanel;

        match.CardDeckView.UpdateEnergy();   // in case the panel that adds the new energy wasn't shown
        Advise(generalSpeaks: true);
    }

    private void Advise(bool generalSpeaks)
    {
        match.onboardingHintViewController.PrepareHints();
        if (generalSpeaks && !Game.Finished && Game.GetLocalPlayer() is { Lost: false, Surrendered: false })
            match.Mode.Advise();
    }

    // Before the player can choose a territory: if the map moved then, his next click would hit another one.
    private void MakeRoomForPlans()
    {
        match.roundSimulationView.Hide();
        match.cameraController.ShowsFights = match.IsOnlyWatched;   // for a spectator, the map would move to and fro in each round
        if (SettingsController.SelectionAutofocus)
            match.cameraController.ResetPositionAndZoom(animated: true);
    }

    // Skips the panel if the player has already ended his turn or begun to play a card.
    private IWait? QueuePanel(IStartPanel panel, Player player)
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
