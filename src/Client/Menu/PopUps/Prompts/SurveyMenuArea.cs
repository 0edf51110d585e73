namespace EmberAndOath.Client;

/// <summary>The one promotion that belongs to no other area.</summary>
public sealed class SurveyMenuArea : MenuArea
{
    public override void Join(MenuViewController menu) =>
        menu.popUps.Add<RewardedSurveyController>(MenuPopUp.SURVEY, survey => survey.ShouldShow());
}
