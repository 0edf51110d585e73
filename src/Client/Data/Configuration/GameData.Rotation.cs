namespace EmberAndOath.Client;

// The game modes take turns. The server tells where the rotation stood; from there it is counted on here.
public sealed partial class GameData
{
    private long RotationDuration => gameModeRotationDurationMinutes * ServerClock.MINUTE;

    /// <summary>To be called before the rotation is read.</summary>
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

    /// <summary>0 when it is on now, and when it never comes.</summary>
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
