namespace EmberAndOath.Client;

/// <summary>An answer that never came, to a request which the server has not carried out as far as the record tells.</summary>
internal interface ILostAnswer
{
    /// <summary>False where the record can't tell, so that a second request might be paid a second time.</summary>
    bool CanBeRepeated { get; }

    /// <summary>The server may only have been slow: looks once more, and repeats the request if it still isn't done.</summary>
    void RepeatUnlessDone(Action repeat);
}

/// <summary>
/// The answer to a request that changes the account. Nobody knows what the server holds when the answer is lost, nor when the record
/// was read anew since the request left. Then the record is fetched first, and whoever asked goes on from what it says.
/// </summary>
internal sealed class GuardedAnswer<TResult>(ServerCall call, PendingChange change, Answer<TResult> answer) : Answer<TResult>, ILostAnswer
    where TResult : struct, Enum
{
    public bool CanBeRepeated => change.IsInRecords;

    private static InformationController Records => InformationController.Instance;

    public override void Give(TResult result, string? payload, string name)
    {
        bool isLost = result.Equals(CommonResults<TResult>.CONNECTION_FAILED);
        if (!isLost && !change.IsOvertaken)
        {
            answer.Give(result, payload, name);
            return;
        }

        call.FetchRecord(() =>
        {
            if (!isLost)
            {
                Records.KeepAsRead(() => answer.Give(result, payload, name));
            }
            else if (!GiveIfDone())
            {
                call.Lost = this;
                answer.Give(result, payload, name);
                RecordFetcher.Instance.FetchLater();
            }
        });
    }

    public override void GiveSuccess(Func<Type, object?> findValues) => answer.GiveSuccess(findValues);

    public void RepeatUnlessDone(Action repeat) => RecordFetcher.Instance.Fetch(() =>
    {
        if (!GiveIfDone())
            repeat();
    });

    // The record has it already, so what the handler adds to it is taken back.
    private bool GiveIfDone()
    {
        bool isDone = change.IsDone;
        if (isDone)
            Records.KeepAsRead(() => answer.GiveSuccess(change.RecreateReply));
        return isDone;
    }
}
