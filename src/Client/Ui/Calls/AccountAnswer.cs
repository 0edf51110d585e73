namespace EmberAndOath.Client;

/// <summary>
/// The answer to a request that changes the account. If it is lost, or if the player's record has changed since the request was
/// sent, the game can't know whether its record contains the change. Then the record is fetched before the answer is handled.
/// </summary>
internal sealed class AccountAnswer<TResult>(ServerCall call, AccountChange change, Members sent, Answer<TResult> answer) : Answer<TResult>
    where TResult : struct, Enum
{
    private readonly Holdings before = new(Records.UserInfo);
    private readonly int timesRead = Records.TimesRead;
    private readonly Func<bool>? isDone = change.Watch?.Invoke(sent);

    private static InformationController Records => InformationController.Instance;

    public override void Give(TResult result, string? payload, string name)
    {
        if (result.Equals(CommonResults<TResult>.CONNECTION_FAILED))
        {
            call.FetchRecord(() => GiveLost(result, name));
        }
        else if (Records.TimesRead != timesRead)
        {
            call.FetchRecord(() => Records.KeepAsRead(() => answer.Give(result, payload, name)));
        }
        else
        {
            Records.NoteAnswer();   // first, since the handler may send the next request
            answer.Give(result, payload, name);
        }
    }

    public override void GiveSuccess(Func<Type, object?> findValues) => answer.GiveSuccess(findValues);

    private void GiveLost(TResult result, string name)
    {
        if (SucceedIfDone())
            return;

        call.NoteLoss(SucceedIfDone, mayBeDone: isDone is null);
        answer.Give(result, null, name);
        RecordFetcher.Instance.FetchLater();   // in case the server was only slow
    }

    // The record contains the change already, so KeepAsRead undoes what the handler adds to it.
    private bool SucceedIfDone()
    {
        bool hasSucceeded = isDone?.Invoke() == true;
        if (hasSucceeded)
            Records.KeepAsRead(() => answer.GiveSuccess(RecreateReply));
        return hasSucceeded;
    }

    private object? RecreateReply(Type type) =>
        change.Reply is { } reply ? reply(sent)
        : type == typeof(RewardInfo) ? before.CompareWith(Records.UserInfo)
        : type == typeof(string) ? SharedJson.Write(Records.UserInfo)
        : null;
}
