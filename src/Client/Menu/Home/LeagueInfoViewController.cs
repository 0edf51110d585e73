namespace EmberAndOath.Client;

/// <summary>Explains the battle chest: how many tokens battles can bring, how many it can hold, and the bonus for the player's league.</summary>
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
        UserInfo user = InformationController.Instance.UserInfo;
        float bonus = gameData.chestRewardMultiplierList.Take(user.statsInfo.league + 1).LastOrDefault(1);
        view.tokensAvailable.Active = PlayArea.ShowsTokens;
        view.tokensAvailable.label.Text = Localization.Say(LocKey.BATTLE_CHEST_INFO_TOKENS_AVAILABLE, user.economyInfo.GetCurrentTokensAvailable());
        view.tokenLimit.label.Text = Localization.Say(LocKey.BATTLE_CHEST_INFO_TOKENS_LIMIT, gameData.battleChestTokenLimit);
        view.chestMultiplier.Active = bonus != 1;
        view.chestMultiplier.label.Text = Localization.Say(LocKey.BATTLE_CHEST_INFO_BONUS, bonus);
    }
}
