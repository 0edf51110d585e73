/*
 * Opens the survey dialog and leads from its button to the Pollfish poll. FillSurvey first asks
 * whether a poll is available. If not, it shows an alert whose retry button runs FillSurvey again,
 * and otherwise it shows the poll. Each outcome is reported to analytics as a state.
 */
namespace EmberAndOath.Client;

/// <summary>Offers diamonds for filling in a survey. It is never shown in this edition, since there is no reward.</summary>
public sealed class RewardedSurveyController() : UIModalViewController<RewardedSurveyView>(RewardedSurveyView.Build)
{
    public bool ShouldShow() => false;

    public int CalculateDiamondsReward() => 0;

    public override void Open()
    {
        base.Open();
        view.rewardLabel.Text = Localization.Say(LocKey.REWARDED_DIAMONDS_DESCRIPTION, CalculateDiamondsReward());
    }

    public void ButtonClick_FillSurvey() => FillSurvey();

    public void FillSurvey()
    {
        if (!PollfishController.Instance.IsPollAvailable())
        {
            Report("unavailable");
            AlertButton[] answers = [new(LocKey.OK, null, closeAlert: true, positive: false), AlertButton.Retry(FillSurvey, closeAlert: true)];
            AlertViewController.Instance.Show(LocKey.NO_SURVEY_AVAILABLE, answers, backButtonCloses: false);
            return;
        }

        // The server call spans the whole poll and is ended in the callback, whether the survey
        // was filled in or canceled.
        CallServer(call => PollfishController.Instance.ShowPoll(isFilled =>
        {
            call.End();
            Report(isFilled ? "filled" : "canceled");
        }));
    }

    protected override void Connect() => view.fillSurveyButton.onClick += ButtonClick_FillSurvey;

    private static void Report(string state) =>
        AnalyticsController.Instance.LogEvent(AnalyticsController.SURVEY, new() { [AnalyticsController.STATE] = state });
}
