namespace EmberAndOath.Client;

/// <summary>
/// A request to the server. The spinner is shown until the answer arrives or the owner is destroyed. The answer is handled in
/// either case, as what the server has granted must be added to the player's record even if the screen is gone.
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
    /// Whether the answer should still be shown: the owner exists and, if it is a screen with a view, is open.
    /// </summary>
    public bool IsWanted => !owner.IsDestroyed && (owner is not UIViewController { viewGo: not null } screen || screen.IsOpen());

    /// <summary>Set if the answer was lost and the player's record doesn't show that the server has carried out the request.</summary>
    internal ILostAnswer? Lost { get; set; }

    /// <summary>
    /// Sends a request. Returns false and sends nothing while the owner still waits for an answer, so that a double click doesn't
    /// pay twice.
    /// </summary>
    public static bool Start(Component owner, Action<ServerCall> request)
    {
        if (waiting.Exists(other => ReferenceEquals(other.owner, owner)))
            return false;

        new ServerCall(owner, request).Send();
        return true;
    }

    /// <summary>
    /// Hides the spinner, and shows an error unless the result is SUCCESS. After a lost answer the player can retry.
    /// </summary>
    /// <param name="afterError">Called when the player has closed the error.</param>
    /// <param name="repeat">Replaces sending the same request again, for example because its price may have changed.</param>
    public bool Succeeded<TResult>(TResult result, Action? afterError = null, Action? repeat = null) where TResult : struct, Enum
    {
        if (IsSuccess(result))
            return Succeeded(true);
        if (Lost is { CanBeRepeated: true })
            return SucceededOrOfferRetry(result, repeat ?? (() => Start(owner, request)), cancel: afterError);
        return Succeeded(false, ResultTexts.Of(result), afterError);
    }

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
    /// Retries the request. After a lost answer the player's record is fetched first: if it shows that the request was carried out,
    /// the request isn't sent again, and its handler gets a success.
    /// </summary>
    public void Retry(Action retry)
    {
        if (Lost is null)
            retry();
        else
            Lost.RepeatUnlessDone(retry);
    }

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
