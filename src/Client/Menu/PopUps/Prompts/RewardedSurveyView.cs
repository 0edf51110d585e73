/*
 * Lays out the survey dialog, with a ribbon that has no text yet. RewardedSurveyController writes
 * the reward into it on opening and listens to the button.
 */
namespace EmberAndOath.Client;

public sealed class RewardedSurveyView : NoticeView
{
    public Ribbon rewardLabel = new() { Width = 760, Height = 120 };
    public EmberButton fillSurveyButton = Answer(LocKey.CONTINUE);

    public static Modal Build(RewardedSurveyView view)
    {
        view.Build(LocKey.DIAMONDS, StageTone.TEAL, new PrizePicture { Kind = PrizeKind.DIAMONDS }, view.rewardLabel,
            Answers(view.fillSurveyButton));
        view.contentLabel.Text = Localization.Say(LocKey.FILL_SURVEY_DESCRIPTION);
        return view.frame;
    }
}
