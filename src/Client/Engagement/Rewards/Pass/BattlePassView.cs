/*
 * Shows the selected season's battle pass and raises signals for what the player does with it.
 * Show sets the list of seasons and selects the last one. The steps arrive separately, through
 * ShowBattlePass, with ShowLoading or ShowLoadingError in the meantime. Until then battlePass is
 * null, and UpdateUI fills only the parts that need no steps. The player's own record is looked up
 * at each use, so UpdateUI is enough after it has changed.
 */
namespace EmberAndOath.Client;

/// <summary>The battle pass of one season: paid rewards above the steps, free ones below, and the repeatable end reward on the right.</summary>
public sealed class BattlePassView : View
{
    public Caption seasonLabel = null!, seasonEndLabel = null!;
    public RoundButton prevSeasonButton = null!, nextSeasonButton = null!, infoButton = null!;
    public RectTransformFillBar stepProgressBar = null!;
    public Widget progressPanel = null!, content = null!, track = null!, progressBar = null!, paidLocked = null!;
    public Spinner spinner = null!;
    public ScrollList scrollRect = null!;
    public ObjectPool<BattlePassItem, BattlePassStepItemData> itemPool = null!;
    public EmberButton skipButton = null!;
    public PassTicket ticket = null!;
    public ClaimStand endReward = null!;

    public Signal<int> OnChangeSeason = new(), OnSkip = new(), OnActivate = new(), OnClaimEndReward = new();

    /// <summary>Raised with the season, the step, and whether it is the paid reward.</summary>
    public Signal<int, int, bool> OnClaim = new();

    // Only the seasons are stored, since the UserBattlePass objects are replaced when the player's record is read again.
    private List<int> seasons = [];
    /// <summary>
    /// Null from the moment a season is selected until its pass is shown, so that the steps of
    /// another season are never drawn with this one's record.
    /// </summary>
    private BattlePass? battlePass;

    /// <summary>
    /// An index into seasons, not a season number. Show sets it to -1 if there are no seasons.
    /// </summary>
    public int SelectedSeasonIndex { get; private set; }

    /// <summary>Null for a player without any battle pass.</summary>
    public int? SelectedSeason => seasons.Count > 0 ? seasons[SelectedSeasonIndex] : null;

    private static GameData GameData => InformationController.Instance.GameData;

    /// <summary>
    /// Needs at least one season, since the index fails on an empty list. UpdateUI returns before
    /// using it in that case.
    /// </summary>
    private UserBattlePass Own => InformationController.Instance.UserInfo.userBattlePasses[seasons[SelectedSeasonIndex]];

    public void BindController(
        Action<int> changeSeason, Action<int, int, bool> claim, Action<int> skip, Action<int> activate, Action<int> claimEndReward)
    {
        OnChangeSeason.SetListener(changeSeason);
        OnClaim.SetListener(claim);
        OnSkip.SetListener(skip);
        OnActivate.SetListener(activate);
        OnClaimEndReward.SetListener(claimEndReward);
    }

    /// <summary>
    /// Doesn't load the pass. The caller goes on with SelectedSeason.
    /// </summary>
    public void Show(List<UserBattlePass> availableBattlePasses)
    {
        seasons = availableBattlePasses.ConvertAll(pass => pass.season);
        SelectedSeasonIndex = seasons.Count - 1;
        battlePass = null;
        UpdateUI();
    }

    /// <summary>Whether the view already shows these seasons.</summary>
    public bool HasSeasons(List<UserBattlePass> availableBattlePasses) => seasons.SequenceEqual(availableBattlePasses.Select(pass => pass.season));

    public void UpdateUI()
    {
        prevSeasonButton.Active = seasons.Count > 1;
        prevSeasonButton.Interactable = SelectedSeasonIndex > 0;
        nextSeasonButton.Active = seasons.Count > 1;
        nextSeasonButton.Interactable = SelectedSeasonIndex < seasons.Count - 1;

        seasonLabel.Active = seasons.Count > 0;
        seasonEndLabel.Active = seasons.Count > 0;
        progressPanel.Active = seasons.Count > 0;
        if (seasons.Count == 0)
            return;

        seasonLabel.Text = BattlePass.GetSeasonName(Own.season);
        seasonEndLabel.Text = SeasonSelector.DescribeEnd(Own.season);
        // The progress needed for the next step is known only from the pass, so the ceiling is
        // left out here. ShowSteps below fills the bar again with it.
        stepProgressBar.FillAmount(Own.progress, 0, showCeiling: false);
        if (battlePass is not null)
            ShowSteps(battlePass);
    }

    public void ShowBattlePass(BattlePass battlePass)
    {
        this.battlePass = battlePass;
        spinner.Hide();
        content.Active = true;
        ShowSteps(battlePass);
        // The middle of the current step: for step 3 it is 3.5 * 480 = 1680. UpdateUI doesn't
        // scroll, so the player's position survives a refresh.
        scrollRect.ScrollToMiddle((Own.step + 0.5f) * BattlePassItem.WIDTH);
    }

    public void ShowLoading()
    {
        HidePass();
        spinner.Show();
    }

    public void ShowLoadingError(LocKey errorKey, Action? retry)
    {
        HidePass();
        spinner.ShowError(errorKey, retry);
    }

    /// <summary>
    /// Relies on the pool holding the steps in their order, and on the pass being shown, since
    /// HidePass empties the pool.
    /// </summary>
    public BattlePassItem GetBattlePassItem(int step) => itemPool.GetActiveItems()[step];

    public void ButtonClick_Activate() => OnActivate.Invoke(Own.season);

    public void ButtonClick_Skip() => OnSkip.Invoke(Own.season);

    public void ButtonClick_ClaimEndReward() => OnClaimEndReward.Invoke(Own.season);

    public void ButtonClick_PrevSeason() => Select(SelectedSeasonIndex - 1);

    public void ButtonClick_NextSeason() => Select(SelectedSeasonIndex + 1);

    public void ButtonClick_ProgressInfo() => LockHint.Show(LocKey.BATTLE_PASS_PROGRESS_INFO, infoButton, TooltipSide.BOTTOM);

    private void HidePass()
    {
        content.Active = false;
        // The skip button is in the progress panel, outside the content, so it is hidden
        // separately. ShowSteps brings it back if there is a next step.
        skipButton.Active = false;
        itemPool.Reset();
    }

    private void Select(int index)
    {
        if (index < 0 || index >= seasons.Count)
            return;

        SelectedSeasonIndex = index;
        battlePass = null;
        UpdateUI();
        scrollRect.ScrollToStart();
        // Raised last, because the listener compares its season with the new selection. A cached
        // pass may also be shown at once and scroll to its current step, which ScrollToStart would
        // undo if it came later.
        OnChangeSeason.Invoke(Own.season);
    }

    private void ShowSteps(BattlePass battlePass)
    {
        // Null at the last step. The progress then counts towards the end reward, with the amount
        // from the game data as the ceiling.
        BattlePassStep? next = battlePass.steps.ElementAtOrDefault(Own.step + 1);
        int ceiling = next?.progressRequired ?? GameData.battlePassEndRewardProgressRequired;
        stepProgressBar.FillAmount(Own.progress, ceiling, showCeiling: true);
        skipButton.Active = next is not null;
        skipButton.Text = Localization.Say(LocKey.BATTLE_PASS_SKIP, Formats.Write($"{Price.LARGE_DIAMOND} {GameData.battlePassSkipCost}"));
        // Locked until the last step is reached, then READY or PLAIN depending on the progress. It
        // is never TAKEN, as it can be earned again.
        endReward.State = next is not null ? RewardState.LOCKED : Own.progress >= ceiling ? RewardState.READY : RewardState.PLAIN;

        paidLocked.Active = !Own.paid;
        ticket.Show(Own.paid ? null : PurchaseManager.Instance.GetProductPriceString(StoreProductType.BATTLE_PASS));
        itemPool.Set(battlePass.steps.Select((step, index) => new BattlePassStepItemData(Own.season, index, step)),
            sortItems: false);   // otherwise the bars, which lie in the same row, would cover the steps' numbers

        // The bar starts half a step before the first step, and ends half a step after the last one.
        track.Width = (battlePass.steps.Count + 1) * BattlePassItem.WIDTH;
        // With 10 steps and the player at step 3, the track is 11 * 480 = 5280 wide and the
        // progress 4.5 * 480 = 2160. As both start 240 before the first step, the progress ends at
        // 1920, halfway between steps 3 and 4.
        progressBar.Width = next is null ? track.Width : (Own.step + 1.5f) * BattlePassItem.WIDTH;
    }
}
