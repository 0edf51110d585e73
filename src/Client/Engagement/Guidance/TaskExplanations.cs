/*
 * Points a hand at menu buttons to explain single onboarding tasks, and runs the longer welcome
 * that follows the tutorial match. Explain turns a task ID into a routine, and the explanations do
 * their pointing through PointWhile, which shows the hand, waits until its condition fails and
 * hides the hand again. The upgrade explanations first lead to the deck through ShowWayToUpgrade.
 * The welcome runs as a separate routine and, once the first chest is opened and its pop-up
 * closed, hands over to Explain for the air raid upgrade.
 */
using System.Collections;
using System.Numerics;
using static EmberAndOath.Client.OnboardingTasks;

namespace EmberAndOath.Client;

/// <summary>Shows how to do a task by pointing at the buttons. Nothing is blocked, so the player can do something else at any time.</summary>
public sealed class TaskExplanations : MenuGuide
{
    private const float GLANCE_SECONDS = 3, TRAINING_SECONDS = 5, SETTLING_SECONDS = 0.15f;

    /// <summary>
    /// Kept apart so that the welcome can call Explain as its last step without stopping itself.
    /// </summary>
    private Routine? explanation, welcome;

    /// <summary>Usually stops an explanation that is still running, since there is only one hand to point with.</summary>
    public void Explain(string taskId)
    {
        // An ID without an explanation gives null, and Explain then returns before it touches the
        // explanation that is running.
        IEnumerator? steps = taskId switch
        {
            UPGRADE_AIR_RAID => _ExplainUpgradeAirStrike(),
            UPGRADE_REINFORCEMENTS => _ExplainUpgradeReinforcements(),
            WIN_SECOND_MATCH => _ExplainWinSecondMatch(),
            COMPLETE_TRAINING => _ExplainCompleteTraining(),
            WIN_FIRST_ONLINE_BATTLE or REACH_100_TROPHIES or REACH_LEAGUE_2 => _PointFingerOnPlay(),
            SPIN_WHEEL => _ExplainSpinWheel(),
            CLAIM_DAILY_REWARD => _ExplainClaimDailyReward(),
            _ => null,
        };
        if (steps is null)
            return;

        // The explanations for these two tasks wait for the home page. The one that is running may be about to open it, so it isn't stopped.
        if (taskId is not (WIN_SECOND_MATCH or COMPLETE_TRAINING))
            explanation?.Stop();
        explanation = StartRoutine(steps);
    }

    public void WelcomeAfterTutorialMatch(bool salute)
    {
        // A call during a running welcome is ignored, so the speech and the pointing don't start
        // twice.
        if (welcome is null or { IsFinished: true })
            welcome = StartRoutine(_WelcomeAfterTutorialMatchComplete(salute));
    }

    private static IEnumerator PointWhile(SceneObject target, Func<bool> isWanted, Vector2 offset = default)
    {
        PointAt(target, offset);
        yield return Wait.While(isWanted);
        Hand.Hide();
    }

    private static IEnumerator PointForAWhile(Widget target, float seconds)
    {
        // The time counts from when the routine first runs, not from when it is created. Pointing
        // ends early if the player leaves the battle tab or the target is hidden.
        double end = GameTime.Now + seconds;
        yield return PointWhile(target.SceneObject, () => GameTime.Now < end && IsAt(MenuTab.BATTLE) && target.SceneObject.ActiveInHierarchy);
    }

    private static IEnumerator _ExplainWinSecondMatch() => _PointFingerOnPlay(LocKey.ONBOARDING_PLAY_FIXED_MATCH_1);

    /// <summary>
    /// This isn't an iterator itself, so the lost match is checked at once when Explain is called,
    /// not after the wait for the home page.
    /// </summary>
    private static IEnumerator _ExplainCompleteTraining() =>
        _PointFingerOnPlay(FixedGame.WasJustLost(User) ? LocKey.ONBOARDING_PLAY_FIXED_MATCH_1 : LocKey.ONBOARDING_PLAY_FIXED_MATCH_2);

    private static IEnumerator _ExplainSpinWheel() => PointForAWhile(Home.view.spinWheelView, GLANCE_SECONDS);

    private static IEnumerator _ExplainClaimDailyReward() => PointForAWhile(Home.view.dailyRewardsButtonView, GLANCE_SECONDS);

    private static IEnumerator _PointFingerOnPlay() => PointForAWhile(Home.PlayButton, GLANCE_SECONDS);

    private static IEnumerator _PointFingerOnPlay(LocKey locKey)
    {
        yield return Wait.Until(() => IsOpen(MenuTab.BATTLE));
        yield return Say(locKey, () => Home.PlayButton);
        yield return PointForAWhile(Home.PlayButton, TRAINING_SECONDS);
    }

    private static IEnumerator _ExplainUpgradeAirStrike()
    {
        // Both cards are put in the deck before the hand looks for the air raid card there.
        DeckUtils.SetBattleDeckCards([CardType.AIR_RAID, CardType.REINFORCEMENTS]);
        yield return ShowWayToUpgrade(CardType.AIR_RAID, UPGRADE_AIR_RAID);
        // This follows however the guidance ended, even if the player has left the deck without
        // upgrading.
        Menu.tabBarController.Open(MenuTab.BATTLE);
    }

    private static IEnumerator _ExplainUpgradeReinforcements()
    {
        // Without the card there is nothing to point at or count, so the explanation ends
        // silently.
        if (Cards.GetValueOrDefault(CardType.REINFORCEMENTS) is not { } card)
            yield break;

        CardStat stat = InformationController.Instance.GameData.cardStatsMap[CardType.REINFORCEMENTS];
        // Above level 1 the first upgrade is already done, so nothing is missing. At level 1, if
        // the first upgrade takes 5 cards and the player has 3, then 2 are missing and the hint
        // names that number. With 5 or more the result is zero or negative, and the hand shows the
        // way instead.
        int missing = card.level > 1 ? 0 : stat.upgradeCards[0] - card.quantity;
        if (missing <= 0)
            yield return ShowWayToUpgrade(CardType.REINFORCEMENTS, UPGRADE_REINFORCEMENTS);
        else if (Home.view.tasksView.GetItemForTask(UPGRADE_REINFORCEMENTS) is { } row)
            LockHint.Show(Localization.Say(LocKey.ONBOARDING_NEED_X_CARDS, missing), row.HelpButton, TooltipSide.LEFT);
    }

    // Points at the card, then at the upgrade button in its details. If the player closes the details, it starts again at the card.
    private static IEnumerator ShowWayToUpgrade(CardType card, string taskId)
    {
        yield return TurnTo(MenuTab.DECK);
        yield return Wait.Seconds(SETTLING_SECONDS);
        while (IsOpen(MenuTab.DECK) && !IsComplete(taskId))
        {
            // The card is looked up again on each pass, first in the deck and then in the
            // collection, because the item may have changed in the meantime.
            if ((Deck.GetDeckCardItem(card) ?? Deck.GetCardCollectionItem(card)) is not { } item)
                yield break;

            if (IsMenuOnTop)
            {
                // The air raid card's remove button is hidden while the hand points at the card,
                // and shown again afterwards. For other cards it stays visible.
                item.ActiveRemoveButtom(card != CardType.AIR_RAID);
                yield return PointWhile(item.SceneObject, () => IsAt(MenuTab.DECK));
                item.ActiveRemoveButtom(true);
            }
            else if (IsToUpgrade())
            {
                yield return PointWhile(UpgradeButton.SceneObject, IsToUpgrade, ON_UPGRADE_BUTTON);
            }

            // Gives up the frame when neither case applies, for example while another screen is on
            // top. Without it the loop would spin and freeze the game.
            yield return null;
        }

        bool IsToUpgrade() => IsOnTop(Details) && Details.CardType == card && !Details.CardUpgraded;
    }

    private IEnumerator _WelcomeAfterTutorialMatchComplete(bool salute)
    {
        if (salute)
            yield return Say(LocKey.ONBOARDING_CONGRATULATE_ON_FIRST_TUTORIAL_BATTLE, () => Home.view.battleChestView);
        // The task can be complete while the pop-up still shows the chest's contents, so the loop
        // also waits for the pop-up to close before the next speech.
        while (!IsComplete(OPEN_FIRST_BATTLE_CHEST) || ChestPopUp.IsOpen())
        {
            // A pop-up with a closed chest needs a tap on that chest. Without such a pop-up, the
            // hand points at the chest button on the home page.
            if (ChestPopUp.IsOpen() && !ChestPopUp.IsChestOpened())
            {
                yield return PointAtClosedChest();
            }
            else if (IsChestToOpen())
            {
                Home.UpdateBattleChestView();
                yield return PointWhile(Home.view.battleChestView.battleChestButton.SceneObject, IsChestToOpen);
            }

            yield return null;
        }

        yield return Say(LocKey.ONBOARDING_AIR_STRIKE_READY_TO_UPGRADE);
        Explain(UPGRADE_AIR_RAID);

        static bool IsChestToOpen() => IsAt(MenuTab.BATTLE) && !IsComplete(OPEN_FIRST_BATTLE_CHEST);
    }
}
