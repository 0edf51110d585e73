/*
 * Drives the onboarding in the menu: it advances the tasks, pays out claimed rewards and starts
 * the guidance that fits the player's progress. ContinueUserOnboarding marks an update as due and
 * starts Refresh unless it is already running, and Refresh then picks the flow by the account's
 * kind of onboarding. In the flow with tasks, each stage must be complete before the next is
 * advanced. Game events such as an opened chest or an upgraded card lead back to
 * ContinueUserOnboarding, which is how the flow moves on after it has ended early.
 */
using System.Collections;
using System.Numerics;
using static EmberAndOath.Client.OnboardingTasks;

namespace EmberAndOath.Client;

/// <summary>
/// Continues the onboarding in the menu whenever something relevant may have changed. For accounts with tasks, it updates the tasks and
/// explains the next open one. Accounts with training matches are guided to open a chest and to upgrade a card after these.
/// </summary>
public sealed class UserOnboardingController : MenuGuide
{
    private const float FLIGHT_DELAY = 0.15f;

    private bool isUpdateDue;

    /// <summary>Whether it is updating the tasks or guiding the player.</summary>
    public bool Refreshing { get; private set; }

    private static TasksView Tasks => Home.view.tasksView;

    private static TaskExplanations Explanations => Screens.Get<TaskExplanations>();

    public void ContinueUserOnboarding()
    {
        // Set before the check, so that a call during a running update isn't lost: Refresh sees
        // the flag when it finishes its pass and makes another.
        isUpdateDue = true;
        if (!Refreshing)
            StartRoutine(Refresh());
    }

    public void HelpWithTask(string taskId) => Explanations.Explain(taskId);

    public void ClaimTask(string taskId) => ServerCall.Start(this, call =>
    {
        // Read once, so that the request, the balance and the diamonds on screen use the same
        // amount.
        int reward = GetHardCurrencyRewardForTask(taskId);
        OnboardingService.ClaimTaskReward(taskId, reward, result =>
        {
            if (!call.SucceededOrOfferRetry(result))
                return;

            // The task and the balance change after the server has confirmed the claim. They
            // change even if the call is no longer wanted, and only the flying diamonds are left
            // out then.
            User.userOnboarding.tasks[taskId] = TaskStateType.TASK_CLAIMED;
            User.economyInfo.hardCurrency.Value += reward;
            SoundController.Instance.PlayClaimedHardCurrency();
            if (call.IsWanted && Tasks.GetItemForTask(taskId) is { } row)
                LetDiamondsFly(row.ClaimButton, reward);
        });
    });

    protected override void Awake()
    {
        // With nobody signed in or an account without tasks, no events are listened to, and
        // updates come just from direct calls.
        if (InformationController.SignedInUser is not { accountInfo.HasTasks: true })
            return;

        EventsManager events = EventsManager.Instance;
        WhileAlive.Listen(events.OnChestOpened, () => ContinueIfChanged(OPEN_FIRST_BATTLE_CHEST));
        WhileAlive.Listen(events.OnDailyRewardClaimed, () => ContinueIfChanged(CLAIM_DAILY_REWARD));
        WhileAlive.Listen(events.OnCardUpgraded, card =>
        {
            // Upgrades of other cards don't belong to any task here and are ignored.
            if (card is CardType.AIR_RAID or CardType.REINFORCEMENTS)
                ContinueIfChanged(card == CardType.AIR_RAID ? UPGRADE_AIR_RAID : UPGRADE_REINFORCEMENTS);
        });
    }

    private void ContinueIfChanged(string taskId)
    {
        if (Find(taskId)!.GetTaskStatus(User, out _))
            ContinueUserOnboarding();
    }

    private void LetDiamondsFly(EmberButton from, int diamonds)
    {
        // Disabled at once, so the reward can't be claimed again during the flight.
        from.Interactable = false;
        // Both positions are measured before the delay, so the flight starts from where the button
        // was even if the row moves or disappears meanwhile.
        Vector3 start = from.Rect.MiddleInWorld();
        Vector3 end = Menu.MenuHeaderView.diamondsButton.Rect.MiddleInWorld();
        StartRoutine(Routines.After(FLIGHT_DELAY,
            () => Screens.Get<DiamondReward>()._ShowDiamondReward(start, end, Menu.view.SceneObject, diamonds)));
    }

    // If something changes during an update, another one follows.
    private IEnumerator Refresh()
    {
        SetRefreshing(true);
        while (isUpdateDue)
        {
            // Cleared before the work, not after it. If a card is upgraded halfway through, the
            // flag is set again and the loop runs once more with the new state.
            isUpdateDue = false;
            Home.UpdateLeagueView();
            yield return User.accountInfo.Onboarding == OnboardingKind.TRAINING
                ? _ContinueUserOnboardingForVariant12Plus()
                : _ContinueUserOnboarding();
        }

        SetRefreshing(false);
    }

    private void SetRefreshing(bool isRefreshing)
    {
        Refreshing = isRefreshing;
        Tasks.IsRefreshing = isRefreshing;
    }

    private IEnumerator _ContinueUserOnboarding()
    {
        Log.Info("_ContinueUserOnboarding");
        // One batch serves the whole update, so later steps can ask what was completed in this run
        // and congratulate the player just then, not on later visits.
        var batch = new TaskBatch(this);
        FirstCards.GiveAirRaid();
        if (Find(BASIC_TRAINING)!.GetTaskStatus(User, out _))
            DeckUtils.SetBattleDeckCards([CardType.AIR_RAID]);
        yield return batch.Advance(showsSpinner: true, BASIC_TRAINING, OPEN_FIRST_BATTLE_CHEST);
        if (batch.IsRefused)
            yield break;
        // The welcome runs in its own routine, so this update ends while the player is still being
        // led to the chest. Opening the chest raises the event that continues from here.
        if (!IsComplete(OPEN_FIRST_BATTLE_CHEST))
        {
            TutorialCheckpoint.Forget();
            Explanations.WelcomeAfterTutorialMatch(salute: batch.HasCompleted(BASIC_TRAINING));
            yield break;
        }

        yield return batch.Advance(showsSpinner: true, UPGRADE_AIR_RAID);
        // Later tasks wait for this upgrade, and so does marking the tutorial as complete.
        if (!IsComplete(UPGRADE_AIR_RAID))
            yield break;

        yield return SetTutorialComplete();
        yield return batch.Advance(showsSpinner: false, CLAIM_DAILY_REWARD, UPGRADE_REINFORCEMENTS, WIN_SECOND_MATCH);
        // Completing the training depends on the second match, so it is advanced in a separate
        // step after that one.
        if (IsComplete(WIN_SECOND_MATCH))
            yield return batch.Advance(showsSpinner: false, COMPLETE_TRAINING);
        // While the training is open, the hand helps with the first unfinished task of the two,
        // unless the batch was refused.
        if (IsComplete(COMPLETE_TRAINING))
            yield return ContinueAfterTraining(batch);
        else if (!batch.IsRefused)
            HelpWithTask(IsComplete(WIN_SECOND_MATCH) ? COMPLETE_TRAINING : WIN_SECOND_MATCH);
    }

    private static IEnumerator ContinueAfterTraining(TaskBatch batch)
    {
        if (batch.HasCompleted(COMPLETE_TRAINING))
            _WelcomeAfterTrainingComplete();
        yield return batch.Advance(showsSpinner: false, WIN_FIRST_ONLINE_BATTLE, REACH_100_TROPHIES, REACH_LEAGUE_2);
        // One speech at most. If the first online win and the 100 trophies are completed together,
        // the trophies speech is chosen and the one about the chest is dropped.
        if (IsComplete(WIN_FIRST_ONLINE_BATTLE) && batch.HasCompleted(REACH_100_TROPHIES))
            _WelcomeAfter100TrophiesReached();
        else if (batch.HasCompleted(WIN_FIRST_ONLINE_BATTLE))
            _WelcomeAfterFirstBattleComplete();
    }

    /// <summary>
    /// Not waited for, so the tasks after the training advance while the speech is showing.
    /// </summary>
    private static void _WelcomeAfterTrainingComplete() => Say(LocKey.ONBOARDING_TRAINING_COMPLETE, () => Home.PlayButton);

    private static void _WelcomeAfterFirstBattleComplete() => Say(LocKey.ONBOARDING_EXPLAIN_MAIN_BOX, () => Home.view.battleChestView);

    private static void _WelcomeAfter100TrophiesReached() => Say(LocKey.ONBOARDING_EXPLAIN_EVENTS);

    private IEnumerator _ContinueUserOnboardingForVariant12Plus()
    {
        Log.Info("_ContinueUserOnboarding Variant 12 Plus");
        // The paratroopers card stands for the chest having been opened. Once the player has it,
        // this part is skipped on later visits.
        if (!Cards.ContainsKey(CardType.PARATROOPERS))
            yield return _WelcomeAfterOnboardingComplete(Home.view.battleChestView);
        // A missing card doesn't match the pattern, so the upgrade is skipped then too.
        if (Cards.GetValueOrDefault(CardType.REINFORCEMENTS) is { level: <= 1 })
            yield return _UpgradeReinforcements();
        yield return SetTutorialComplete();
    }

    private IEnumerator _WelcomeAfterOnboardingComplete(BattleChestView battleChestView)
    {
        yield return Say(LocKey.ONBOARDING_TRAINING_COMPLETE_OPEN_CHEST, () => battleChestView);
        yield return InsistOn(battleChestView.battleChestButton, childrenEnabled: true, until: ChestPopUp.IsOpen);
        yield return Wait.While(ChestPopUp.IsOpen);
    }

    private IEnumerator _UpgradeReinforcements()
    {
        // The speech starts before the turn to the deck and is waited for after it. Its target is
        // a function because the card may not be in the deck until the lines below have added it.
        IWait speech = Say(LocKey.TUTORIAL_MENU_UPGRADE_REINFORCEMENTS, () => Deck.GetDeckCardItem(CardType.REINFORCEMENTS));
        DeckUtils.TryAddCardToDeck(CardType.AIR_RAID);
        DeckUtils.TryAddCardToDeck(CardType.REINFORCEMENTS);
        yield return TurnTo(MenuTab.DECK);
        yield return speech;
        // Adding the card may not have worked. The guidance then ends without the upgrade, and the
        // caller still marks the tutorial as complete.
        if (Deck.GetDeckCardItem(CardType.REINFORCEMENTS) is null)
            yield break;

        yield return LeadThroughUpgrade(CardType.REINFORCEMENTS, praise: LocKey.TUTORIAL_MENU_REINFORCEMENTS_UPGRADED);
        yield return SayFarewell();
    }
}
