namespace EmberAndOath.Client;

// Game modes are available in turns. The server sends the rotation's position at one time; the later ones are computed here.
public sealed partial class GameData
{
    private long RotationDuration => gameModeRotationDurationMinutes * ServerClock.MINUTE;

    /// <summary>Must be called before the rotation is read.</summary>
    public void UpdateGameModeRotation()
    {
        long elapsed = GetServerTimestamp() - lastGameModeRotationTimestamp;
        if (RotationDuration <= 0 || gameModeRotationList.Count == 0 || elapsed <= RotationDuration)
            return;
        long turns = (elapsed - 1) / RotationDuration;   // an entry still holds in the millisecond at which it ends
        gameModeRotationPosition = (int)((gameModeRotationPosition + turns) % gameModeRotationList.Count);
        lastGameModeRotationTimestamp += turns * RotationDuration;
    }

    public bool IsGameModeAvailable(QueueType queueType) => TurnsUntil(queueType) == 0;

    /// <summary>0 if the mode is available now, and also if it never is.</summary>
    public int GetRemainingTimeUntilGameModeAvailableSeconds(QueueType queueType) => TurnsUntil(queueType) is int turns and > 0
        ? ServerClock.SecondsBetween(GetServerTimestamp(), lastGameModeRotationTimestamp + turns * RotationDuration)
        : 0;

    private int? TurnsUntil(QueueType queueType)
    {
        int count = gameModeRotationList.Count;
        for (int turns = 0; turns < count; turns++)
            if (gameModeRotationList.ElementAtOrDefault((gameModeRotationPosition + turns) % count)?.Contains(queueType) == true)
                return turns;
        return null;
    }
}
