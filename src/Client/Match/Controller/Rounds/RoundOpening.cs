using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// Opens a round. The player can plan as soon as the round before has left the map; everything else is shown while he plans. The next round may play
/// before that is over, for instance if only computer players are left. Then the steps that would disturb it are left out.
/// </summary>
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

    private Player? Player => Game.GetLocalPlayer();

    private bool HasIncome =>
        Player is { Lost: false, Surrendered: false } && Game is { RoundType: RoundType.ATTACK, AttackRoundNumber: > 1 };

    /// <summary>Is called by the action that has ended the round before, which is still in the queue then, and at the start of a match.</summary>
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
        match.Mode.OnRoundOpened();
        Advise(generalSpeaks);
    }

    private IEnumerator Open()
    {
        HasWarnedOfNoAttack = false;
        match.gameMusicController.QueuePlanningMusic();
        yield return Player is not null && Game.RoundNumber == Game.FIRST_ROUND ? Introduce() : ClearMap();
        yield return ShowOrder();
        if (Player is { Lost: false, CommandCenter: { } center } && center.Owner != Player)
            AlertViewController.Instance.Tell(LocKey.LOST_COMMAND_CENTER_MESSAGE);
        if (!match.IsSimulating)
            match.Mode.OnRoundOpened();   // before the income's panel, since the time runs while the player reads
        yield return ShowIncome();
        Advise(generalSpeaks: !match.IsSimulating);
    }

    // In the first round the player can plan from the start, so the map stays as it is.
    private IEnumerator Introduce()
    {
        yield return QueuePanel(match.startMatchAnimation);
        yield return null;
        isIntroduced = true;
        if (match.ActiveTool is not CardTool)   // he may have taken up a card meanwhile
            match.UpdateUserInterface();   // also opens the card draft, which has waited for this
        yield return match.Mode.Introduce();
    }

    // The map moves as early as possible, or the player's first click could hit another territory than he meant.
    private IEnumerator ClearMap()
    {
        if (match.cardDraftViewController.IsOpen())
            match.cardDraftViewController.ShowDismiss();
        yield return null;   // the action that has called Play leaves the queue only now
        isIntroduced = true;
        if (!match.IsSimulating)
        {
            match.headerPlayerListViewController.SetHighlightedPlayer(0);
            match.roundSimulationView.Hide();
            match.cameraController.ShowsFights = match.IsOnlyWatched;   // for a spectator, the map would move to and fro in each round
            if (SettingsController.SelectionAutofocus)
                match.cameraController.ResetPositionAndZoom(animated: true);
        }

        match.UpdateUserInterface();   // gives the player his tool
    }

    private IEnumerator ShowOrder()
    {
        if (HasIncome && SettingsController.StartTurnAnimation)
            match.startTurnViewController.HoldIncomeBack(Player!);   // now, or he would see it in the gauges before its panel comes
        yield return Wait.Seconds(PAUSE);
        yield return match.headerPlayerListViewController._UpdateOrderAnimation(Game.GetPlayersInRoundOrder());
        yield return Wait.Seconds(PAUSE);
    }

    private IEnumerator ShowIncome()
    {
        yield return HasIncome ? QueuePanel(match.startTurnViewController) : null;
        match.CardDeckView.UpdateEnergy();   // or the income would stay held back if the panel wasn't shown
    }

    private void Advise(bool generalSpeaks)
    {
        match.onboardingHintViewController.PrepareHints();
        if (generalSpeaks && !Game.Finished && Player is { Lost: false, Surrendered: false })
            match.Mode.Advise();
    }

    // Skips the panel if the player has already ended his turn or begun to play a card.
    private IWait? QueuePanel(IStartPanel panel)
    {
        if (!SettingsController.StartTurnAnimation)
            return null;

        int round = Game.RoundNumber;
        Player player = Player!;
        return match.Panels.Add(new MatchPanel
        {
            IsDue = () => Game.RoundNumber == round && match.CanMakeActions(player) && match.ActiveTool is not CardTool,
            Open = () => panel.Show(player),
            IsOpen = () => panel.IsOpen,
            Close = panel.Dismiss,
        });
    }
}
