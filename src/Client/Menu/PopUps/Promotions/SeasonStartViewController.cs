/*
 * Offers the pop-up while the battle pass is enabled, unlocked and available and its season hasn't
 * been marked as seen on this device; Open sets that mark.
 */
namespace EmberAndOath.Client;

/// <summary>Shows the best rewards of a new season's battle pass, once per season.</summary>
public sealed class SeasonStartViewController() : UIModalViewController<SeasonStartView>(SeasonStartView.Build), IHomePopUp
{
    private static GameData GameData => InformationController.Instance.GameData;

    public bool ShouldShow() =>
        !GameData.battlePassEnabled ? ShowRule.Skip("Skip season start (battle pass disabled)")
        : !InformationController.Instance.UserInfo.CanAccessBattlePass() ? ShowRule.Skip("Skip season start (feature locked)")
        : GameData.battlePass is not { IsAvailable: true } pass ? ShowRule.Skip("Skip season start (no battle pass)")
        : !PersistentData.GetBool(Variables.SEASON_SEEN + pass.season, false) || ShowRule.Skip("Skip season start (already shown)");

    public override void Open()
    {
        base.Open();
        // Relies on ShouldShow, which has checked that there is a pass.
        BattlePass pass = GameData.battlePass!;
        // The season is part of the key, so the next season starts unmarked. Opening is enough;
        // the button needn't be pressed.
        PersistentData.SetBool(Variables.SEASON_SEEN + pass.season, true);
        PersistentData.Save();
        view.Show(pass.season, [.. pass.steps.SelectMany(step => step.GetHighlightedRewards())]);
    }

    protected override void Connect() => view.continueButton.onClick += Close;
}
