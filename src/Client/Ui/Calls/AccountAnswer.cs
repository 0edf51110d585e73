namespace EmberAndOath.Client;

/// <summary>
/// The answer to a request that changes the account. Only a success is taken at its word, and only if the record hasn't been read since the
/// player clicked. In all other cases the record is fetched, to see what the server has done:
/// <list type="bullet">
/// <item>It shows the change: that is a success, also if the answer was lost, or if it was refused because a second device was faster.</item>
/// <item>It doesn't: the request has failed, and the player may repeat it. After a lost answer the server may only be slow, so the record is
/// looked at again before that, and after some seconds.</item>
/// <item>It can't be fetched: the player is told so, and learns later how it went.</item>
/// </list>
/// </summary>
internal sealed class AccountAnswer<TResult>(ServerCall call, AccountChange change, object? sent, Answer<TResult> answer) : Answer<TResult>
    where TResult : struct, Enum
{
    private readonly UserInfo player = Records.UserInfo;
    private readonly Holdings before = new(Records.UserInfo);
    private readonly bool wasOffline = !WebSocketManager.Instance.IsLinkOpen;
    private readonly Func<bool>? isDone = change.Watch?.Invoke(sent);
    private bool hasSucceeded, isRepeated;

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
            FetchRecord(() =>
            {
                if (isSuccess)
                    Records.KeepAsRead(() => answer.Give(result, payload, name));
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
            call.NoteFailure(mayBeRepeated: isDone is not null, RepeatIfUndone);
            RecordFetcher.Instance.FetchLater(() => SucceedIfDone());
        }
        else
        {
            call.NoteFailure(mayBeRepeated: !before.HaveChanged(Records.UserInfo));   // otherwise, that was why it was refused
        }

        answer.Give(result, payload, name);
    }

    private void RepeatIfUndone(Action send) => FetchRecord(() =>
    {
        if (SucceedIfDone())
            return;

        isRepeated = true;
        send();
    });

    // If another player has signed in, nobody waits for the answer any more, and the records aren't those that it has changed.
    private void FetchRecord(Action then) => RecordFetcher.Instance.TryToFetch(() =>
    {
        if (IsPlayerHere)
            then();
        else
            call.End();
    });

    // The record contains the change already, so KeepAsRead undoes what the handler adds to it.
    private bool SucceedIfDone()
    {
        if (hasSucceeded || isRepeated || !IsPlayerHere || isDone?.Invoke() != true)
            return hasSucceeded;

        hasSucceeded = true;
        Records.KeepAsRead(() => answer.GiveSuccess(RecreateReply));
        return true;
    }

    private object? RecreateReply(Type type) =>
        change.Reply is { } reply ? reply(sent)
        : type == typeof(RewardInfo) ? before.CompareWith(Records.UserInfo)
        : type == typeof(string) ? SharedJson.Write(Records.UserInfo)
        : null;
}
