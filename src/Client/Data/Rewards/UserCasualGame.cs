namespace EmberAndOath.Client;

/// <summary>The player's progress in the casual game's rewards.</summary>
public sealed class UserCasualGame
{
    public long userId;
    public long lastPlayedDate;

    /// <summary>Also the index of the next reward.</summary>
    public int matchesComplete;

    private long AvailableDate => lastPlayedDate + Constants.CASUAL_GAME_COOLDOWN_IN_SECONDS * ServerClock.SECOND;

    public bool IsAvailable() => AvailableDate < ServerClock.Now;

    public int GetSecondsUntilAvailable() => ServerClock.SecondsUntil(AvailableDate);

    public bool RewardsClaimed() => matchesComplete >= InformationController.Instance.GameData.casualGameRewardsList.Count;
}
