namespace EmberAndOath.Client;

/// <summary>
/// A request of a screen to the server. The spinner is shown until the answer arrives or the screen is destroyed. The answer is handled
/// in either case, as what the server has granted must be added to the player's record even if the screen is gone.
/// </summary>
public sealed class ServerCall : IAsker
{
    private static readonly List<ServerCall> waiting = [];

    private readonly Component owner;
    private readonly Action<ServerCall> request;
    private readonly Action? retry;

    // Set after a lost answer. Handles it as a success if the record shows that the server has carried out the request meanwhile.
    private Func<bool>? succeedIfDone;
    private bool mayBeDone;

    static ServerCall() => SharedState.Register(static () =>
    {
        waiting.Clear();
        IAsker.Current = null;
    });

    private ServerCall(Component owner, Action<ServerCall> request, Action? retry) =>
        (this.owner, this.request, this.retry) = (owner, request, retry);

    /// <summary>
    /// Whether the answer should still be shown: the owner exists and, if it is a screen with a view, is open.
    /// </summary>
    public bool IsWanted => !owner.IsDestroyed && (owner is not UIViewController { viewGo: not null } screen || screen.IsOpen());

    /// <summary>
    /// Sends a request. Returns false and sends nothing while the owner still waits for an answer, so that a double click doesn't
    /// pay twice.
    /// </summary>
    /// <param name="retry">Replaces sending the same request when the player retries, for example because the price may have changed.</param>
    public static bool Start(Component owner, Action<ServerCall> request, Action? retry = null)
    {
        if (waiting.Exists(other => ReferenceEquals(other.owner, owner)))
            return false;

        new ServerCall(owner, request, retry).Send();
        return true;
    }

    /// <summary>Hides the spinner. Unless the result is SUCCESS, it shows an error; after a lost answer the player can retry.</summary>
    /// <param name="afterError">Called when the player has closed the error.</param>
    public bool Succeeded<TResult>(TResult result, Action? afterError = null) where TResult : struct, Enum =>
        IsSuccess(result) ? Succeeded(true)
        : succeedIfDone is not null && !mayBeDone ? SucceededOrOfferRetry(result, cancel: afterError)
        : Succeeded(false, ResultTexts.Of(result), afterError);

    /// <summary>Hides the spinner, and shows an error without a retry button if the request has failed.</summary>
    /// <param name="afterError">Called when the player has closed the error.</param>
    public bool Succeeded(bool success, LocKey error = LocKey.ERROR_UNKNOWN_ERROR, Action? afterError = null)
    {
        End();
        if (!success && !owner.IsDestroyed)
            AlertViewController.Instance.Tell(error, afterError);
        return success;
    }

    /// <summary>
    /// Hides the spinner. Unless the result is SUCCESS or the screen was closed, it shows an error with a retry button, or without one
    /// if the server may have carried out the request.
    /// </summary>
    /// <param name="error">Shown instead of the result's own text.</param>
    public bool SucceededOrOfferRetry<TResult>(TResult result, LocKey? error = null, Action? cancel = null) where TResult : struct, Enum
    {
        End();
        if (IsSuccess(result) || !IsWanted)
            return IsSuccess(result);

        if (mayBeDone)
            AlertViewController.Instance.Tell(ResultTexts.Of(result), cancel);
        else
            AlertViewController.Instance.Show(error ?? ResultTexts.Of(result),
                [AlertButton.Cancel(cancel, closeAlert: true), AlertButton.Retry(Retry, closeAlert: true)], backButtonCloses: false);
        return false;
    }

    /// <summary>Sends the request again, unless the server has carried it out after all: it may only have been slow.</summary>
    public void Retry()
    {
        if (succeedIfDone is null)
        {
            SendAgain();
            return;
        }

        RecordFetcher.Instance.Fetch(() =>
        {
            if (!succeedIfDone())
                SendAgain();
        });
    }

    /// <summary>Sends the request again as soon as there is a connection. For questions, which can be repeated without harm.</summary>
    public void AskAgain() => FetchRecord(SendAgain);

    /// <summary>Only hides the spinner, for callers that handle each result themselves.</summary>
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

    /// <summary>Fetches the player's record after a lost answer, then calls back. The spinner is shown until then.</summary>
    public void FetchRecord(Action then)
    {
        RecordFetcher.Instance.Fetch(then);
        End();
    }

    Answer<TResult> IAsker.Guard<TResult>(Answer<TResult> answer, string request, object? members) =>
        InformationController.SignedInUser is not null && AccountChange.Find(request) is { } change
            ? new AccountAnswer<TResult>(this, change, new Members(members), answer)
            : answer;

    /// <summary>To be called before the request's handler gets a failure because the answer was lost.</summary>
    /// <param name="mayBeDone">The record can't show whether the request was carried out, so repeating it might pay twice.</param>
    internal void NoteLoss(Func<bool> succeedIfDone, bool mayBeDone)
    {
        this.succeedIfDone = succeedIfDone;
        this.mayBeDone = mayBeDone;
    }

    private static bool IsSuccess<TResult>(TResult result) where TResult : struct, Enum => result.Equals(default(TResult));

    private void SendAgain()
    {
        if (retry is null)
            Start(owner, request);
        else
            retry();
    }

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
