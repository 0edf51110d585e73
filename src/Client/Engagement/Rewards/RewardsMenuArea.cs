/*
 * Registers the reward screens and pop-ups with the menu. Each pop-up comes with a test for
 * whether it should show, and where needed with its own way of showing and a test for whether the
 * player has put it off.
 */
namespace EmberAndOath.Client;

public sealed class RewardsMenuArea : MenuArea
{
    public override void Join(MenuViewController menu)
    {
        menu.screens.Add<DailyRewardsViewController>(MenuScreen.DAILY_REWARDS);
        menu.screens.Add<MinigamesViewController>(MenuScreen.WHEEL);
        menu.screens.Add<BattlePassViewController>(MenuScreen.BATTLE_PASS);
        // Opening the road from the menu brings no new trophies, so the gain is zero and the best
        // score is the current one.
        menu.screens.Add(MenuScreen.LEAGUE_ROAD, parent => Screens.Get<LeagueRoadViewController>()
            .ShowRewardUnlocked(trophiesGained: 0, InformationController.Instance.UserInfo.statsInfo.maxPoints, parent));
        AddPopUps(menu.popUps);
    }

    private static void AddPopUps(MenuPopUps popUps)
    {
        // StartFlowDisabled is set when the player cancels a failed claim, which keeps the pop-up
        // from coming straight back.
        popUps.Add<RewardViewController>(MenuPopUp.REWARD, popUp => popUp.ShouldShow(), isPutOff: popUp => popUp.StartFlowDisabled);

        // A new chest must not replace one that is being opened.
        popUps.Add<ChestRewardViewController>(MenuPopUp.CHEST_REWARD, popUp => popUp.ShouldShow() && !popUp.IsOpen(),
            (popUp, parent) => popUp.ShowWaitingChest(parent), popUp => popUp.StartFlowDisabled);
        // The same controller serves two entries, each with its own key, test and way of showing.
        popUps.Add<ChestRewardViewController>(MenuPopUp.DOUBLE_CARD_REWARD, popUp => popUp.HasPendingDoubleCardReward(),
            (popUp, parent) => popUp.ShowPendingDoubleCardReward(parent));

        popUps.Add<SeasonRewardsViewController>(MenuPopUp.SEASON_REWARDS, popUp => popUp.ShouldShow(),
            isPutOff: popUp => popUp.StartFlowDisabled);
        popUps.Add<RewardedViewController>(MenuPopUp.REWARDED_AD, popUp => popUp.ShouldShow(), (popUp, parent) => popUp.ShowIfKnown(parent));
        popUps.Add<DailyRewardsViewController>(MenuPopUp.DAILY_REWARDS, _ => DailyRewardsViewController.ShouldShow());
    }
}
