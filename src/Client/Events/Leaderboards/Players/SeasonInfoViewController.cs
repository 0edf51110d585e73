namespace EmberAndOath.Client;

/// <summary>Shows how many diamonds the best players of a season get.</summary>
public sealed class SeasonInfoViewController() : UIModalViewController<SeasonInfoView>(SeasonInfoView.Build)
{
    public override void Open()
    {
        base.Open();
        view.Show(InformationController.Instance.GameData.seasonHardCurrencyRewardList);
    }
}
