namespace EmberAndOath.Client;

/// <summary>The home page: the player's banner and the play button, between the battle chest and the season.</summary>
public sealed class HomeView : View
{
    public MainBoxView mainBoxView = null!;
    public EmberButton playButton = null!;
    public PlayArea playArea = null!;
    public BattleChestView battleChestView = null!;
    public SeasonView seasonView = null!;
    public TasksView tasksView = null!;
    public TokenRewardViewController tokenRewardViewController = null!;

    public Row bottomButtonsGo = null!, dailyRewardButtonsGo = null!;
    public MissionsButtonView missionsButtonView = null!;
    public BattlePassButtonView battlePassButtonView = null!;
    public DailyRewardsButtonView dailyRewardsButtonView = null!;
    public SpinWheelButtonView spinWheelView = null!;
    public CasualGameButtonView casualGameButtonView = null!;
    public FreeChestView freeChestView = null!;
    public MenuTile rankingButton = null!;

    public Transform tokensAnimationDestination => battleChestView.ChestTransform;

    public override void Show()
    {
        base.Show();
        freeChestView.Active = false;
        casualGameButtonView.UpdateUI();
    }

    /// <summary>Hides the box around the daily rewards' tile with the tile, so that no gap is left, and during the training.</summary>
    public void UpdateBottomButtonsUI() =>
        dailyRewardButtonsGo.Active = dailyRewardsButtonView.Active && !InformationController.Instance.UserInfo.IsTraining();

    // The animation of flying tokens updates their number itself.
    protected override void OnEnable() => StartRoutine(Routines.Every(1, () =>
    {
        if (!tokenRewardViewController.IsAnimating && InformationController.SignedInUser is not null)
            playArea.UpdatePlayButton();
    }));
}
