namespace EmberAndOath.Client;

/// <summary>
/// Takes the answer to a request that changes the account, and calls the screen's handler as soon as it is known what the server has done. Only a
/// success is taken at its word, and only if the record hasn't been read since the player clicked. In all other cases the record is fetched first:
/// if it shows the change, the handler gets a success, otherwise the error. After a lost answer, the handler may get both, first the error and then
/// a success, since the server may only be slow.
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
    private readonly int number = ServerCall.ChangesSent;
    private bool hasSucceeded;

    private static InformationController Records => InformationController.Instance;

    private bool IsPlayerHere => ReferenceEquals(player, InformationController.SignedInUser);

    public override void Give(TResult result, string? payload, string name)
    {
        bool isLost = result.Equals(CommonResults<TResult>.CONNECTION_FAILED);
        if (result.Equals(CommonResults<TResult>.SUCCESS))
            TakeSuccess(Tell);
        else if (isLost && wasOffline)
            TellLoss(Tell);
        else if (isLost)
            IfUndone(PATIENCE, _ => TellLoss(Tell));
        else
            IfUndone(PATIENCE_WHEN_REFUSED, _ => TellRefusal(Tell));

        void Tell() => answer.Give(result, payload, name);
    }

    public override void GiveSuccess(Func<Type, object?> findValues) => answer.GiveSuccess(findValues);

    private void TakeSuccess(Action tell)
    {
        if (Records.TimesRead == call.TimesRead)
        {
            Records.NoteAnswer();   // first, since the handler may send the next request
            tell();
        }
        else
        {
            FetchRecord(PATIENCE, _ => Records.RunAndUndo(tell));   // it contains already what the handler adds
        }
    }

    private void TellRefusal(Action tell)
    {
        if (before.HaveChanged(Records.UserInfo))
            call.TryAgain = null;   // that was why it was refused
        tell();
    }

    // The server may still carry it out. So the record is looked at again after some seconds, and before the request is sent again.
    private void TellLoss(Action tell)
    {
        call.TryAgain = isDone is null ? null : () => SendIfUndone(tell);
        RecordFetcher.Instance.FetchLater(() =>
        {
            if (number == ServerCall.ChangesSent)   // otherwise, the record may show a later one
                SucceedIfDone();
        });
        tell();
    }

    private void SendIfUndone(Action tell) => IfUndone(PATIENCE, isFetched =>
    {
        if (isFetched)
            call.SendAgain();
        else
            TellLoss(tell);   // it may cost something, and nobody knows yet whether it was carried out
    });

    private void IfUndone(float patience, Action<bool> then) => FetchRecord(patience, isFetched =>
    {
        if (!SucceedIfDone())
            then(isFetched);
    });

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
