namespace EmberAndOath.Client;

/// <summary>
/// A request under the spinner. The spinner ends with the answer, or when whoever asked is destroyed. The answer is
/// heard in either case, because what the server has granted belongs in the player's record with or without a screen.
/// </summary>
public sealed class ServerCall : IAsker
{
    private static readonly List<ServerCall> waiting = [];

    private readonly Component owner;
    private readonly Action<ServerCall> request;

    static ServerCall() => SharedState.Register(static () =>
    {
        waiting.Clear();
        IAsker.Current = null;
    });

    private ServerCall(Component owner, Action<ServerCall> request) => (this.owner, this.request) = (owner, request);

    /// <summary>
    /// Whoever asked is still there to show the answer; a screen is still open. A match has no view that opens and closes.
    /// </summary>
    public bool IsWanted => !owner.IsDestroyed && (owner is not UIViewController { viewGo: not null } screen || screen.IsOpen());

    /// <summary>Set when the answer was lost, and the record doesn't tell that the server has done what was asked.</summary>
    internal ILostAnswer? Lost { get; set; }

    /// <summary>
    /// Everybody has one request out at a time, so that two clicks don't pay twice. Gives false, and sends nothing, while the owner
    /// still waits for an answer.
    /// </summary>
    public static bool Start(Component owner, Action<ServerCall> request)
    {
        if (waiting.Exists(other => ReferenceEquals(other.owner, owner)))
            return false;

        new ServerCall(owner, request).Send();
        return true;
    }

    /// <summary>
    /// Ends the wait, and tells the player what went wrong unless the result is SUCCESS. After a lost answer the player may try again.
    /// </summary>
    /// <param name="afterError">Runs when the player has read the error.</param>
    /// <param name="repeat">Tries again, where that is more than to send the same request: its price may have changed.</param>
    public bool Succeeded<TResult>(TResult result, Action? afterError = null, Action? repeat = null) where TResult : struct, Enum =>
        IsSuccess(result) ? Succeeded(true)
        : Lost is { CanBeRepeated: true } ? SucceededOrOfferRetry(result, repeat ?? (() => Start(owner, request)), cancel: afterError)
        : Succeeded(false, ResultTexts.Of(result), afterError);

    /// <inheritdoc cref="Succeeded{TResult}"/>
    public bool Succeeded(bool success, LocKey error = LocKey.ERROR_UNKNOWN_ERROR, Action? afterError = null)
    {
        End();
        if (!success && !owner.IsDestroyed)
            AlertViewController.Instance.Tell(error, afterError);
        return success;
    }

    /// <summary>
    /// Ends the wait. Unless the result is SUCCESS, the player is told and may try again, but not where nobody knows whether the server has
    /// done it.
    /// </summary>
    /// <param name="error">In place of the result's own text.</param>
    public bool SucceededOrOfferRetry<TResult>(TResult result, Action retry, LocKey? error = null, Action? cancel = null)
        where TResult : struct, Enum
    {
        End();
        if (IsSuccess(result))
            return true;

        if (IsWanted && Lost is { CanBeRepeated: false })
            AlertViewController.Instance.Tell(ResultTexts.Of(result), cancel);
        else if (IsWanted)
            OfferRetry(error ?? ResultTexts.Of(result), () => Retry(retry), cancel);
        return false;
    }

    /// <summary>
    /// Tries again when the player wants it. After a lost answer the server may only have been slow: then it isn't asked a second time, and
    /// the answer is heard after all.
    /// </summary>
    public void Retry(Action retry)
    {
        if (Lost is null)
            retry();
        else
            Lost.RepeatUnlessDone(retry);
    }

    /// <summary>Only ends the wait, for who treats the results in a way of its own.</summary>
    public void End()
    {
        bool wasLast = waiting.Remove(this) && waiting.Count == 0;
        owner.WhileAlive.Forget(End);
        if (InformationController.HasInstance)
        {
            InformationController.Instance.AwaitsAnswer = waiting.Count > 0;
            InformationController.Instance.NoteChange();   // the answer is applied to the player's record in this frame
        }

        if (wasLast && SpinnerViewController.HasInstance)
            SpinnerViewController.Instance.Hide();
    }

    /// <summary>After a lost answer: keeps the spinner until the player's record has been fetched anew, and only then goes on.</summary>
    public void FetchRecord(Action then)
    {
        RecordFetcher.Instance.Fetch(then);
        End();
    }

    void IAsker.OnAnswerDropped() => End();

    Answer<TResult> IAsker.Guard<TResult>(Answer<TResult> answer, string request, object? members) =>
        PendingChange.Begin(request, members) is { } change ? new GuardedAnswer<TResult>(this, change, answer) : answer;

    private static bool IsSuccess<TResult>(TResult result) where TResult : struct, Enum => result.Equals(default(TResult));

    private static void OfferRetry(LocKey words, Action retry, Action? cancel) => AlertViewController.Instance.Show(
        words, [AlertButton.Cancel(cancel, closeAlert: true), AlertButton.Retry(retry, closeAlert: true)], backButtonCloses: false);

    private void Send()
    {
        if (!owner.IsDestroyed)
        {
            waiting.Add(this);
            owner.WhileAlive.AtEnd(End);
            if (InformationController.HasInstance)
                InformationController.Instance.AwaitsAnswer = true;
            if (SpinnerViewController.HasInstance)
                SpinnerViewController.Instance.Show();
        }

        IAsker? outer = IAsker.Current;
        IAsker.Current = this;
        try
        {
            request(this);
        }
        catch
        {
            End();
            throw;
        }
        finally
        {
            IAsker.Current = outer;
        }
    }
}
