namespace EmberAndOath.Client;

/// <summary>
/// Leaves the match, and saves it if it has a <see cref="MatchMode.SaveKey"/>. It is saved at the start of each round, so that it can be
/// continued even after the program was killed.
/// </summary>
internal sealed class MatchExit(GameViewController match)
{
    private bool quittingGame, goingToMenu;

    /// <summary>True until an advertisement was shown: there is at most one in a match.</summary>
    public bool IsAdDue { get; private set; } = true;

    public bool IsLeaving => quittingGame || goingToMenu;

    /// <summary>Saves the match and goes to the menu, after an advertisement if one is due.</summary>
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

    /// <summary>Called when the whole game restarts, which loads the next scene itself.</summary>
    public void HandleGameReset()
    {
        goingToMenu = true;
        StopPlaying();
    }

    /// <summary>Saves the match, or deletes its saved game once it is over for the player.</summary>
    public void UpdateSavefile()
    {
        // A match for development or of computer players must not overwrite the saved match of the player.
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
        GameTime.Scale = 1;   // a paused replay has set it to 0, which would stop the animations of what follows
        match.DestroyActions();
        match.Tools.Activate(null);
        if (match.mapViewController != null)
            match.mapViewController.Stop();
    }
}
