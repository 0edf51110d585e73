/*
 * Leads a new player along a row of lesson cards and points a hand at the play button once it may
 * be used. Open fills the header and starts _StartFlow, which stamps the card just won and moves
 * on to the next one; then it either greets the player or, when the wins are complete, says
 * farewell and opens the main menu. Card 0 stands for the tutorial match, so the card that is due
 * has the index TrainingWins + 1. The routine and the row's OnChosen both lead to ShowPlayButton,
 * which depends on hasCards and isGreeted.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The home page during the <see cref="OnboardingKind.TRAINING"/>. Its play button starts the next training match.</summary>
public sealed class OnboardingViewController() : UIViewController<OnboardingView>(OnboardingLayout.Build), INavigatable
{
    /// <summary>
    /// Counts the fixed games only. The tutorial match isn't among them, although it has a card.
    /// </summary>
    private const int TRAINING_WINS = FixedGame.COUNT;
    private const float STAMP_SECONDS = 0.5f, FAREWELL_SECONDS = 2;

    private bool hasCards;   // for the next match
    private bool isGreeted;

    private static UserInfo User => InformationController.Instance.UserInfo;

    private static MenuViewController Menu => MenuViewController.Current!;

    // Signing out forgets that the last lesson was stamped. Whoever has followed the guide through the menu isn't shown it again.
    public static bool IsDue(UserInfo user) => user.statsInfo.TrainingWins == TRAINING_WINS
        ? !user.statsInfo.tutorialComplete && !PersistentData.GetBool(Variables.SHOWN_ONBOARDING_FINISHED, false)
        : user.statsInfo.TrainingWins < TRAINING_WINS && user.accountInfo.Onboarding == OnboardingKind.TRAINING;

    public override void Open()
    {
        base.Open();
        UIFocusController.Instance.Push(this);
        WhileOpen.AtEnd(() => UIFocusController.Instance?.Remove(this));

        ShowRecords();
        view.onboardingHeaderView.UpdateTraining(User.statsInfo.TrainingWins + 1, LessonRow.LESSONS);
        StartRoutine(_StartFlow());
    }

    public void HandleNavigationBack() =>
        AlertViewController.Instance.Ask(LocKey.DO_YOU_WANT_TO_QUIT_GAME, Desktop.Quit, backButtonCloses: true);

    public void ButtonClick_Play()
    {
        // When the wins are complete the page stays up for the farewell, and a click during it
        // must not load another match.
        if (User.statsInfo.TrainingWins < TRAINING_WINS)
            MatchLoader.LoadFixedGame();
    }

    public void ShowSettings() => Present<SettingsViewController>();

    public void OpenChat() => ChatViewController.Instance.Show(this);

    public void ShowProfile() => Screens.Get<ProfileViewController>().Show(User, this);

    public void HighlightPlayButton() => HandIndicatorViewController.Instance.PointFingerOn(
        view.playButton.SceneObject, HandDirection.LEFT, Vector2.Zero, sortOrder: 1, follow: false);

    protected override void ShowRecords() => view.onboardingHeaderView.UpdateUI(User.accountInfo);

    protected override void Connect()
    {
        OnboardingHeaderView header = view.onboardingHeaderView;
        view.playButton.onClick += ButtonClick_Play;
        view.horizontalScrollSnap.OnChosen += ShowPlayButton;
        header.settingsButton.onClick += ShowSettings;
        header.chatButton.onClick += OpenChat;
        header.profileButton.onClick += ShowProfile;
    }

    private IEnumerator _StartFlow()
    {
        int wins = User.statsInfo.TrainingWins;
        // Without a win the button stays disabled until FirstCards has been fetched, now or
        // earlier. With a win it can already be used during the greeting, only without the hand.
        hasCards = wins > 0 || FirstCards.AreFetched;
        isGreeted = false;
        // Shows the state before the latest victory, so that the stamp is seen to change
        // something. With 2 wins, cards 0 and 1 are won and card 2 is due; after the stamp, cards
        // 0 to 2 are won and card 3 is due.
        view.ShowLessons(won: wins);
        view.horizontalScrollSnap.GoTo(wins, isImmediate: true);
        yield return Wait.While(() => ChangeSceneController.Instance is { ChangingScene: true });   // the closed doors would hide the stamp
        // After a defeat no card has been gained, so the stamp and its pause are left out.
        if (!FixedGame.WasJustLost(User))
        {
            view.horizontalScrollSnap.cards[wins].Stamp();
            yield return Wait.Seconds(STAMP_SECONDS);
        }

        view.ShowLessons(won: wins + 1);
        view.horizontalScrollSnap.GoTo(wins + 1);
        if (wins >= TRAINING_WINS)
        {
            yield return Wait.Seconds(FAREWELL_SECONDS);
            // Stored before closing, because at this number of wins IsDue stays true until either
            // this flag or tutorialComplete is set.
            PersistentData.SetBool(Variables.SHOWN_ONBOARDING_FINISHED, true);
            PersistentData.Save();
            Close(Menu.OpenMainMenu);
            yield break;
        }

        yield return MenuGuide.Say(ChooseGreeting(wins), () => view.playButton);
        if (wins == 0)
            yield return new FirstCards(this).Fetch();
        hasCards = true;
        isGreeted = true;
        // The row may have reported its choice before the flags were set, so the button and the
        // hand are worked out once more.
        ShowPlayButton();
    }

    /// <summary>
    /// The defeat is checked first, so a player who has just lost and has no win yet isn't
    /// congratulated.
    /// </summary>
    private static LocKey ChooseGreeting(int wins) => FixedGame.WasJustLost(User) ? LocKey.ONBOARDING_PLAY_FIXED_MATCH_1
        : wins == 0 ? LocKey.ONBOARDING_CONGRATULATE_ON_FIRST_TUTORIAL_BATTLE_2
        : LocKey.ONBOARDING_PLAY_FIXED_MATCH_2;

    // The button starts the match that is due, so it is disabled while the player looks at another one. The general speaks of it before the
    // hand points at it.
    private void ShowPlayButton()
    {
        view.playButton.Interactable = hasCards && view.horizontalScrollSnap.Chosen == User.statsInfo.TrainingWins + 1;
        if (view.playButton.Interactable && isGreeted)
            HighlightPlayButton();
        else
            HandIndicatorViewController.Instance.Hide();
    }
}
