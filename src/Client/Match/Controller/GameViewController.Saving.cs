namespace EmberAndOath.Client;

/// <summary>Keeps a match without a server, so that it goes on from the running round however the program ended.</summary>
public sealed partial class GameViewController
{
    /// <summary>Saves the match, or forgets it once there is nothing left to play in it.</summary>
    public void UpdateSavefile()
    {
        // A match that is only watched must not take the place of the player's own.
        if (Game == null || Context is not (GameContext.LOCAL or GameContext.FIXED) || Data.Instance.mockGame)
            return;

        string key = Context == GameContext.FIXED ? Variables.FIXED_SAVEGAME_KEY : Variables.OFFLINE_SAVEGAME_KEY;
        if (!Game.Finished && Game.GetPointOfViewPlayer() is { Lost: false, Won: false, Surrendered: false })
        {
            SerializeGame(key);
            return;
        }

        PersistentData.DeleteKey(key);
        PersistentData.Save();
    }

    private void SerializeGame(string key)
    {
        Log.Info($"Serialize game to {key}");
        PersistentData.SetString(key, GameJsonAtBeginningOfTurn);
        PersistentData.Save();
    }

    private void SaveBeforePause(bool isPaused)
    {
        if (isPaused)
            UpdateSavefile();
    }
}
