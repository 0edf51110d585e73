namespace EmberAndOath.Client;

/// <summary>The lost answer to a request that the server hasn't carried out, as far as the player's record shows.</summary>
internal interface ILostAnswer
{
    /// <summary>False if the record can't show whether the request was carried out, so that the player might pay twice.</summary>
    bool CanBeRepeated { get; }

    /// <summary>
    /// Fetches the record once more, as the server may only have been slow. Repeats the request if it still isn't carried
    /// out.
    /// </summary>
    void RepeatUnlessDone(Action repeat);
}

/// <summary>
/// The answer to a request that changes the account. If it is lost, or if the player's record was read again since the request was
/// sent, the game can't know whether its record contains the change. Then the record is fetched before the answer is handled.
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

    // The record contains the change already, so KeepAsRead undoes what the handler adds to it.
    private bool GiveIfDone()
    {
        bool isDone = change.IsDone;
        if (isDone)
            Records.KeepAsRead(() => answer.GiveSuccess(change.RecreateReply));
        return isDone;
    }
}
