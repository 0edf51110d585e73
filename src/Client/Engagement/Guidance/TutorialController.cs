/*
 * Leads a new player through the first chest, the deck and the air raid upgrade as one scripted
 * tour, and separately explains the battle options. ContinueTutorialFlow starts the tour, which
 * skips the parts the player's step, cards and levels show as done, so it can resume after an
 * interruption. Steps that need the server run through UntilItSucceeds, whose callback gets null
 * on success or a text key for the error. StopTutorial ends either guide and gives the input back.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The <see cref="OnboardingKind.MENU_TOUR"/>: guides a new player to open a chest, go to the deck and upgrade a card.</summary>
public sealed class TutorialController : MenuGuide
{
    private const float OPENING_SECONDS = 0.3f;

    /// <summary>The sort order of the hand: above the game modes, but below the screens that open over them.</summary>
    private const int HAND_ORDER = 101;

    private Routine? tour;

    public void ContinueTutorialFlow()
    {
        // Starts the tour for steps 0 to 2, and not while one is running.
        if (User.statsInfo.tutorialStep is >= 0 and <= 2 && tour is null or { IsFinished: true })
            tour = StartRoutine(_UnlockReinforcementsAndUpgradeAirStrike());
    }

    /// <summary>Explains the battle mode to beginners, whatever their onboarding, when they first open the game modes.</summary>
    public void ShowBattleOptionsInfo() => StartRoutine(_ShowBattleOptionsHand());

    public void StopTutorial()
    {
        // The routines stop first, so that none can block the input again after LetGo. The tour
        // may be stopped between its own BlockAllInput and LetGo, which is why LetGo is needed
        // here.
        StopAllRoutines();
        LetGo();
        GeneralViewController.Instance.Hide();
    }

    /// <summary>
    /// Saves the number of the next step, so finishing step 0 stores 1. The local step and cards
    /// change after the server has accepted it, which keeps a failed attempt repeatable.
    /// </summary>
    private static void TutorialStepFinished(int step, Action<LocKey?> done) =>
        UserModule.SetTutorialStep(step + 1, User.accountInfo.GetTutorialVariant, newTutorial: true, result =>
        {
            if (result != UserModuleResult.SUCCESS)
            {
                done(result.GetLocKey());
                return;
            }

            User.statsInfo.tutorialStep = step + 1;
            // The card goes into the deck only if it was new, so a deck the player has arranged is
            // left alone.
            if (Cards.TryAdd(CardType.AIR_RAID, new CardInfo()))
                DeckUtils.TryAddCardToDeck(CardType.AIR_RAID);
            AnalyticsController.Instance.LogEvent(AnalyticsController.SET_TUTORIAL_STEP, new() { [AnalyticsController.STEP] = step });
            done(null);
        });

    private static IEnumerator _ShowBattleOptionsHand()
    {
        GameModeViewController modes = Screens.Get<GameModeViewController>();
        yield return Say(LocKey.TUTORIAL_MENU_BATTLE_OPTIONS, () => modes.view.battle.playButton);
        Hand.PointFingerOn(modes.view.battle.playButton.SceneObject, HandDirection.LEFT, Vector2.Zero, HAND_ORDER, follow: true);
        yield return Wait.Until(modes.ShouldHideFinger);
        Hand.Hide();
    }

    private IEnumerator _UnlockReinforcementsAndUpgradeAirStrike()
    {
        // A tour resumed at step 1 or 2 has this behind it and goes straight on.
        if (User.statsInfo.tutorialStep == 0)
            yield return UntilItSucceeds(this, done => TutorialStepFinished(0, done));
        yield return Wait.Seconds(OPENING_SECONDS);
        // Owning the reinforcements card means that the chest was opened earlier, so it isn't
        // requested again.
        if (!Cards.ContainsKey(CardType.REINFORCEMENTS))
            yield return OpenTutorialChest(User.accountInfo.GetTutorialChestId);

        DeckUtils.SetBattleDeckCards([CardType.AIR_RAID, CardType.REINFORCEMENTS]);
        if (!Deck.IsOpen())
        {
            yield return Say(LocKey.TUTORIAL_MENU_GO_TO_DECK_SECOND_CARD);
            // Input is blocked just for the turn to the deck, so a tap can't interrupt it.
            BlockAllInput();
            yield return TurnTo(MenuTab.DECK);
            LetGo();
        }

        // A missing card or one at level 2 or higher skips the upgrade, and the tour goes on to
        // its farewell.
        if (Cards.GetValueOrDefault(CardType.AIR_RAID) is { level: < 2 })
        {
            yield return Say(LocKey.TUTORIAL_MENU_UPGRADE_FIRST_CARD, () => Deck.GetDeckCardItem(CardType.AIR_RAID));
            yield return LeadThroughUpgrade(CardType.AIR_RAID, praise: LocKey.TUTORIAL_MENU_FIRST_CARD_UPGRADED);
        }

        yield return SayFarewell();
        yield return SetTutorialComplete();
        Menu.StartFlow();
        Home.HighlightBattle();
    }

    private IEnumerator OpenTutorialChest(int chestId)
    {
        // Set inside the callback before done is called, so it is filled in by the time the
        // routine continues and shows the reward.
        RewardInfo? reward = null;
        yield return UntilItSucceeds(this, done => FirstCards.OpenChest(chestId, (error, content) =>
        {
            reward = content;
            done(error);
        }));

        ChestPopUp.ShowChestReward(reward!, Home);
        yield return Say(LocKey.TUTORIAL_MENU_GOT_CHEST, () => ChestPopUp.OpenChestView.ChestTransform.SceneObject.Get<Widget>());
        yield return PointAtClosedChest();
        yield return Wait.While(ChestPopUp.IsOpen);
    }
}
