namespace EmberAndOath.Client;

/// <summary>Restarts the game when the player comes back after a long pause, because what the menu shows is outdated by then.</summary>
public sealed class GameResetManager : Singleton<GameResetManager>
{
    /// <summary>Seconds.</summary>
    public const float GAME_RESET_THRESHOLD = 300;

    public Signal gameResetEvent = new();

    private bool initialized, watchingAd;
    private long applicationPauseTime;

    /// <summary>Ignores the next pause, however long it is, because an advertisement causes it.</summary>
    public void DisableAfterAdWatched() => watchingAd = true;

    protected override void Start()
    {
        Scenes.Loaded += OnSceneLoaded;
        GameLoop.Paused += OnPaused;
        WhileAlive.Listen(AdController.Instance.OnLeavingForAd, DisableAfterAdWatched);
    }

    protected override void OnDestroy()
    {
        Scenes.Loaded -= OnSceneLoaded;
        GameLoop.Paused -= OnPaused;
        base.OnDestroy();
    }

    // Until the online menu has been opened once, there is nothing that could be outdated.
    private void OnSceneLoaded(string scene)
    {
        if (scene == Constants.MENU_SCENE)
            initialized = true;
    }

    private void OnPaused(bool isPaused)
    {
        if (!initialized)
            return;

        Log.Info($"GameResetManager on application pause: {isPaused}");
        long now = TimeUtils.GetTimestamp(withOffset: true);
        if (isPaused)
        {
            applicationPauseTime = now;
        }
        else if (watchingAd)
        {
            Log.Info("GameResetManager ignoring reset because we were watching an ad");
            watchingAd = false;
        }
        else if (applicationPauseTime >= 1 && now - applicationPauseTime > GAME_RESET_THRESHOLD * 1000)
        {
            Reset();
        }
    }

    /// <summary>
    /// Restarts at the loading screen, without deleting stored data. When the session has ended, this leads to the sign-in.
    /// </summary>
    public void Reset()
    {
        Log.Info("GameResetManager do game reset");
        ConnectionManager.Instance.Shutdown();
        gameResetEvent.Invoke();
        HandIndicatorViewController.Instance?.Hide();
        Scenes.FindFirst<StartController>()?.Restart();
    }
}
