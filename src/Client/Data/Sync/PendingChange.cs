namespace EmberAndOath.Client;

/// <summary>A request that changes the account and isn't answered yet, with the state of the records when it was sent.</summary>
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

    /// <summary>The record was read again since the request was sent, so it may already contain the result.</summary>
    public bool IsOvertaken => Records.TimesRead != timesReadBefore;

    /// <summary>Whether the records show if the request was carried out.</summary>
    public bool IsInRecords => isDone is not null;

    /// <summary>Whether the server has carried out the request. The records must have been read after it was sent.</summary>
    public bool IsDone => isDone?.Invoke() == true;

    private static InformationController Records => InformationController.Instance;

    /// <summary>Returns null if nobody is signed in, or if the request changes nothing.</summary>
    /// <param name="request">The type of the message, or the path.</param>
    /// <param name="members">The message, or the object with the values that are sent.</param>
    public static PendingChange? Begin(string request, object? members) =>
        InformationController.SignedInUser is not null && AccountChange.Find(request) is { } change
            ? new PendingChange(change, new Members(members))
            : null;

    /// <summary>Creates the payload of the lost answer from the records.</summary>
    public object? RecreateReply(Type type) =>
        change.Reply is { } reply ? reply(sent)
        : type == typeof(RewardInfo) ? before.CompareWith(Records.UserInfo)
        : type == typeof(string) ? SharedJson.Write(Records.UserInfo)
        : null;
}
