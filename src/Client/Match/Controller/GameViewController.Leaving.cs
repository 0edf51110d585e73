namespace EmberAndOath.Client;

/// <summary>The way out of the match. There is no way back in once it has begun.</summary>
public sealed partial class GameViewController
{
    private bool quittingGame, goingToMenu;

    /// <summary>An advertisement comes at most once a match.</summary>
    public bool ShowAdOnQuit { get; private set; } = true;

    private bool IsLeaving => quittingGame || goingToMenu;

    /// <summary>Leaves the match as it is, after an advertisement if one is due.</summary>
    public void Quit()
    {
        quittingGame = true;
        StopPlaying();
        mapBalloonHelpViewController.Hide();
        Scenes.FindFirst<UIBalloonHelpViewController>()?.Hide();
        if (!ShowAdOnQuit)
        {
            Leave();
            return;
        }

        ShowAdOnQuit = false;
        PlatformServices.Advertising.ShowInterstitial(Leave);
    }

    public void GoToMenu()
    {
        if (goingToMenu)
            return;

        goingToMenu = true;
        StopPlaying();
        GameTime.Scale = 1;
        MenuLoader.Load();
    }

    public void DestroyActions()
    {
        actionQueue.ForEach(view => view.SceneObject.Destroy());
        actionQueue.Clear();
        DestroyPreviews();
    }

    protected override void OnEnable()
    {
        GameLoop.Paused += SaveBeforePause;
        if (GameResetManager.HasInstance)
            GameResetManager.Instance.gameResetEvent += HandleGameReset;
    }

    protected override void OnDisable()
    {
        GameLoop.Paused -= SaveBeforePause;
        if (GameResetManager.HasInstance)
            GameResetManager.Instance.gameResetEvent -= HandleGameReset;
    }

    private void Leave()
    {
        if (destroyed || goingToMenu)
            return;

        UpdateSavefile();
        GoToMenu();
    }

    // The program starts anew and takes care of what comes next.
    private void HandleGameReset()
    {
        goingToMenu = true;
        StopPlaying();
    }

    private void StopPlaying()
    {
        DestroyActions();
        ActivatePlayerTool(null);
        if (mapViewController != null)
            mapViewController.Stop();
    }
}
