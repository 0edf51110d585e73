namespace EmberAndOath.Client;

/// <summary>Explains the battle chest: how many tokens it can hold, and the bonus for the player's league.</summary>
public sealed class LeagueInfoViewController() : UIModalViewController<LeagueInfoView>(LeagueInfoView.Build)
{
    public override void Open()
    {
        base.Open();
        ShowRecords();
    }

    protected override void ShowRecords()
    {
        GameData gameData = InformationController.Instance.GameData;
        float bonus = gameData.chestRewardMultiplierList.Take(InformationController.Instance.UserInfo.statsInfo.league + 1).LastOrDefault(1);
        view.tokenLimit.label.Text = Localization.Say(LocKey.BATTLE_CHEST_INFO_TOKENS_LIMIT, gameData.battleChestTokenLimit);
        view.chestMultiplier.Active = bonus != 1;
        view.chestMultiplier.label.Text = Localization.Say(LocKey.BATTLE_CHEST_INFO_BONUS, bonus);
    }
}
