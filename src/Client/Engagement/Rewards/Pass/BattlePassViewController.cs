/*
 * Loads battle passes, shows them in the view and carries out claims, skips and purchases.
 * ChangeSeason takes a pass from the cache or requests it after a delay, and an answer is shown
 * only if its season is still selected. The actions follow one pattern: check locally, ask the
 * server or the shop, change the player's record after a success, then raise
 * OnBattlePassRewardChanged. The event comes last so that its listeners find the new values.
 */
using SkiaSharp;

using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Shows the battle passes of the last two seasons. The records are changed after the server's answers.</summary>
public sealed class BattlePassViewController() : UIModalViewController<BattlePassView>(BattlePassLayout.Build)
{
    /// <summary>Seconds before a battle pass is requested, so that switching quickly between seasons sends no requests.</summary>
    private const float LOAD_DELAY = 1;

    /// <summary>
    /// Holds only available passes, by season. A pass is shown only from here, so the claim methods
    /// can read the entry of a shown season without checking for it.
    /// </summary>
    private readonly Dictionary<int, BattlePass> battlePassCache = [];

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static GameData GameData => InformationController.Instance.GameData;

    public override void Open()
    {
        base.Open();
        // Must come before ShowSeasons, so that the current season is shown at once, without the
        // delay and the request.
        if (GameData.battlePass is { IsAvailable: true } current)
            battlePassCache[current.season] = current;

        ShowSeasons();
        ExplainOnce();
    }

    protected override void ShowRecords()
    {
        // With the same seasons, the selection and the scroll position are kept. Otherwise the
        // view starts again at the last season.
        if (view.HasSeasons(User.GetAvailableBattlePasses()))
            view.UpdateUI();
        else
            ShowSeasons();
    }

    protected override void Connect() => view.BindController(ChangeSeason, ClaimReward, SkipStep, Buy, ClaimEndReward);

    private static void ExplainOnce()
    {
        if (PersistentData.GetBool(Variables.BATTLE_PASS_EXPLAINED, false))
            return;

        // Saved before the explanation is shown, so it isn't repeated even if the game is closed
        // while it is open.
        PersistentData.SetBool(Variables.BATTLE_PASS_EXPLAINED, true);
        PersistentData.Save();
        GeneralViewController.Instance.ShowGeneral(Localization.Say(LocKey.BATTLE_PASS_PRESENTATION), hideOnClick: true, catchClicks: true);
    }

    private void ShowSeasons()
    {
        view.Show(User.GetAvailableBattlePasses());
        if (view.SelectedSeason is { } season)
            ChangeSeason(season);
        else
            view.ShowLoadingError(LocKey.BATTLE_PASS_COMING_SOON, retry: null);
    }

    private void ChangeSeason(int season)
    {
        // Cancels a load that is still waiting out its delay. A request already sent goes on, and
        // LoadBattlePass checks its answer.
        StopAllRoutines();
        if (battlePassCache.TryGetValue(season, out BattlePass? pass))
        {
            view.ShowBattlePass(pass);
            return;
        }
        StartRoutine(_LoadBattlePassAfterDelay(season));
    }

    private IEnumerator _LoadBattlePassAfterDelay(int season)
    {
        view.ShowLoading();
        yield return Wait.Seconds(LOAD_DELAY);
        LoadBattlePass(season);
    }

    private void LoadBattlePass(int season) => BattlePassService.GetBattlePass(season, (result, pass) =>
    {
        // Cached before the check below, so that an answer that comes too late to be shown still
        // saves a request next time.
        if (result == BattlePassServiceResult.SUCCESS && pass!.IsAvailable)
            battlePassCache[season] = pass;
        if (IsDestroyed || !IsOpen() || view.SelectedSeason != season)
            return;

        // A success without a cached pass means that the pass isn't available yet, so no retry is
        // offered. A failed request can be repeated through ChangeSeason.
        if (battlePassCache.TryGetValue(season, out BattlePass? loaded))
            view.ShowBattlePass(loaded);
        else if (result == BattlePassServiceResult.SUCCESS)
            view.ShowLoadingError(LocKey.BATTLE_PASS_COMING_SOON, retry: null);
        else
            view.ShowLoadingError(result.GetLocKey(), () => ChangeSeason(season));
    });

    /// <summary>
    /// A claimable reward goes to the server, a claimed one is ignored, and any other gets a hint
    /// at its stand. For a player at step 4, a click on step 6 says that the step is missing, and
    /// one on a locked paid reward of step 3 that the pass is.
    /// </summary>
    private void ClaimReward(int season, int step, bool paidReward)
    {
        UserBattlePass own = User.userBattlePasses[season];
        if (own.IsClaimable(step, paidReward))
        {
            Claim(season, step, paidReward);
        }
        else if (!own.IsClaimed(step, paidReward))
        {
            LocKey why = own.step < step ? LocKey.NEED_BATTLE_PASS_STEP : LocKey.NEED_BATTLE_PASS_TO_CLAIM;
            LockHint.Show(why, view.GetBattlePassItem(step).StandOf(paidReward).stand, TooltipSide.TOP);
        }
    }

    private void Claim(int season, int step, bool paid) => CallServer(call =>
        BattlePassService.ClaimBattlePassReward(season, step, paid, (result, reward) =>
        {
            if (!call.Succeeded(result))
                return;

            // Looked up again after the answer, since the record may have been replaced during the
            // call.
            UserBattlePass own = User.userBattlePasses[season];
            (paid ? own.paidRewardsClaimed : own.freeRewardsClaimed).Add(step);
            Claims.Receive(reward!, call, this);
            // The step is only an index, so with another season selected the animation would play
            // on the wrong pass.
            if (call.IsWanted && view.SelectedSeason == season)
                view.GetBattlePassItem(step).PlayClaimedReward(paid);

            if (!paid)
                Report(AnalyticsController.CLAIM_BATTLE_PASS_STEP, season, step);
            // Steps count from 0, so the last of 10 is step 9. Completion is reported for the free
            // reward of that step.
            if (!paid && step + 1 == battlePassCache[season].steps.Count)
                Report(AnalyticsController.COMPLETE_BATTLE_PASS, season);
            EventsManager.Instance.OnBattlePassRewardChanged.Invoke();
        }));

    private void ClaimEndReward(int season)
    {
        UserBattlePass own = User.userBattlePasses[season];
        int required = GameData.battlePassEndRewardProgressRequired;
        // Being at the last step is enough. Its rewards needn't have been claimed.
        bool isAtEnd = own.step >= battlePassCache[season].steps.Count - 1;
        if (!isAtEnd || own.progress < required)
        {
            LocKey why = isAtEnd ? LocKey.BATTLE_PASS_PROGRESS_INFO : LocKey.NEED_END_BATTLE_PASS_TO_CLAIM;
            LockHint.Show(why, view.endReward.stand, TooltipSide.TOP_LEFT);
            return;
        }
        CallServer(call => BattlePassService.ClaimBattlePassEndReward(season, (result, reward) =>
        {
            if (!call.Succeeded(result))
                return;

            // Subtracts instead of resetting, so a surplus is kept. If 100 were required, a
            // progress of 250 would leave 150, enough for another claim.
            User.userBattlePasses[season].progress -= required;
            Claims.Receive(reward!, call, this);
            EventsManager.Instance.OnBattlePassRewardChanged.Invoke();
        }));
    }

    private void SkipStep(int season) => AlertViewController.Instance.Ask(LocKey.SKIP_BATTLE_PASS_STEP_CONFIRM, () => DoSkipStep(season));

    private void DoSkipStep(int season)
    {
        int cost = GameData.battlePassSkipCost;
        // Read before the call, so that the new step and the report both start from the step at
        // which the player asked to skip.
        int step = User.userBattlePasses[season].step;
        // If this returns true, the skip stops here. The callback starts the method from the top,
        // so the cost and the step are read again.
        if (VirtualPurchaseController.OfferMoreIfShort(new Price(0, cost), this, () => DoSkipStep(season)))
            return;

        CallServer(call => BattlePassService.SkipBattlePassStep(season, result =>
        {
            if (!call.Succeeded(result))
                return;

            User.economyInfo.hardCurrency.Value -= cost;
            User.userBattlePasses[season].step = step + 1;
            Report(AnalyticsController.SKIP_BATTLE_PASS_STEP, season, step);
            EventsManager.Instance.OnBattlePassRewardChanged.Invoke();
        }));
    }

    /// <summary>
    /// The season is fixed at the click, so changing the selection during the purchase doesn't
    /// change which pass is marked as paid.
    /// </summary>
    private void Buy(int buySeason) => Checkout.Buy(StoreProductType.BATTLE_PASS, _ =>
    {
        User.userBattlePasses[buySeason].paid = true;
        Report(AnalyticsController.BUY_BATTLE_PASS, buySeason);
        EventsManager.Instance.OnBattlePassRewardChanged.Invoke();
    }, new() { ["season"] = buySeason }, screen: this);

    /// <summary>
    /// Leaves the step out of the event when none is given. A season beyond the end of the list is
    /// reported with 0 days.
    /// </summary>
    private static void Report(string name, int season, int? step = null)
    {
        Dictionary<string, object?> parameters = new()
        {
            [AnalyticsController.SEASON] = season,
            [AnalyticsController.DAYS_AFTER_SEASON_START] = GameData.seasons.ElementAtOrDefault(season)?.GetDaysAfterStart() ?? 0,
        };
        if (step is not null)
            parameters[AnalyticsController.STEP] = step;
        AnalyticsController.Instance.LogEvent(name, parameters);
    }
}
