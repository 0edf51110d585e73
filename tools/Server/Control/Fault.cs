namespace EmberAndOath.Server;

public enum FaultType
{
    /// <summary>Handled and answered after a delay.</summary>
    LATE,

    /// <summary>Handled at once, and answered after a delay.</summary>
    HELD,

    /// <summary>Handled twice, as if another device of the player had been faster. The answer is that to the second request.</summary>
    REPEATED,

    /// <summary>Neither handled nor answered.</summary>
    LOST,

    /// <summary>Handled, but the answer is lost.</summary>
    UNANSWERED,

    /// <summary>Not handled, and answered with a result.</summary>
    REFUSED,

    /// <summary>Handled, and answered as a success whose payload can't be read.</summary>
    NONSENSE,

    /// <summary>Handled, and the caller's link is cut in place of the answer.</summary>
    CUT,

    /// <summary>Handled, but before the delayed answer the caller's whole record is pushed.</summary>
    OVERTAKEN,
}

/// <summary>What goes wrong with one request.</summary>
public sealed record Fault(FaultType Type, Result Result, TimeSpan Delay)
{
    public bool HoldsAnswer => Type is FaultType.HELD or FaultType.OVERTAKEN;

    public Reply? Spoil(Func<Reply> handle)
    {
        if (Type == FaultType.REPEATED)
            handle();
        Reply? reply = Type is FaultType.LOST or FaultType.REFUSED ? null : handle();
        return Type switch
        {
            FaultType.LATE or FaultType.HELD or FaultType.REPEATED or FaultType.OVERTAKEN => reply,
            FaultType.REFUSED => Reply.Ok.Refusing(Result),
            FaultType.NONSENSE => Reply.Text("{\"nonsense\": [<"),
            _ => null,
        };
    }
}
