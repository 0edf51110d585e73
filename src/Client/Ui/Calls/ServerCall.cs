using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// A request of a screen to the server. The spinner is shown until the answer arrives or the screen is destroyed. The answer is handled
/// in either case, as what the server has granted must be added to the player's record even if the screen is gone.
/// </summary>
public sealed class ServerCall : IAsker
{
    /// <summary>Seconds before a question is repeated, in case there is a connection but no answer.</summary>
    private const float PAUSE = 0.5f;

    private static readonly List<ServerCall> waiting = [];

    // Counts the requests that change the account. A reference to the latest one would keep its screen in memory.
    private static int changes;

    private readonly Component owner;
    private readonly Action<ServerCall> request;
    private readonly Action? retry;

    private Action<Action>? repeatIfUndone;
    private bool mayBeRepeated = true;
    private Alert? failure;
    private int changeNumber;

    static ServerCall() => SharedState.Register(static () =>
    {
        waiting.Clear();
        changes = 0;
        IAsker.Current = null;
    });

    private ServerCall(Component owner, Action<ServerCall> request, Action? retry, int timesRead) =>
        (this.owner, this.request, this.retry, TimesRead) = (owner, request, retry, timesRead);

    /// <summary>
    /// Whether the answer should still be shown: the owner exists and, if it is a screen with a view, is open.
    /// </summary>
    public bool IsWanted => !owner.IsDestroyed && (owner is not UIViewController { viewGo: not null } screen || screen.IsOpen());

    /// <summary>
    /// <see cref="InformationController.TimesRead"/> when the screen wanted this, also if the request is repeated later. If the record is
    /// read after that, the screen's handler may hold objects that are no longer part of it.
    /// </summary>
    internal int TimesRead { get; }

    /// <summary>Whether no other request has been sent since that changes the account.</summary>
    internal bool IsLatestChange => changeNumber == changes;

    /// <summary>
    /// Sends a request. Returns false and sends nothing while the owner still waits for an answer, so that a double click doesn't
    /// pay twice.
    /// </summary>
    /// <param name="retry">Replaces sending the same request when the player retries, because the price may have changed.</param>
    public static bool Start(Component owner, Action<ServerCall> request, Action? retry = null)
    {
        if (waiting.Exists(other => ReferenceEquals(other.owner, owner)))
            return false;

        new ServerCall(owner, request, retry, InformationController.HasInstance ? InformationController.Instance.TimesRead : 0).Send();
        return true;
    }

    /// <summary>Hides the spinner. Unless the result is SUCCESS, it shows an error; after a lost answer the player can retry.</summary>
    /// <param name="afterError">Called when the player has closed the error.</param>
    public bool Succeeded<TResult>(TResult result, Action? afterError = null) where TResult : struct, Enum =>
        IsSuccess(result) ? Succeeded(true)
        : repeatIfUndone is not null ? SucceededOrOfferRetry(result, cancel: afterError)
        : Succeeded(false, ResultTexts.Of(result), afterError);

    /// <summary>Hides the spinner, and shows an error without a retry button if the request has failed.</summary>
    /// <param name="afterError">Called when the player has closed the error.</param>
    public bool Succeeded(bool success, LocKey error = LocKey.ERROR_UNKNOWN_ERROR, Action? afterError = null)
    {
        End();
        if (!success && !owner.IsDestroyed)
            failure = AlertViewController.Instance.Tell(error, afterError);
        return success;
    }

    /// <summary>
    /// Hides the spinner. Unless the result is SUCCESS or the screen was closed, it shows an error with a retry button, or without one
    /// if repeating the request would be useless, or might pay twice.
    /// </summary>
    /// <param name="error">Shown instead of the result's own text.</param>
    public bool SucceededOrOfferRetry<TResult>(TResult result, LocKey? error = null, Action? cancel = null) where TResult : struct, Enum
    {
        End();
        if (IsSuccess(result) || !IsWanted)
            return IsSuccess(result);

        failure = mayBeRepeated
            ? AlertViewController.Instance.Show(error ?? ResultTexts.Of(result),
                [AlertButton.Cancel(cancel, closeAlert: true), AlertButton.Retry(Retry, closeAlert: true)], backButtonCloses: false)
            : AlertViewController.Instance.Tell(ResultTexts.Of(result), cancel);
        return false;
    }

    /// <summary>Shows an error after which the player can only retry.</summary>
    public void InsistOnRetry(LocKey error) =>
        failure = AlertViewController.Instance.Show(error, [AlertButton.Retry(Retry, closeAlert: true)], backButtonCloses: false);

    /// <summary>Sends the request again as soon as there is a connection. For questions, which can be repeated without harm.</summary>
    public void AskAgain() => WhenConnected(SendAgain);

    /// <summary>Calls back as soon as there is a connection, unless the owner is gone by then. The spinner is shown until then.</summary>
    public void WhenConnected(Action then)
    {
        ConnectionManager.Instance.StartRoutine(GoOn());   // the owner may stop all its own, and the spinner would never end

        IEnumerator GoOn()
        {
            yield return Wait.Seconds(PAUSE);
            yield return Wait.Until(() => ConnectionManager.Instance.IsConnected || owner.IsDestroyed);
            if (owner.IsDestroyed)
                yield break;

            End();
            then();
        }
    }

    /// <summary>Hides the spinner and the error of an earlier attempt. For callers that handle each result themselves.</summary>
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
        if (failure is not null)
            AlertViewController.Instance.Close(failure);
    }

    Answer<TResult> IAsker.Guard<TResult>(Answer<TResult> answer, string request, object? members)
    {
        if (InformationController.SignedInUser is null || AccountChange.Find(request) is not { } change)
            return answer;

        changes++;
        changeNumber = changes;
        return new AccountAnswer<TResult>(this, change, members, answer);
    }

    /// <summary>To be called before the request's handler gets a failure.</summary>
    /// <param name="mayBeRepeated">False if repeating the request would be useless, or might pay twice.</param>
    /// <param name="repeatIfUndone">Set if nobody knows whether the server has carried out the request. Gets what sends it again.</param>
    internal void NoteFailure(bool mayBeRepeated, Action<Action>? repeatIfUndone = null) =>
        (this.mayBeRepeated, this.repeatIfUndone) = (mayBeRepeated, repeatIfUndone);

    private static bool IsSuccess<TResult>(TResult result) where TResult : struct, Enum => result.Equals(default(TResult));

    // Sends nothing if the server has carried out the request after all: it may only have been slow.
    private void Retry()
    {
        if (repeatIfUndone is null)
        {
            SendAgain();
            return;
        }

        ShowSpinner();
        repeatIfUndone(SendAgain);
    }

    private void SendAgain()
    {
        End();
        if (retry is null)
            new ServerCall(owner, request, retry, TimesRead).Send();
        else
            retry();
    }

    private void Send()
    {
        ShowSpinner();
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

    private void ShowSpinner()
    {
        if (owner.IsDestroyed)
            return;

        waiting.Add(this);
        owner.WhileAlive.AtEnd(End);
        if (InformationController.HasInstance)
            InformationController.Instance.AwaitsAnswer = true;
        if (SpinnerViewController.HasInstance)
            SpinnerViewController.Instance.Show();
    }
}
