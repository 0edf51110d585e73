namespace EmberAndOath.Client;

/// <summary>Follows a survey that pays for being filled in. This edition has none; the service would call the events by these names.</summary>
public sealed class PollfishController : Singleton<PollfishController>
{
    /// <summary>Told, when a survey closes, whether its reward is due.</summary>
    public Action<bool>? pollCompleteCallback;

    private bool giveReward;

    public bool IsPollAvailable() => false;

    public void ShowPoll(Action<bool> callback) => pollCompleteCallback = callback;

    /// <summary>Who is turned away has tried all the same.</summary>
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
