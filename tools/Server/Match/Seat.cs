namespace EmberAndOath.Server;

/// <summary>A user in a running match. Each has a clock of its own, because clients take different times to show a round.</summary>
public sealed class Seat(User user)
{
    public User User => user;

    /// <summary>The user's client is sent what happens in the match. After a lost link, it has to ask for the state first.</summary>
    public bool IsPresent { get; set; }

    public bool HasAnsweredPing { get; set; } = true;

    /// <summary>The user's client has shown the last round, so the time for the next one runs.</summary>
    public bool IsPlanning { get; private set; }

    public long TurnEndsAt { get; private set; }

    /// <summary>In a row.</summary>
    public int MissedRounds { get; set; }

    /// <summary>Null as long as the user plays.</summary>
    public MatchResultData? Result { get; set; }

    public void AwaitPlayback(long latestTurnEnd)
    {
        IsPlanning = false;
        TurnEndsAt = latestTurnEnd;
    }

    public void BeginPlanning(long turnEnd)
    {
        if (!IsPlanning)
        {
            IsPlanning = true;
            TurnEndsAt = Math.Min(TurnEndsAt, turnEnd);
        }
    }

    public int SecondsLeft(long now) => (int)Math.Max(0, Math.Ceiling((TurnEndsAt - now) / 1000.0));
}
