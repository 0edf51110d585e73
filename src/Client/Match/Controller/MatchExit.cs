namespace EmberAndOath.Client;

/// <summary>
/// The way out of the match; there is no way back in once it has begun. A match without a server is kept, so that it goes on from
/// the running round however the program ended.
/// </summary>
internal sealed class MatchExit(GameViewController match)
{
    private bool quittingGame, goingToMenu;

    public bool IsAdDue { get; private set; } = true;

    public bool IsLeaving => quittingGame || goingToMenu;

    public void Quit()
    {
        quittingGame = true;
        StopPlaying();
        match.mapBalloonHelpViewController.Hide();
        UIBalloonHelpViewController.Instance.Hide();
        if (!IsAdDue)
        {
            Leave();
            return;
        }

        IsAdDue = false;
        InterstitialAdController.Instance.ShowInterstitial(Leave);
    }

    public void GoToMenu()
    {
        if (goingToMenu)
            return;

        goingToMenu = true;
        StopPlaying();
        match.Mode.OnLeaving();
        match.Mode.LoadMenu();
    }

    /// <summary>The program starts anew and takes care of what comes next.</summary>
    public void HandleGameReset()
    {
        goingToMenu = true;
        StopPlaying();
    }

    public void UpdateSavefile()
    {
        // A match that is only watched must not take the place of the player's own.
        if (match.Game is not { } game || match.Mode.SaveKey is not { } key || Data.Instance.mockGame)
            return;

        if (!game.Finished && game.GetPointOfViewPlayer() is { Lost: false, Won: false, Surrendered: false })
        {
            SerializeGame(key);
            return;
        }

        PersistentData.DeleteKey(key);
        PersistentData.Save();
    }

    public void SaveBeforePause(bool isPaused)
    {
        if (isPaused)
            UpdateSavefile();
    }

    public void SerializeGame(string key)
    {
        Log.Info($"Serialize game to {key}");
        PersistentData.SetString(key, match.GameJsonAtBeginningOfTurn);
        PersistentData.Save();
    }

    private void Leave()
    {
        if (!match.IsActiveAndEnabled || goingToMenu)
            return;

        UpdateSavefile();
        GoToMenu();
    }

    private void StopPlaying()
    {
        GameTime.Scale = 1;   // a replay may be frozen, and what follows has to wait for time
        match.DestroyActions();
        match.ActivatePlayerTool(null);
        if (match.mapViewController != null)
            match.mapViewController.Stop();
    }
}
