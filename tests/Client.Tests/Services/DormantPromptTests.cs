/*
 * Works the prompts for surveys, tracking and notifications by pressing their buttons or by
 * calling the survey's callbacks directly, and checks that they answer, close and rest as they
 * should.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>The prompts that this edition never shows. They must still work for an edition that does.</summary>
public sealed class DormantPromptTests : ServiceTest
{
    [Fact]
    public void Without_a_survey_the_player_is_told_so_and_each_attempt_is_counted()
    {
        StartAs(Accounts.VETERAN);
        UIManager.PresentModal(Screens.Get<RewardedSurveyController>());
        Stage.Press<RewardedSurveyView>(view => view.fillSurveyButton);
        Stage.Press(LocKey.RETRY);
        Stage.StepSeconds(1);

        Assert.Equal(Localization.Say(LocKey.NO_SURVEY_AVAILABLE), AlertText);
        // One entry is from the first press and one from the retry.
        Assert.Equal(["unavailable", "unavailable"], Statistics.Named(AnalyticsController.SURVEY).Select(logged => logged["state"]));
    }

    [Fact]
    public void A_survey_pays_whoever_finished_it_or_was_turned_away()
    {
        PollfishController surveys = PollfishController.Instance;
        List<bool> answers = [];
        surveys.ShowPoll(answers.Add);
        // Each entry is what happens between opening and closing. The empty one is a player who
        // leaves early and gets nothing, even though the survey before it was completed: opening
        // must clear the earlier result.
        foreach (Action course in (Action[])[() => surveys.surveyCompleted(""), () => { }, surveys.userNotEligible, surveys.userRejectedSurvey])
        {
            surveys.surveyOpened();
            course();
            surveys.surveyClosed();
        }

        Assert.Equal([true, false, true, false], answers);
    }

    [Fact]
    public void The_question_about_tracking_closes_when_the_system_has_answered()
    {
        PersonalizedAdsViewController question = Screens.Get<PersonalizedAdsViewController>();
        UIManager.PresentModal(question);
        Stage.Press(LocKey.CONTINUE);
        // The spinner has to go as well, or it would stay over the game.
        WaitUntil(() => !question.IsOpen() && !SpinnerViewController.Instance.IsOpen);
    }

    [Fact]
    public void The_question_about_notifications_rests_for_a_day_once_it_was_asked()
    {
        AskForNotificationController question = Screens.Get<AskForNotificationController>();
        // Taken before the question opens, so the stored time can't be earlier. The upper bound
        // below leaves half a day of room.
        long tomorrow = TimeUtils.GetTimestamp(withOffset: false) + ServerClock.DAY;
        UIManager.PresentModal(question);
        Stage.Press(LocKey.LATER);
        WaitUntil(() => !question.IsOpen());
        Assert.InRange(PersistentData.GetLong(Variables.NEXT_ASK_FOR_NOTIFICATION, 0), tomorrow, tomorrow + ServerClock.DAY / 2);
    }
}
