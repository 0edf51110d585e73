namespace EmberAndOath.Client;

/// <summary>
/// Follows a survey for which the player gets a reward. This edition has no surveys. A survey service would call the methods that begin
/// with a small letter.
/// </summary>
public sealed class PollfishController : Singleton<PollfishController>
{
    /// <summary>Called when a survey closes, with true when the player gets the reward.</summary>
    public Action<bool>? pollCompleteCallback;

    private bool giveReward;

    public bool IsPollAvailable() => false;

    public void ShowPoll(Action<bool> callback) => pollCompleteCallback = callback;

    /// <summary>A player whom the survey turns away gets the reward as well.</summary>
    public void userNotEligible() => Note("PollfishOnUserNotEligibleEvent", isRewardDue: true);

    public void userRejectedSurvey() => Note("PollfishOnUserRejectedSurveyEvent", isRewardDue: false);

    public void surveyNotAvailable() => Log.Info("PollfishOnSurveyNotAvailableEvent");

    public void surveyReceived(string text) => Log.Info($"PollfishOnSurveyReceivedEvent {text}");

    public void surveyOpened() => Note("PollfishOnSurveyOpenedEvent", isRewardDue: false);

    public void surveyCompleted(string text) => Note($"PollfishOnSurveyCompletedEvent {text}", isRewardDue: true);

    public void surveyClosed()
    {
        Log.Info("PollfishOnSurveyClosedEvent");
        pollCompleteCallback?.Invoke(giveReward);
    }

    private void Note(string line, bool isRewardDue)
    {
        Log.Info(line);
        giveReward = isRewardDue;
    }
}
