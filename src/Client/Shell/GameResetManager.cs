namespace EmberAndOath.Client;

/// <summary>Starts the game anew when the player comes back after a long time: by then the menu tells of another world.</summary>
public sealed class GameResetManager : Singleton<GameResetManager>
{
    /// <summary>Seconds.</summary>
    public const float GAME_RESET_THRESHOLD = 300;

    public Signal gameResetEvent = new();

    private bool initialized, watchingAd;
    private long applicationPauseTime;

    /// <summary>The next pause is an advertisement's, however long it takes.</summary>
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

    // Nothing grows old before the first menu, or without a server.
    private void OnSceneLoaded(string scene) => initialized |= scene == Constants.MENU_SCENE;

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

    /// <summary>Back to the first picture, with the store as it is. Also the way to the sign-in when the session has ended.</summary>
    public void Reset()
    {
        Log.Info("GameResetManager do game reset");
        ConnectionManager.Instance.Shutdown();
        gameResetEvent.Invoke();
        HandIndicatorViewController.Instance?.Hide();
        Scenes.FindFirst<StartController>()?.Restart();
    }
}
