using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

// Four controllers guide new players. Which of them a player meets depends on his account's OnboardingKind:
//
// Class                     For              Runs                                             Does
// TutorialViewController    everybody        in the tutorial match and the training matches   says step by step what to do
// OnboardingViewController  TRAINING         instead of the menu, until the training is over  starts one training match after the other
// UserOnboardingController  TRAINING, TASKS  in the menu                                      leads to a chest and an upgrade, or through the tasks
// TutorialController        MENU_TOUR        in the menu, until the tour is over              leads to a chest and an upgrade

/// <summary>
/// Base of the controllers that guide new players through the menu: the general shows messages, a hand points at buttons, and all other
/// input can be blocked.
/// </summary>
public abstract class MenuGuide : Component
{
    private const float ADMIRING_SECONDS = 2, ARRIVING_SECONDS = 0.3f;

    protected static readonly Vector2 ON_UPGRADE_BUTTON = new(0, 20);

    protected static UserInfo User => InformationController.Instance.UserInfo;

    protected static Dictionary<CardType, CardInfo> Cards => User.newDeckInfo.cards;

    protected static MenuViewController Menu => MenuViewController.Current!;

    protected static HomeViewController Home => Menu.Home;

    protected static DeckViewController Deck => Screens.Get<DeckViewController>();

    protected static CardInfoViewController Details => Screens.Get<CardInfoViewController>();

    protected static Button UpgradeButton => Details.CardInfoView.UpgradeButton;

    protected static ChestRewardViewController ChestPopUp => Screens.Get<ChestRewardViewController>();

    protected static HandIndicatorViewController Hand => HandIndicatorViewController.Instance;

    /// <summary>Whether no other screen is open over the menu.</summary>
    protected static bool IsMenuOnTop => IsOnTop(Menu);

    /// <summary>Shows a message of the general. The returned wait ends when the player has closed it.</summary>
    /// <param name="about">Finds the widgets that the message is about, which must stay visible. They may appear later than the message.</param>
    public static IWait Say(LocKey words, params IEnumerable<Func<Widget?>> about)
    {
        IEnumerable<Func<SKRect>> places = about.Select<Func<Widget?>, Func<SKRect>>(find => () => OnScreen.Find(find()?.Rect));
        GeneralViewController.Instance.ShowGeneral(Localization.Say(words), hideOnClick: true, catchClicks: true, [.. places]);
        return Wait.While(GeneralViewController.Instance.IsVisible);
    }

    /// <summary>Sends a request and shows the spinner. After an error, the player can only retry.</summary>
    /// <param name="request">Sends the request and calls back with the error, or with null after a success.</param>
    public static IEnumerator UntilItSucceeds(Component owner, Action<Action<LocKey?>> request)
    {
        bool isOver = false;
        yield return Wait.Until(() => ServerCall.Start(owner, call => request(error => Finish(call, error))));
        yield return Wait.Until(() => isOver);

        void Finish(ServerCall call, LocKey? error)
        {
            call.End();
            if (error is null || owner.IsDestroyed)
                isOver = true;
            else
                call.InsistOnRetry(error.Value);
        }
    }

    /// <summary>Null allows all input again.</summary>
    public void SetAsOnlyClickableButton(Widget? button, bool childrenEnabled) =>
        CustomInputModule.Instance.AllowOnly(this, button?.SceneObject, childrenEnabled);

    public void BlockAllInput() => CustomInputModule.Instance.BlockAll(this);

    protected static bool IsComplete(string taskId) => OnboardingTasks.IsTaskComplete(User.userOnboarding, taskId);

    protected static bool IsOnTop(object screen) => ReferenceEquals(UIFocusController.Instance.GetLastNavigatable(), screen);

    protected static bool IsOpen(MenuTab tab) => Menu.tabBarController.IsTabOpen((int)tab);

    /// <summary>Whether this page is open, without any other screen over it.</summary>
    protected static bool IsAt(MenuTab tab) => IsMenuOnTop && IsOpen(tab);

    /// <summary>Opens the page and waits until it is shown. The tab bar ignores requests while it changes pages, so they are repeated.</summary>
    protected static IEnumerator TurnTo(MenuTab tab) => Routines.Until(() =>
    {
        Menu.tabBarController.Open(tab);
        return IsOpen(tab) && Menu.tabBarController.IsOpen();
    });

    // The hand follows its target, which is often still sliding in.
    protected static void PointAt(SceneObject target, Vector2 offset = default) =>
        Hand.PointFingerOn(target, HandDirection.LEFT, offset, HandIndicatorViewController.DEFAULT_SORT_ORDER, follow: true);

    protected static IEnumerator PointAtClosedChest()
    {
        PointAt(ChestPopUp.OpenChestView.ChestTransform.SceneObject);
        yield return Wait.Until(() => ChestPopUp.IsChestOpened() || !ChestPopUp.IsOpen());
        Hand.Hide();
    }

    /// <summary>Reports the end of the tutorial to the server.</summary>
    protected IEnumerator SetTutorialComplete()
    {
        if (!User.statsInfo.tutorialComplete)
            yield return UntilItSucceeds(this, done => UserModule.SetTutorialComplete(result => done(NoteTutorialComplete(result))));
    }

    /// <summary>Points at a button and blocks all other input, except while another screen, such as an error, is open over it.</summary>
    protected IEnumerator InsistOn(Widget button, bool childrenEnabled, Func<bool> until, Vector2 offset = default)
    {
        INavigatable? screen = UIFocusController.Instance.GetLastNavigatable();
        for (bool isLocked = false; !until();)
        {
            bool isInReach = IsOnTop(screen!) && button.SceneObject.ActiveInHierarchy;
            if (isInReach && !isLocked)
            {
                PointAt(button.SceneObject, offset);
                SetAsOnlyClickableButton(button, childrenEnabled);
            }
            else if (isLocked && !isInReach)
            {
                LetGo();
            }

            isLocked = isInReach;
            yield return null;
        }

        LetGo();
    }

    /// <summary>Guides the player from the deck page to the upgrade of a card. If the upgrade fails, the player needn't repeat it.</summary>
    protected IEnumerator LeadThroughUpgrade(CardType card, LocKey praise)
    {
        if (Deck.GetDeckCardItem(card) is not { } item)
            yield break;

        yield return InsistOn(item.InfoButton, childrenEnabled: false, until: Details.IsOpen);
        bool wasPressed = false;
        WhileAlive.Listen(UpgradeButton.onClick, () => wasPressed = true);
        yield return InsistOn(UpgradeButton, childrenEnabled: true, until: () => wasPressed || !Details.IsOpen(), ON_UPGRADE_BUTTON);
        yield return Wait.Until(() => Details.CardUpgraded || IsMenuOnTop);
        if (!Details.CardUpgraded)
            yield break;

        yield return Wait.Seconds(ADMIRING_SECONDS);
        yield return Say(praise, () => Details.CardInfoView.cardView, () => Details.CardInfoView.cardLevelTableView);
    }

    /// <summary>Returns to the home page and shows the last message of the tutorial.</summary>
    protected IEnumerator SayFarewell()
    {
        yield return TurnTo(MenuTab.BATTLE);
        yield return Wait.Seconds(ARRIVING_SECONDS);
        yield return Say(LocKey.TUTORIAL_MENU_END, () => Home.PlayButton);
    }

    protected void LetGo()
    {
        Hand.Hide();
        SetAsOnlyClickableButton(null, childrenEnabled: true);
    }

    protected override void OnDestroy()
    {
        GeneralViewController.Instance?.Hide();
        HandIndicatorViewController.Instance?.Hide();
    }

    private static LocKey? NoteTutorialComplete(UserModuleResult result)
    {
        if (result != UserModuleResult.SUCCESS)
            return result.GetLocKey();

        User.statsInfo.tutorialComplete = true;
        AnalyticsController.Instance.LogEvent(AnalyticsController.SET_TUTORIAL_COMPLETE);
        return null;
    }
}
