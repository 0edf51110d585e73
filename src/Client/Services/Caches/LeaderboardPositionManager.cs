namespace EmberAndOath.Client;

/// <summary>
/// Stores the positions that the player has seen whenever the game is paused or closed, so that leaderboards can show who has
/// moved since.
/// </summary>
public sealed class LeaderboardPositionManager : Singleton<LeaderboardPositionManager>
{
    private readonly Dictionary<string, long> positions = [];

    public void UpdatePosition(string leaderboard, string entryId, long position) => positions[$"{leaderboard}_{entryId}"] = position;

    public long GetBasePosition(string leaderboard, string entryId, long defaultPosition) =>
        PersistentData.GetLong($"{Variables.LEADERBOARD_BASE_POSITION}{leaderboard}_{entryId}", defaultPosition);

    protected override void OnEnable()
    {
        WhileEnabled.Listen(InformationController.Instance.OnInformationInitialized, positions.Clear);   // maybe another account's
        WhileEnabled.Listen(GameLoop.Paused, OnPaused);
        WhileEnabled.Listen(GameLoop.Quitting, () => OnPaused(true));   // closing the window doesn't pause the game first
    }

    private void OnPaused(bool isPaused)
    {
        if (!isPaused || positions.Count == 0)
            return;
        foreach ((string key, long position) in positions)
        {
            PersistentData.SetLong(Variables.LEADERBOARD_BASE_POSITION + key, position);
            Log.Info($"Updated base leaderboard position for {key} to {position}");
        }
        PersistentData.Save();
    }
}
