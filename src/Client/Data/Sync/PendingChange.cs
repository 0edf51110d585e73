namespace EmberAndOath.Client;

/// <summary>A request that changes the account and is on its way, with what the record said when it left.</summary>
internal sealed class PendingChange
{
    private readonly AccountChange change;
    private readonly Members sent;
    private readonly Func<bool>? isDone;
    private readonly Holdings before = new(Records.UserInfo);
    private readonly int timesReadBefore = Records.TimesRead;

    private PendingChange(AccountChange change, Members sent)
    {
        this.change = change;
        this.sent = sent;
        isDone = change.Watch?.Invoke(sent);
    }

    /// <summary>The record was read anew since the request left, and may have what was asked for already.</summary>
    public bool IsOvertaken => Records.TimesRead != timesReadBefore;

    /// <summary>Whether the records can tell that it is done.</summary>
    public bool CanBeTold => isDone is not null;

    /// <summary>As far as the records tell, which must have been read after the request.</summary>
    public bool IsDone => isDone?.Invoke() == true;

    private static InformationController Records => InformationController.Instance;

    /// <summary>None when nobody is signed in, or the request changes nothing.</summary>
    /// <param name="request">The kind of the message, or the path.</param>
    /// <param name="members">The message, or the object with what is sent.</param>
    public static PendingChange? Begin(string request, object? members) =>
        InformationController.SignedInUser is not null && AccountChange.Find(request) is { } change
            ? new PendingChange(change, new Members(members))
            : null;

    /// <summary>What the lost reply would have brought, as far as the record tells.</summary>
    public object? Tell(Type type) =>
        change.Reply is { } reply ? reply(sent)
        : type == typeof(RewardInfo) ? before.CompareWith(Records.UserInfo)
        : type == typeof(string) ? SharedJson.Write(Records.UserInfo)
        : null;
}
