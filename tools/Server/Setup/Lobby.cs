namespace EmberAndOath.Server;

/// <summary>A match among friends before it begins.</summary>
public sealed class Lobby(long matchId, GameSettings settings)
{
    public long MatchId => matchId;

    public GameSettings Settings => settings;

    /// <summary>The users whose clients aren't ready yet. Null until the host starts the match.</summary>
    public HashSet<long>? Awaited { get; set; }

    /// <summary>The scheduled start of the match. Setting it cancels the one before.</summary>
    public IDisposable? NextStep
    {
        get;
        set
        {
            field?.Dispose();
            field = value;
        }
    }

    public bool IsStarted => Awaited != null;

    public bool IsOpen => !IsStarted && settings.slotInfos.Any(slot => slot.slotState == SlotState.OPEN);

    public IEnumerable<long> UserIds => settings.slotInfos.Where(slot => slot.slotState == SlotState.HUMAN).Select(slot => slot.userId);

    public void CallOff()
    {
        Awaited = null;
        NextStep = null;
    }

    public bool HasSavedSeatFor(long userId) => FindSavedSeat(userId) >= 0;

    /// <summary>The seat that is saved for the user, or else the first open one; -1 when there is none.</summary>
    public int FindSeatFor(long userId) => FindSavedSeat(userId) is >= 0 and var saved
        ? saved
        : Array.FindIndex(settings.slotInfos, slot => slot.slotState == SlotState.OPEN);

    private int FindSavedSeat(long userId) =>
        Array.FindIndex(settings.slotInfos, slot => slot.slotState == SlotState.RESERVED && slot.userId == userId);
}
