namespace EmberAndOath.Client;

/// <summary>Adds the survey to the pop-ups of the menu.</summary>
public sealed class SurveyMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) =>
        menu.popUps.Add<RewardedSurveyController>(MenuPopUp.SURVEY, survey => survey.ShouldShow());
}
