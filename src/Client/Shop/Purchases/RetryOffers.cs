namespace EmberAndOath.Client;

public static class RetryOffers
{
    /// <summary>Ends the wait. Unless the result is SUCCESS, the player is told and may try again.</summary>
    /// <param name="error">In place of the result's own text.</param>
    public static bool SucceededOrOfferRetry<TResult>(
        this ServerCall call, TResult result, Action retry, LocKey? error = null, Action? cancel = null)
        where TResult : struct, Enum
    {
        call.End();
        if (Convert.ToInt32(result) == 0)
            return true;

        if (call.IsWanted)
        {
            AlertViewController.Instance.Show(error ?? ResultTexts.Of(result),
                [AlertButton.Retry(retry, closeAlert: true), AlertButton.Cancel(cancel, closeAlert: true)], backButtonCloses: false);
        }
        return false;
    }
}
