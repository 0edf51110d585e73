/*
 * Shows the battle pass tile only to players who may use it. With a pass available, UpdateUI fills
 * the bar and shows the time left; otherwise the bar is hidden and the tile says that the season
 * has ended. The tile counts as ready when a reward can be claimed.
 */
namespace EmberAndOath.Client;

/// <summary>The tile for the battle pass, with the progress to the next step and the time until the season ends.</summary>
public sealed class BattlePassButtonView : HomeTile
{
    private readonly RectTransformFillBar stepProgressBar = new();
    private readonly ProgressBar activeGo;

    public BattlePassButtonView() : base(LocKey.BATTLE_PASS, "Medal")
    {
        activeGo = new ProgressBar { Place = Place.Bottom(ProgressBar.THIN, 90, -34, 90), Behaviours = [stepProgressBar] };
        AddChild(activeGo);
    }

    public void UpdateUI()
    {
        GameData gameData = InformationController.Instance.GameData;
        Active = User.CanAccessBattlePass();
        activeGo.Active = gameData is { battlePassEnabled: true, battlePass.IsAvailable: true };
        if (activeGo.Active)
            Show(gameData, gameData.battlePass!);
        else
            ShowReady(false, Localization.Say(LocKey.SEASON_ENDED));
    }

    private void Show(GameData gameData, BattlePass pass)
    {
        UserBattlePass? own = User.userBattlePasses.GetValueOrDefault(pass.season);
        // A player on step 2 works towards the entry at index 3, one without a record towards
        // index 1. Past the last step this is null, and the end reward's requirement becomes the
        // ceiling.
        BattlePassStep? next = pass.steps.ElementAtOrDefault((own?.step ?? 0) + 1);
        int progress = own?.progress ?? 0;
        int ceiling = next?.progressRequired ?? gameData.battlePassEndRewardProgressRequired;
        stepProgressBar.FillAmount(progress, ceiling, showCeiling: true);

        // After the last step, a full bar means that the end reward is due.
        bool isReady = own is not null && (own.IsAnyStepClaimable(pass) || (next is null && progress >= ceiling));
        string left = StringUtils.GetShortTimeString(gameData.GetCurrentSeason()?.GetSecondsToEnd() ?? 0, Localization.SelectedLanguageCursive);
        ShowState(isReady, Localization.Say(LocKey.SEASON_ENDS_IN_TIME, left));
    }
}
