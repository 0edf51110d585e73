namespace EmberAndOath.Client;

/// <summary>Plays a recorded match round after round, at the viewer's speed, and steps back and forth in it.</summary>
public sealed class ReplayViewController(GameViewController gameViewController) : Component
{
    public const float DELAY_BETWEEN_TURNS = 3;

    public static readonly IReadOnlyList<float> SPEEDS = [0.5f, 1, 2, 4];

    private ReplayRecord record = null!;
    private float playSpeed = 1;
    private bool isRunning;

    public ReplayView view { get; } = new();

    /// <summary>How many of the recorded rounds have been played.</summary>
    public int currentPosition { get; private set; }

    public int lastPosition => record.LastPosition;

    // After the round that decides the match, the actions that were left of it stay in the queue.
    private bool IsInRound => gameViewController.Queue.Count > 0 && !gameViewController.Game.Finished;

    public void Initialize()
    {
        record = new ReplayRecord(Data.Instance.matchActions ?? [], gameViewController.mapViewController.MapData);
        record.Check();
        record.Keep(0, gameViewController.Game);
        gameViewController.modePanels.AddChild(ReplayLayout.Build(view));
        gameViewController.modePanels.AddChild(new MapCover(gameViewController.cameraController) { Place = ReplayLayout.BAR });
        view.playButton.onClick += ButtonClick_Play;
        view.pauseButton.onClick += ButtonClick_Pause;
        view.previousButton.onClick += ButtonClick_PreviousTurn;
        view.nextButton.onClick += ButtonClick_NextTurn;
        view.speed.onValueChanged += DropdownChange_ChangePlaySpeed;
        view.Show();

        WhileAlive.Listen(EventsManager.Instance.OnRoundStarted, OnRoundStarted);
        WhileAlive.Listen(EventsManager.Instance.OnPlayerWon, OnPlayerWonOrLost);
        WhileAlive.Listen(EventsManager.Instance.OnPlayerLost, OnPlayerWonOrLost);
        WhileAlive.Listen(gameViewController.MapModeChanged, HideWhileObjectiveIsShown);
    }

    public void ButtonClick_Play()
    {
        if (currentPosition >= lastPosition)
            return;

        StopAllRoutines();
        GameTime.Scale = playSpeed;
        if (!IsInRound)
            PlayRound();
        Show(running: true);
    }

    public void ButtonClick_Pause()
    {
        StopAllRoutines();
        if (IsInRound)
            GameTime.Scale = 0;
        Show(running: false);
    }

    public void ButtonClick_PreviousTurn()
    {
        if (IsInRound)
            Seek(currentPosition);
        else if (currentPosition > 0)
            Seek(currentPosition - 1);
    }

    public void ButtonClick_NextTurn()
    {
        if (currentPosition < lastPosition)
            Seek(currentPosition + 1);
    }

    /// <summary>A paused replay gets the new speed when it goes on.</summary>
    public void DropdownChange_ChangePlaySpeed(int index)
    {
        playSpeed = index >= 0 && index < SPEEDS.Count ? SPEEDS[index] : 1;
        if (GameTime.Scale != 0)
            GameTime.Scale = playSpeed;
    }

    public void Seek(int position)
    {
        Log.Info($"Seek to position={position}");
        string snapshot = record.GetSnapshot(position);
        currentPosition = position;
        StopAllRoutines();
        gameViewController.ApplyResync(snapshot, null, showMessage: false);
        GameTime.Scale = playSpeed;
        Show(running: false);
    }

    protected override void OnDestroy() => GameTime.Scale = 1;

    private void OnRoundStarted(Game game)
    {
        currentPosition = game.RoundNumber - Game.FIRST_ROUND;

        // The last steps of a round need no game time, so this can be called even while the replay is paused.
        Show(running: isRunning && currentPosition > 0 && currentPosition < lastPosition);
        if (!isRunning)
            return;

        Log.Info("Play turn after delay");
        StopAllRoutines();
        StartRoutine(Routines.After(DELAY_BETWEEN_TURNS, PlayRound));
    }

    private void OnPlayerWonOrLost(Game game, Player player)
    {
        if (!game.Finished)
            return;

        currentPosition = Math.Min(game.RoundNumber, lastPosition);
        Show(running: false);
    }

    private void PlayRound()
    {
        if (gameViewController.Exit.IsLeaving)
            return;

        record.Keep(currentPosition, gameViewController.Game);   // not when the round starts: the last action before it is still running then
        gameViewController.SimulateRound(record.ReadRound(currentPosition));
    }

    private void HideWhileObjectiveIsShown()
    {
        if (gameViewController.ObjectiveInfoMode)
            view.Hide(null);
        else
            view.Show();
    }

    private void Show(bool running)
    {
        isRunning = running;
        view.Show(running, gameViewController.Game.AttackRoundNumber, currentPosition, lastPosition);
    }
}
