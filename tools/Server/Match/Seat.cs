namespace EmberAndOath.Server;

/// <summary>A user in a running match. Each has a clock of their own, because one game plays a round faster than another.</summary>
public sealed class Seat(User user)
{
    public User User => user;

    /// <summary>Their game holds the match and is sent what happens in it. After a lost link it has to ask for the state first.</summary>
    public bool IsPresent { get; set; }

    public bool HasAnsweredPing { get; set; } = true;

    /// <summary>Their game has shown the last round, so their time for the next one runs.</summary>
    public bool IsPlanning { get; private set; }

    public long TurnEndsAt { get; private set; }

    /// <summary>In a row.</summary>
    public int MissedRounds { get; set; }

    /// <summary>None as long as they fight.</summary>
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
