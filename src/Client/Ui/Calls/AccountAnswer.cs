namespace EmberAndOath.Client;

/// <summary>
/// The answer to a request that changes the account. Only a success is taken at its word, and only if the record hasn't been read since the
/// player clicked. In all other cases the record is fetched, to see what the server has done:
/// <list type="bullet">
/// <item>It shows the change: that is a success, also if the answer was lost, or if it was refused because a second device was faster.</item>
/// <item>It doesn't: the request has failed, and the player may repeat it. After a lost answer the server may only be slow, so the record is
/// looked at again after some seconds, and before anything is repeated.</item>
/// <item>It can't be fetched: the player is told so, and learns later how it went.</item>
/// </list>
/// </summary>
internal sealed class AccountAnswer<TResult>(ServerCall call, AccountChange change, object? sent, Answer<TResult> answer) : Answer<TResult>
    where TResult : struct, Enum
{
    /// <summary>Seconds that the player waits for the record. A refusal says itself why, so it soon does so without.</summary>
    private const float PATIENCE = 6, PATIENCE_WHEN_REFUSED = 2;

    private readonly UserInfo player = Records.UserInfo;
    private readonly Holdings before = new(Records.UserInfo);
    private readonly bool wasOffline = !WebSocketManager.Instance.IsLinkOpen;
    private readonly Func<bool>? isDone = change.Watch?.Invoke(sent);
    private bool hasSucceeded;

    private static InformationController Records => InformationController.Instance;

    private bool IsPlayerHere => ReferenceEquals(player, InformationController.SignedInUser);

    public override void Give(TResult result, string? payload, string name)
    {
        bool isSuccess = result.Equals(CommonResults<TResult>.SUCCESS);
        if (isSuccess && Records.TimesRead == call.TimesRead)
        {
            Records.NoteAnswer();   // first, since the handler may send the next request
            answer.Give(result, payload, name);
        }
        else if (wasOffline && IsLost(result))
        {
            Fail(result, payload, name);
        }
        else
        {
            FetchRecord(isSuccess || IsLost(result) ? PATIENCE : PATIENCE_WHEN_REFUSED, _ =>
            {
                if (isSuccess)
                    Records.RunAndUndo(() => answer.Give(result, payload, name));
                else if (!SucceedIfDone())
                    Fail(result, payload, name);
            });
        }
    }

    public override void GiveSuccess(Func<Type, object?> findValues) => answer.GiveSuccess(findValues);

    private static bool IsLost(TResult result) => result.Equals(CommonResults<TResult>.CONNECTION_FAILED);

    private void Fail(TResult result, string? payload, string name)
    {
        if (IsLost(result))
        {
            call.NoteFailure(mayBeRepeated: isDone is not null, repeatIfUndone: send => FetchRecord(PATIENCE, isFetched =>
            {
                if (SucceedIfDone())
                    return;

                if (isFetched)
                    send();
                else
                    Fail(result, payload, name);   // nobody knows yet whether it was carried out, and it may cost something
            }));
            RecordFetcher.Instance.FetchLater(() =>
            {
                if (call.IsLatestChange)   // otherwise, the record may show another one
                    SucceedIfDone();
            });
        }
        else
        {
            call.NoteFailure(mayBeRepeated: !before.HaveChanged(Records.UserInfo));   // otherwise, that was why it was refused
        }

        answer.Give(result, payload, name);
    }

    // If another player has signed in, nobody waits for the answer any more, and the records aren't those that it has changed.
    private void FetchRecord(float patience, Action<bool> then) => RecordFetcher.Instance.TryToFetch(patience, isFetched =>
    {
        if (IsPlayerHere)
            then(isFetched);
        else
            call.End();
    });

    // The record contains the change already, so what the handler adds to it is undone.
    private bool SucceedIfDone()
    {
        if (hasSucceeded || !IsPlayerHere || isDone?.Invoke() != true)
            return hasSucceeded;

        hasSucceeded = true;
        Records.RunAndUndo(() => answer.GiveSuccess(RecreateReply));
        return true;
    }

    private object? RecreateReply(Type type) =>
        change.Reply is { } reply ? reply(sent)
        : type == typeof(RewardInfo) ? before.CompareWith(Records.UserInfo)
        : type == typeof(string) ? SharedJson.Write(Records.UserInfo)
        : null;
}
