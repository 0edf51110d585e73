/*
 * Runs the home page: clicks bound in Connect reach methods here, which open other screens, show a
 * hint when a feature is still locked, or hand over to the flow, the chests and the animation of
 * the last match. ShowRecords brings the page up to date from the player's records. Open calls it
 * at once, and an event refreshes the tasks and feature buttons while the page is open. While the
 * last match is being animated, the play area and battle chest are left out of that refresh. Close
 * has to end the animation explicitly, because it can hold the input.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The first page of the menu, with the play button, the battle chest, tasks, and buttons to other features.</summary>
public sealed class HomeViewController : UIViewController<HomeView>
{
    private const float POINTING_DELAY = 0.3f;
    /// <summary>
    /// The league as the hint names it, one above the constant: a minimum of 2 is shown as 3.
    /// ShowBattlePass adds 1 in the same way.
    /// </summary>
    private const int MISSIONS_LEAGUE = Constants.MIN_LEAGUE_MISSIONS + 1;

    public readonly MenuViewController menuViewController;

    private readonly HomeFlow flow;
    private readonly HomeChests chests;
    private readonly LastMatchAnimation lastMatchAnimation;
    /// <summary>
    /// True from HighlightBattle until HideFinger, so that Close knows whether the finger on the
    /// shared indicator was put there by this page.
    /// </summary>
    private bool highlightingBattleButton;

    public HomeViewController(MenuViewController menu) : base(HomeLayout.Build)
    {
        menuViewController = menu;
        flow = new HomeFlow(this);
        chests = new HomeChests(this);
        lastMatchAnimation = new LastMatchAnimation(this);
    }

    public HomeView HomeView => view;

    public EmberButton PlayButton => view.playButton;

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>The results of the last match are being animated.</summary>
    internal bool IsShowingLastMatch => lastMatchAnimation.IsRunning;

    private MenuScreens LinkedScreens => menuViewController.screens;

    public override void Open()
    {
        base.Open();
        WhileOpen.Listen(EventsManager.Instance.OnTaskStatesChanged, OnTaskStatesChanged);
        // The finger is for accounts without tasks that have finished the tutorial but not yet
        // played a ranked match. It comes after a delay, as a routine that Close can still cancel.
        if (!User.accountInfo.HasTasks && User.statsInfo is { tutorialComplete: true, RankedMatchPlayed: 0 })
            StartRoutine(Routines.After(POINTING_DELAY, HighlightBattle));

        ShowRecords();
    }

    /// <summary>
    /// Everything that could act on the page later is ended before the base class closes it.
    /// </summary>
    public override void Close(Action? OnFinish)
    {
        if (highlightingBattleButton)
            HideFinger();
        // This also cancels a HighlightBattle that is still waiting, which would otherwise point
        // at the button of a closed page.
        StopAllRoutines();
        // A stopped routine doesn't reach its last lines, so Stop does what they would have done:
        // it releases the input and resets IsRunning. Without it, ShowRecords would go on skipping
        // the counters.
        lastMatchAnimation.Stop();
        base.Close(OnFinish);
    }

    /// <summary>Shows the pop-ups for a player who comes to the page. Closing the page stops this.</summary>
    public Routine StartFlow() => StartRoutine(flow.Run());

    public Routine AnimateTokensAndTrophies() => StartRoutine(lastMatchAnimation.Run());

    public void UpdateBattleChestView() => view.battleChestView.UpdateUI();

    public void UpdateBattlePassView() => view.battlePassButtonView.UpdateUI();

    public void UpdateLeagueView() => menuViewController.MenuHeaderView.LeagueView.UpdateUI();

    /// <summary>
    /// Tasks and season never show together. An account with unclaimed tasks sees the tasks;
    /// otherwise the season appears, but only once the first ranked match is no longer awaited, so
    /// both can be hidden. The season's line reads the value set for the tasks just before it, so
    /// the order matters.
    /// </summary>
    public void UpdateTasksView()
    {
        view.tasksView.Active = User.accountInfo.HasTasks && !OnboardingTasks.AllTasksClaimed(User);
        view.seasonView.Active = !view.tasksView.Active && !User.AwaitsFirstRankedMatch;
        if (view.tasksView.Active)
            view.tasksView.UpdateUI(OnboardingTasks.GetUserVisibleTasks(User));
    }

    public void HelpWithTask(string taskId) => Screens.Get<UserOnboardingController>().HelpWithTask(taskId);

    public void ClaimTask(string taskId) => Screens.Get<UserOnboardingController>().ClaimTask(taskId);

    public void UpdateRankingButton()
    {
        // Accounts with tasks get the rankings after the training, the others after their first
        // ranked match.
        bool isTooEarly = User.accountInfo.HasTasks ? User.IsTraining() : User.AwaitsFirstRankedMatch;
        view.rankingButton.Active = !isTooEarly;
    }

    public void OnTaskStatesChanged()
    {
        UpdateTasksView();
        UpdateFeatureButtons();
    }

    /// <summary>Shows the buttons that new players get one after the other.</summary>
    public void UpdateFeatureButtons()
    {
        view.spinWheelView.UpdateUI();
        view.dailyRewardsButtonView.UpdateUI();
        // Has to come last: it reads whether the daily rewards' tile is active, which the line
        // above has just decided.
        view.UpdateBottomButtonsUI();
    }

    public void HighlightBattle()
    {
        HandIndicatorViewController.Instance.PointFingerOn(PlayButton.SceneObject, HandDirection.LEFT, Vector2.Zero, sortOrder: 1, follow: false);
        highlightingBattleButton = true;
    }

    /// <summary>
    /// Also clears the flag, so that Close doesn't hide the indicator a second time.
    /// </summary>
    public void HideFinger()
    {
        HandIndicatorViewController.Instance.Hide();
        highlightingBattleButton = false;
    }

    /// <summary>
    /// Goes through three stages: a first step that the tasks still demand, then an unfinished
    /// match to rejoin, then the choice of a game mode.
    /// </summary>
    public void Play()
    {
        // True means that the click has been answered, by a hint or by loading the training match.
        if (User.accountInfo.HasTasks && PlayFirstSteps())
            return;

        InformationController records = InformationController.Instance;
        // An id of 0 means that there is no match to go back to.
        if (records.RejoinMatchId == 0)
        {
            OpenPlayPanel();
            return;
        }

        AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_REJOIN_MATCH, Rejoin, no: () =>
        {
            // Declining forgets the match, so the next click on play opens the panel without
            // asking again.
            records.RejoinMatchId = 0;
            OpenPlayPanel();
        });

        // Reads the id when the player agrees, not when the question is put.
        void Rejoin() => menuViewController.MatchRejoin(records.RejoinMatchId);
    }

    public void OpenPlayPanel() => LinkedScreens.Open(MenuScreen.GAME_MODES, this);

    public void OpenBattleChest() => chests.OpenBattleChest();

    public void OpenFreeChest() => chests.OpenFreeChest();

    public void GetFreeTokens() => chests.GetFreeTokens();

    public void ClaimFreeTokens() => chests.ClaimFreeTokens();

    public void ShowBattleChestInfo() => Present<LeagueInfoViewController>();

    public void ShowDailyRewards() => LinkedScreens.Open(MenuScreen.DAILY_REWARDS, this);

    public void ShowRankings() => LinkedScreens.Open(MenuScreen.LEADERBOARDS, this);

    public void ShowProfile() => Screens.Get<ProfileViewController>().Show(User, this);

    public void OpenMinigamesPanel()
    {
        if (User.userWheel.IsAvailable())
            LinkedScreens.Open(MenuScreen.WHEEL, this);
        else
            view.spinWheelView.SayNotYet(LocKey.SPIN_WHEEL_NOT_AVAILABLE, LocKey.SPIN_WHEEL_ENABLE_NOTIFICATIONS);
    }

    public void OpenCasualGame()
    {
        if (User.userCasualGame.IsAvailable())
            CasualGameLoader.Load(User);
        else
            view.casualGameButtonView.SayNotYet(LocKey.CASUAL_GAME_NOT_AVAILABLE, LocKey.CASUAL_GAME_ENABLE_NOTIFICATIONS);
    }

    public void ShowMissions()
    {
        if (User.CanAccessMissions())
            LinkedScreens.Open(MenuScreen.MISSIONS, this);
        else
            LockHint.Show(Localization.Say(LocKey.REACH_X_LEAGUE_FOR_MISSIONS, MISSIONS_LEAGUE), view.missionsButtonView, TooltipSide.RIGHT);
    }

    public void ShowBattlePass()
    {
        // With the battle pass switched off, a click does nothing, not even show the hint about
        // the league.
        if (!InformationController.Instance.GameData.battlePassEnabled)
            return;

        int league = User.accountInfo.GetMinLeagueBattlePass + 1;
        if (User.CanAccessBattlePass())
            LinkedScreens.Open(MenuScreen.BATTLE_PASS, this);
        else
            LockHint.Show(Localization.Say(LocKey.REACH_X_LEAGUE_FOR_BATTLE_PASS, league), view.battlePassButtonView, TooltipSide.LEFT);
    }

    protected override void ShowRecords()
    {
        // The animation starts from the values before the match. Updating these two from the
        // records now would give away the result too early.
        if (!IsShowingLastMatch)
        {
            UpdateBattleChestView();
            view.playArea.UpdatePlayButton();
        }

        UpdateBattlePassView();
        UpdateTasksView();
        UpdateFeatureButtons();
        UpdateRankingButton();
        view.missionsButtonView.UpdateUI();
        view.seasonView.UpdateResults();
    }

    protected override void Connect()
    {
        view.playButton.onClick += Play;
        view.rankingButton.onClick += ShowRankings;
        view.mainBoxView.BindController(ShowProfile);
        view.battleChestView.BindController(OpenBattleChest, GetFreeTokens, ShowBattleChestInfo);
        view.freeChestView.BindController(OpenFreeChest);
        view.spinWheelView.BindController(OpenMinigamesPanel);
        view.casualGameButtonView.BindController(OpenCasualGame);
        view.battlePassButtonView.BindController(ShowBattlePass);
        view.missionsButtonView.BindController(ShowMissions);
        view.dailyRewardsButtonView.BindController(ShowDailyRewards);
        view.tasksView.OnHelpWithTask += HelpWithTask;
        view.tasksView.OnClaimTask += ClaimTask;
    }

    /// <returns>False if no task has to be done before the player may choose a game mode.</returns>
    private bool PlayFirstSteps()
    {
        // The checks follow the order in which the steps must be done: the chest, the upgrade,
        // then the training matches. Only the first unfinished one is answered, so a player who
        // lacks both chest and upgrade hears about the chest alone.
        if (!OnboardingTasks.IsTaskComplete(User.userOnboarding, OnboardingTasks.OPEN_FIRST_BATTLE_CHEST))
        {
            LockHint.Show(LocKey.ONBOARDING_OPEN_CHEST_FIRST, PlayButton, TooltipSide.TOP);
        }
        else if (!OnboardingTasks.IsTaskComplete(User.userOnboarding, OnboardingTasks.UPGRADE_AIR_RAID))
        {
            LockHint.Show(LocKey.ONBOARDING_UPGRADE_AIR_STRIKE_FIRST, PlayButton, TooltipSide.TOP);
            view.tasksView.FocusOn(OnboardingTasks.UPGRADE_AIR_RAID);
        }
        else if (User.HasTrainingTasks)
        {
            // The finger may still be pointing at the play button, so it goes before the match is
            // loaded.
            HideFinger();
            MatchLoader.LoadFixedGame();
        }
        else
        {
            return false;
        }

        return true;
    }
}
