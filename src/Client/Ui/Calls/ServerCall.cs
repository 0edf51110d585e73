using System.Collections;

namespace EmberAndOath.Client;

/// <summary>
/// A request of a screen to the server, from the click to its end. The spinner is shown until the screen's handler has the answer and calls one
/// of the methods below, or the screen is destroyed. The handler is called in either case, as what the server has granted must be added to the
/// player's record even if the screen is gone. If the request changes the account, an <see cref="AccountAnswer{TResult}"/> calls it.
/// </summary>
public sealed class ServerCall : IAsker
{
    /// <summary>Seconds before a question is repeated, in case there is a connection but no answer.</summary>
    private const float PAUSE = 0.5f;

    private static readonly List<ServerCall> waiting = [];

    private readonly Component owner;
    private readonly Action<ServerCall> request;
    private readonly Action retry;

    private bool changesAccount;
    private Alert? failure;

    static ServerCall() => SharedState.Register(static () =>
    {
        waiting.Clear();
        ChangesSent = 0;
        IAsker.Current = null;
    });

    private ServerCall(Component owner, Action<ServerCall> request, Action? retry) =>
        (this.owner, this.request, this.retry) = (owner, request, retry ?? Send);

    /// <summary>
    /// Whether the answer should still be shown: the owner exists and, if it is a screen with a view, is open.
    /// </summary>
    public bool IsWanted => !owner.IsDestroyed && (owner is not UIViewController { viewGo: not null } screen || screen.IsOpen());

    /// <summary>
    /// <see cref="InformationController.TimesRead"/> when the screen wanted this, also if the request is repeated later. If the record is
    /// read after that, the screen's handler may hold objects that are no longer part of it.
    /// </summary>
    internal int TimesRead { get; } = InformationController.HasInstance ? InformationController.Instance.TimesRead : 0;

    /// <summary>What "Try again" does. Null if that would be useless, or might pay twice.</summary>
    internal Action? TryAgain { get; set; }

    /// <summary>How many requests have been sent that change the account.</summary>
    internal static int ChangesSent { get; private set; }

    /// <summary>
    /// Sends a request. Returns false and sends nothing while the owner still waits for an answer, so that a double click doesn't
    /// pay twice.
    /// </summary>
    /// <param name="retry">Replaces sending the same request when the player retries, because the price may have changed.</param>
    public static bool Start(Component owner, Action<ServerCall> request, Action? retry = null)
    {
        if (waiting.Exists(other => ReferenceEquals(other.owner, owner)))
            return false;

        new ServerCall(owner, request, retry).Send();
        return true;
    }

    /// <summary>
    /// Hides the spinner, and shows an error unless the result is SUCCESS. If the answer was lost, the player can retry a change of his account.
    /// </summary>
    /// <param name="afterError">Called when the player has closed the error.</param>
    public bool Succeeded<TResult>(TResult result, Action? afterError = null) where TResult : struct, Enum =>
        IsSuccess(result) ? Succeeded(true)
        : changesAccount && result.Equals(CommonResults<TResult>.CONNECTION_FAILED) ? SucceededOrOfferRetry(result, cancel: afterError)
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

        failure = TryAgain is null
            ? AlertViewController.Instance.Tell(ResultTexts.Of(result), cancel)
            : AlertViewController.Instance.Show(error ?? ResultTexts.Of(result),
                [AlertButton.Cancel(cancel, closeAlert: true), AlertButton.Retry(Retry, closeAlert: true)], backButtonCloses: false);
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
            yield return Wait.RealSeconds(PAUSE);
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

        changesAccount = true;
        ChangesSent++;
        return new AccountAnswer<TResult>(this, change, members, answer);
    }

    internal void SendAgain()
    {
        End();
        retry();
    }

    private static bool IsSuccess<TResult>(TResult result) where TResult : struct, Enum => result.Equals(default(TResult));

    private void Retry()
    {
        ShowSpinner();
        (TryAgain ?? SendAgain)();
    }

    private void Send()
    {
        ShowSpinner();
        TryAgain = SendAgain;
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
