namespace EmberAndOath.Client;

/// <summary>
/// A request under the spinner. The spinner ends with the answer, or when whoever asked is destroyed. The answer is
/// heard in either case, because what the server has granted belongs in the player's record with or without a screen.
/// </summary>
public sealed class ServerCall
{
    private static readonly List<ServerCall> waiting = [];

    /// <summary>A request has failed for want of an answer, so nobody knows whether the server has carried it out.</summary>
    public static Signal OnAnswerLost = new();

    private readonly Component owner;

    static ServerCall() => SharedState.Register(static () =>
    {
        waiting.Clear();
        OnAnswerLost = new();
    });

    private ServerCall(Component owner) => this.owner = owner;

    /// <summary>
    /// Whoever asked is still there to show the answer; a screen is still open. A match has no view that opens and closes.
    /// </summary>
    public bool IsWanted => !owner.IsDestroyed && (owner is not UIViewController { viewGo: not null } screen || screen.IsOpen());

    /// <summary>
    /// Everybody has one request out at a time, so that two clicks don't pay twice. Gives false, and sends nothing, while the owner
    /// still waits for an answer.
    /// </summary>
    public static bool Start(Component owner, Action<ServerCall> request)
    {
        if (waiting.Exists(other => ReferenceEquals(other.owner, owner)))
            return false;

        var call = new ServerCall(owner);
        if (!owner.IsDestroyed)
        {
            waiting.Add(call);
            owner.WhileAlive.AtEnd(call.End);
            SpinnerViewController.Instance.Show();
        }

        try
        {
            DroppedAnswers.Watch(() => request(call), call.End);
        }
        catch
        {
            call.End();
            throw;
        }

        return true;
    }

    /// <summary>Ends the wait, and tells the player what went wrong unless the result is SUCCESS.</summary>
    /// <param name="afterError">Runs when the player has read the error.</param>
    public bool Succeeded<TResult>(TResult result, Action? afterError = null) where TResult : struct, Enum
    {
        ReportIfLost(result);
        return Convert.ToInt32(result) == 0 ? Succeeded(true) : Succeeded(false, ResultTexts.Of(result), afterError);
    }

    /// <inheritdoc cref="Succeeded{TResult}"/>
    public bool Succeeded(bool success, LocKey error = LocKey.ERROR_UNKNOWN_ERROR, Action? afterError = null)
    {
        End();
        if (!success && !owner.IsDestroyed)
            AlertViewController.Instance.Tell(error, afterError);
        return success;
    }

    /// <summary>Ends the wait. Unless the result is SUCCESS, the player is told and may try again.</summary>
    /// <param name="error">In place of the result's own text.</param>
    public bool SucceededOrOfferRetry<TResult>(TResult result, Action retry, LocKey? error = null, Action? cancel = null)
        where TResult : struct, Enum
    {
        ReportIfLost(result);
        End();
        bool success = Convert.ToInt32(result) == 0;
        if (!success && IsWanted)
        {
            AlertButton[] answers = [AlertButton.Cancel(cancel, closeAlert: true), AlertButton.Retry(retry, closeAlert: true)];
            AlertViewController.Instance.Show(error ?? ResultTexts.Of(result), answers, backButtonCloses: false);
        }

        return success;
    }

    /// <summary>Raises <see cref="OnAnswerLost"/> if the result says so, for who treats the results in a way of its own.</summary>
    public static void ReportIfLost(Enum result)
    {
        if (result.ToString() == nameof(UserModuleResult.CONNECTION_FAILED))
            OnAnswerLost.Invoke();
    }

    /// <summary>Only ends the wait, for who treats the results in a way of its own.</summary>
    public void End()
    {
        // The answer is applied to the player's record in this frame.
        if (InformationController.HasInstance)
            InformationController.Instance.NoteChange();
        if (waiting.Remove(this) && waiting.Count == 0 && SpinnerViewController.HasInstance)
            SpinnerViewController.Instance.Hide();
    }
}
